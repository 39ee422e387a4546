import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button, DarkClock, Icon, type IconName, ModalWindow, Text } from '@/_components';
import { FidelityCardSvg, MapPinSvg, PresentSvg } from '@/_components/svg';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { useFlatListActivePage } from '@/services/hooks';
import { ENUM_PLACE_LIST_TYPE } from '@/services/navigation/routes';
import { openFidelityPlaces } from './fidelityPlaces';

type FidelityCardOnboardingModalProps = { visible: boolean; onClose: () => void };

/** What a fidelity card is, in three pages. */
export function FidelityCardOnboardingModal({ visible, onClose }: FidelityCardOnboardingModalProps) {
  const seePlaces = () => {
    AnalyticsAdapter.registerEventOnDatabase('MODAL_NOVIDADE_CARTAO_FIDELIDADE_ACESSADO');
    openFidelityPlaces('FIDELITY_CARD_ONBOARDING', ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_ONBOARDING);
    onClose();
  };
  const ignore = () => {
    AnalyticsAdapter.registerEventOnDatabase('MODAL_NOVIDADE_CARTAO_FIDELIDADE_IGNORADO');
    onClose();
  };
  return (
    <ModalWindow visible={visible} animationType="fade" onRequestClose={ignore} aria-label="Cartão fidelidade">
      <SafeAreaView style={styles.window}>
        <DarkClock />
        <Pages />
        <View style={styles.buttons}>
          <Button onPress={seePlaces} textOne="ver estabelecimentos" />
          <Button colorScheme="transparentGray" textTwo="fechar" aria-label="fechar" onPress={ignore} />
        </View>
      </SafeAreaView>
    </ModalWindow>
  );
}

const News = () => (
  <>
    <Title text="Novidade pra você" />
    <FidelityCardSvg />
    <Text look="name" size="sizeTitle02">
      Cartão fidelidade
    </Text>
    <Text style={styles.centered}>
      Faça pedidos nos estabelecimentos participantes e receba até R$ 20 reais em cupons de descontos
    </Text>
  </>
);

const HowItWorks = () => (
  <>
    <Title text="Mas como funciona?" />
    <PresentSvg />
    <Step icon="star" text="Ative o seu cartão fidelidade ao comprar em uma loja com a promoção ativa." />
    <Step icon="approval" text="A cada pedido feito nessa loja você ganha um carimbo no seu cartão." />
    <Step
      icon="card-giftcard"
      text="Após completar o último pedido do cartão fidelidade, você recebe um cupom de desconto!"
    />
  </>
);

const WhereToLook = () => (
  <>
    <Title text="Onde vejo os estabelecimentos participantes?" />
    <MapPinSvg width={normalizeWidPx(130)} height={normalizeWidPx(180)} />
    <Text style={styles.centered}>
      {'Procure lojas com o banner e o ícone da promoção ou vá até a seção '}
      <Text face="montserratBold">benefícios pra você</Text>
      {' na página inicial ou no '}
      <Text face="montserratBold">menu</Text>
      {' do app'}
    </Text>
    <Text style={styles.centered}>{'Muito massa, né?\nVem cá experimentar agora 💜'}</Text>
  </>
);

const PAGES = [
  { id: 'fidelity-card-page-1', Content: News },
  { id: 'fidelity-card-page-2', Content: HowItWorks },
  { id: 'fidelity-card-page-3', Content: WhereToLook },
];

/** Starts with the first page whenever the window opens. */
function Pages() {
  const { activePage, viewabilityConfigCallbackPairs } = useFlatListActivePage();
  return (
    <>
      <View testID="progress" style={styles.progress}>
        {PAGES.map(({ id }, page) => (
          <View key={id} style={[styles.bar, page <= activePage && styles.reached]} />
        ))}
      </View>
      <FlatList
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={PAGES}
        keyExtractor={({ id }) => id}
        getItemLayout={(_, index) => ({ length: WIDTH_SCREEN, offset: WIDTH_SCREEN * index, index })}
        viewabilityConfigCallbackPairs={viewabilityConfigCallbackPairs}
        renderItem={({ item: { Content } }) => (
          <ScrollView style={styles.page} contentContainerStyle={styles.content}>
            <Content />
          </ScrollView>
        )}
        style={styles.pages}
      />
    </>
  );
}

const Title = ({ text }: { text: string }) => (
  <Text look="section" accessibilityRole="header" style={styles.centered}>
    {text}
  </Text>
);

const Step = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.step}>
    <Icon name={icon} size={normalizeWidPx(20)} color={colors.brand20} />
    <Text style={styles.stepText}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.white },
  progress: { flexDirection: 'row', gap: normalizeWidPx(6), padding: normalizeWidPx(16) },
  bar: { flex: 1, height: 5, borderRadius: 3, backgroundColor: colors.defaultGray10 },
  reached: { backgroundColor: colors.brand20 },
  pages: { flex: 1 },
  page: { width: WIDTH_SCREEN },
  content: { alignItems: 'center', gap: normalizeWidPx(18), padding: normalizeWidPx(24) },
  centered: { textAlign: 'center' },
  step: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  stepText: { flex: 1 },
  buttons: { gap: normalizeWidPx(4), paddingHorizontal: normalizeWidPx(24), paddingVertical: normalizeWidPx(12) },
});
