import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { GeneralError, Icon, Loader, Picture, Text, Touchable } from '@/_components';
import { getCardImageLabelsPath } from '@/catalogue/payments/paymentPictures';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PaymentMethod, PlaceRecord } from '@/records';
import { FormaPagamentoImg } from '@/services/images';
import { useAppSelector } from '@/store';
import { usePlacePaymentMethods } from '../queries/paymentMethods';
import type { PlacePaymentGroups } from './paymentGroups';

type PlaceInfoTabPaymentMethodsProps = { place: PlaceRecord; handleKnowMoreAboutPixPress: () => void };

/** How an order can be paid at a place. Nothing is chosen here. */
export function PlaceInfoTabPaymentMethods({ place, handleKnowMoreAboutPixPress }: PlaceInfoTabPaymentMethodsProps) {
  const { data: groups, isFetching, refetch } = usePlacePaymentMethods(place._id);
  if (!groups) return isFetching ? <Loader /> : <GeneralError buttonText="recarregar" onButtonPress={refetch} />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PlaceInfoTabOnlinePaymentMethods
        place={place}
        digitalWallets={groups.digitalWallets}
        handleKnowMoreAboutPixPress={handleKnowMoreAboutPixPress}
      />
      <PlaceInfoTabOnDeliveryPaymentMethods paymentMethods={groups} />
    </ScrollView>
  );
}

type OnlineProps = PlaceInfoTabPaymentMethodsProps & Pick<PlacePaymentGroups, 'digitalWallets'>;

function PlaceInfoTabOnlinePaymentMethods({ place, digitalWallets, handleKnowMoreAboutPixPress }: OnlineProps) {
  const isOnline = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible && place.pagamentoOnlineIsAtivo);
  if (!isOnline && digitalWallets.length === 0) return null;
  return (
    <View>
      <Heading where="pelo app" />
      <PaymentMethodsSectionList
        sectionName="carteiras digitais"
        paymentMethods={digitalWallets}
        handleKnowMoreAboutPixPress={handleKnowMoreAboutPixPress}
      />
      {place.isGatewayActive && (
        <PaymentMethodsSectionList sectionName="cartão de crédito" paymentMethods={ONLINE_CARDS} />
      )}
    </View>
  );
}

type Method = Pick<PaymentMethod, 'sigla'> & Partial<PaymentMethod>;

/** Every saved card is charged by the same service, whatever the place. */
const ONLINE_CARDS: Method[] = [
  'MASTER_CREDITO',
  'VISA_CREDITO',
  'HIPER_CREDITO',
  'ELO_CREDITO',
  'AMEX',
  'DINERS_CLUB_CREDITO',
  'DISCOVER',
  'UNION_PAY',
].map((sigla) => ({ sigla }));

function PlaceInfoTabOnDeliveryPaymentMethods({ paymentMethods }: { paymentMethods: PlacePaymentGroups }) {
  const { moneyNote, creditCards, debitCards } = paymentMethods;
  if (moneyNote.length + creditCards.length + debitCards.length === 0) return null;
  return (
    <View>
      <Heading where="na entrega" />
      <PaymentMethodsSectionList sectionName="pagamento em dinheiro" paymentMethods={moneyNote} />
      <PaymentMethodsSectionList sectionName="cartão de crédito" paymentMethods={creditCards} />
      <PaymentMethodsSectionList sectionName="cartão de débito" paymentMethods={debitCards} />
    </View>
  );
}

const Heading = ({ where }: { where: string }) => (
  <Text look="title" face="montserratRegular" accessibilityRole="header" style={styles.heading}>
    pagamento <Text face="montserratBold">{where}</Text>
  </Text>
);

type PaymentMethodsSectionListProps = {
  sectionName: string;
  paymentMethods: Method[];
  handleKnowMoreAboutPixPress?: () => void;
};

/** A group that folds at a press on its name. Without methods it is not there. */
function PaymentMethodsSectionList({
  sectionName,
  paymentMethods,
  handleKnowMoreAboutPixPress,
}: PaymentMethodsSectionListProps) {
  const [isOpen, setIsOpen] = useState(true);
  if (paymentMethods.length === 0) return null;
  return (
    <View style={styles.section}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.sectionTitle}>
        <Text face="montserratBold">{sectionName}</Text>
        <Icon name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} />
      </Touchable>
      {isOpen && (
        <View style={styles.boxes}>
          {paymentMethods.map((method) => (
            <FormOfPaymentBox
              key={method.sigla}
              formaPagamento={method}
              onPressKnowMoreAboutPix={handleKnowMoreAboutPixPress}
            />
          ))}
        </View>
      )}
    </View>
  );
}

type FormOfPaymentBoxProps = { formaPagamento: Method; onPressKnowMoreAboutPix?: () => void };

function FormOfPaymentBox({ formaPagamento, onPressKnowMoreAboutPix }: FormOfPaymentBoxProps) {
  const { sigla, nome, imagem } = formaPagamento;
  const localPicture = getCardImageLabelsPath(sigla);
  return (
    <View accessible role="img" aria-label={nome ?? sigla.split('_')[0]} style={styles.method}>
      <View style={styles.box}>
        {localPicture ? (
          <Image source={localPicture} resizeMode="contain" style={styles.picture} />
        ) : (
          <Picture
            source={FormaPagamentoImg(imagem?.publicId, imagem?.version)}
            contentFit="contain"
            style={styles.picture}
          />
        )}
      </View>
      {nome?.includes('PIX') && onPressKnowMoreAboutPix && (
        <Touchable onPress={onPressKnowMoreAboutPix} style={styles.knowMore}>
          <Icon name="info-outline" size={normalizeWidPx(14)} color={colors.brand20} />
          <Text look="label" color="brand20">
            Saiba mais
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: normalizeWidPx(24), paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(32) },
  heading: { paddingBottom: normalizeWidPx(4) },
  section: { paddingBottom: normalizeWidPx(8) },
  sectionTitle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: normalizeWidPx(8) },
  method: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(8), marginTop: normalizeWidPx(15) },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    height: normalizeWidPx(45),
    paddingHorizontal: normalizeWidPx(6),
    borderWidth: 1,
    borderColor: colors.newLightPink,
    borderRadius: normalizeWidPx(5),
  },
  picture: { width: normalizeWidPx(46), height: normalizeWidPx(30) },
  knowMore: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4), height: 44 },
});
