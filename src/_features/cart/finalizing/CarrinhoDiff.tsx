import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { DarkClock, Icon, ModalWindow, Picture, Text } from '@/_components';
import { WarningSVG } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { ButtonMain } from '@/legacy-components';
import type { CartChanges, CartDiffOption, CartDiffVariation, CdnImage } from '@/records';
import { ImgProdutoThumbMini } from '@/services/images';
import { useAppDispatch, useAppSelector } from '@/store';
import { goToCarrinho } from '@/store/actions/navActions';
import { closeCarrinhoFinalizandoModal } from '@/store/actions/noticeActions';

/** Above every screen; only its button closes it, and leads to the cart as it is now. */
export function CartDiffNotice() {
  const dispatch = useAppDispatch();
  const diff = useAppSelector(({ notification }) => notification.cartDiff) ?? {};
  const close = () => {
    dispatch(goToCarrinho());
    dispatch(closeCarrinhoFinalizandoModal());
  };
  return (
    <ModalWindow visible animationType="fade" aria-label="Opa!">
      <CarrinhoDiff diff={diff} onClose={close} />
    </ModalWindow>
  );
}

type CarrinhoDiffProps = { diff: CartChanges; onClose: () => void };

const hasSections = ({ cart, ...lists }: CartChanges): boolean =>
  Object.values(lists).some((entries) => entries?.length);

/** What has changed at the place since the cart was filled. */
const CarrinhoDiff = ({ diff, onClose }: CarrinhoDiffProps) => {
  const isListed = hasSections(diff);
  const whatNext = (
    <Text look={isListed ? 'small' : undefined} style={styles.centred}>
      Veja o que mudou e finalize o carrinho novamente
    </Text>
  );
  return (
    <SafeAreaView style={styles.screen}>
      <DarkClock />
      {/* The server may say that something has changed, and not what: then these words are all there is to read. */}
      <View style={[styles.header, !isListed && styles.alone]}>
        <WarningSVG />
        <Text look="title" accessibilityRole="header">
          Opa!
        </Text>
        <Text style={styles.centred}>Não pudemos finalizar seu{'\n'}pedido</Text>
        {!isListed && whatNext}
      </View>
      {isListed && (
        <ScrollView style={styles.fill} contentContainerStyle={styles.sections}>
          <Section heading="Produtos com estoque reduzido" entries={diff.estoque}>
            {({ quantidade, produtoQtdEstoque }) => (
              <>
                <Text look="small">
                  <Text color="newBrandRed">Quantidade selecionada:</Text> {quantidade}
                </Text>
                <Text look="small">
                  <Text color="midGreen">Disponível:</Text> {produtoQtdEstoque}
                </Text>
              </>
            )}
          </Section>
          <Section heading="Produtos que ficaram indisponíveis" entries={diff.disponibilidade}>
            {() => (
              <Text look="small">
                <Text color="newBrandRed">Em falta</Text>
              </Text>
            )}
          </Section>
          <Section
            heading="Produtos com preço atualizado"
            entries={diff.preco?.map(({ antes, depois }) => ({ ...antes, depois }))}
          >
            {({ preco, depois }) => <Change before={moneyLabel(preco)} after={moneyLabel(depois.preco)} />}
          </Section>
          <Section heading="Produtos que tiveram alteração" entries={diff.produtos}>
            {({ antes, depois }) => antes !== depois && <Change before={antes} after={depois} />}
          </Section>
          <Section heading="Opções que tiveram alteração" entries={diff.variacoes}>
            {({ variacoes }) => variacoes.map((variation, index) => <Variation key={index} variation={variation} />)}
          </Section>
          <Section
            heading={promotionText(diff.promotionalProductQuantityExceeded?.length)}
            entries={diff.promotionalProductQuantityExceeded}
          >
            {({ preco, quantidade }) => (
              <Text look="small">
                <Text color="newBrandRed">
                  {moneyLabel(preco)} {quantidade}x
                </Text>
              </Text>
            )}
          </Section>
          {Boolean(diff.valores?.length) && (
            <View style={styles.section}>
              <Text look="label" face="montserratBold" accessibilityRole="header">
                Valores que tiveram alteração
              </Text>
              {diff.valores?.map(({ nome, antes, depois }) => (
                <Change key={nome} before={`${nome} ${antes}`} after={depois} />
              ))}
            </View>
          )}
        </ScrollView>
      )}
      <View style={styles.footer}>
        {isListed && whatNext}
        <ButtonMain textFirst="voltar para o" textEnd="carrinho" onPress={onClose} />
      </View>
    </SafeAreaView>
  );
};

const promotionText = (count = 0): string =>
  `${count > 1 ? 'Os seguintes produtos estão' : 'O seguinte produto está'} em promoção especial com unidades limitadas! Não é possível adicionar mais do que um, tá?! 😀`;

type Entry = { _id: string; nome: string; imagem?: CdnImage };

type SectionProps<Any extends Entry> = {
  heading: string;
  entries: Any[] | undefined;
  children: (entry: Any) => ReactNode;
};

const Section = <Any extends Entry>({ heading, entries = [], children }: SectionProps<Any>) =>
  entries.length > 0 && (
    <View style={styles.section}>
      <Text look="label" face="montserratBold" accessibilityRole="header">
        {heading}
      </Text>
      {entries.map((entry) => (
        <View key={entry._id} style={styles.entry}>
          <Picture source={ImgProdutoThumbMini(entry.imagem?.publicId, entry.imagem?.version)} style={styles.picture} />
          <View style={styles.fill}>
            <Text look="name" numberOfLines={3}>
              {entry.nome}
            </Text>
            {children(entry)}
          </View>
        </View>
      ))}
    </View>
  );

const Variation = ({ variation }: { variation: CartDiffVariation }) => (
  <>
    {variation.hasDiff && (
      <Text look="small" face="montserratBold">
        {variation.nome}
      </Text>
    )}
    {variation.opcoes.map((option, index) => (
      <Option key={index} option={option} isActive={variation.produtoVariacaoIsAtivo} />
    ))}
  </>
);

function Option({ option: { nome, antes, depois }, isActive }: { option: CartDiffOption; isActive: boolean }) {
  const isGone = (antes && antes.status !== depois.status) || !isActive || !depois.isDisponivel;
  if (isGone) {
    return (
      <Text look="small">
        {nome} <Text color="newBrandRed">Em falta</Text>
      </Text>
    );
  }
  if (!antes || antes.preco === depois.preco) return null;
  return <Change before={`${antes.nome} ${moneyLabel(antes.preco)}`} after={moneyLabel(depois.preco)} />;
}

const Change = ({ before, after }: { before: string; after: string }) => (
  <View style={styles.prices}>
    <Text look="small">{before}</Text>
    <Icon name="arrow-forward" size={normalizeWidPx(14)} />
    <Text look="small">
      <Text color="midGreen">{after}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, backgroundColor: colors.white },
  header: { alignItems: 'center', gap: normalizeWidPx(6), padding: normalizeWidPx(20) },
  alone: { flex: 1, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  sections: { gap: normalizeWidPx(20), padding: normalizeWidPx(20), paddingTop: 0 },
  section: { gap: normalizeWidPx(12) },
  entry: { flexDirection: 'row', gap: normalizeWidPx(12) },
  picture: { width: normalizeWidPx(50), height: normalizeWidPx(50), borderRadius: normalizeWidPx(10) },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalizeWidPx(6) },
  footer: {
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(20),
    borderTopWidth: 1,
    borderTopColor: colors.defaultGray90,
  },
});
