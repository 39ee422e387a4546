import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackNavigationBar, GeneralError, Icon, Shimmer, Skeleton, Text } from '@/_components';
import { type ColorName, colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { humanizeDate } from '@/helpers';
import type { CashbackTransaction } from '@/records';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useCashbackTransaction } from '../queries/cashbackTransaction';

/** The order behind an entry of the statement. */
export function DetailsCashbackScreen() {
  const { transactionId } = useRouteParams(Routes.detailsCashback);
  const { data, isFetching, refetch } = useCashbackTransaction(transactionId);
  return (
    <SafeAreaView style={styles.page}>
      <BackNavigationBar barTitle="Saldo cashback" chevronDirection="left" />
      {data ? (
        <Details transaction={data} />
      ) : isFetching ? (
        <SkeletonDetailsCashbackScreen />
      ) : (
        <GeneralError buttonText="recarregar" onButtonPress={() => refetch()} />
      )}
    </SafeAreaView>
  );
}

const KINDS: Record<CashbackTransaction['tipoDoLancamento'], { word: string; color: ColorName }> = {
  CREDITO: { word: 'ganho', color: 'success25' },
  DEBITO: { word: 'gasto', color: 'newBrandRed' },
};
/** A kind that the app does not know yet. */
const OTHER = { word: '', color: 'defaultGray70' } as const;

function Details({ transaction }: { transaction: CashbackTransaction }) {
  const { word, color } = KINDS[transaction.tipoDoLancamento] ?? OTHER;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.line}>
        <Text look="section" style={styles.grow}>
          detalhes da sua compra
        </Text>
        <Text look="small">{humanizeDate(transaction.dataDoLancamento)}</Text>
      </View>
      <View style={styles.card}>
        <Line name="Código do pedido">
          <Text look="small" style={styles.code}>
            {transaction.pedidoCodigo}
          </Text>
        </Line>
        <View style={styles.line}>
          <View style={styles.grow}>
            <Text look="small" face="montserratBold">
              Saldo cashback
            </Text>
            <Text look="small" face="montserratBold">
              {word}
            </Text>
          </View>
          <Text look="title" size="sizeTitle01" color={color}>
            {transaction.valorCashback}
          </Text>
        </View>
        <View style={styles.rule} />
        <Line name="Valor total do pedido" isOpen>
          <Text look="small">{transaction.valorTotalDoPedido}</Text>
        </Line>
        <Line name="Pagamento pelo app">
          <View style={styles.payment}>
            <Icon name="info-outline" size={normalizeWidPx(16)} color={colors.defaultGray20} />
            <Text look="small" color="defaultGray20" style={styles.shrink}>
              {transaction.formaDePagamento}
            </Text>
          </View>
        </Line>
      </View>
    </ScrollView>
  );
}

type LineProps = {
  name: string;
  /** The next line belongs to it. */
  isOpen?: boolean;
  children: ReactNode;
};

const Line = ({ name, isOpen, children }: LineProps) => (
  <>
    <View style={styles.line}>
      <Text look="small">{name}</Text>
      {children}
    </View>
    {!isOpen && <View style={styles.rule} />}
  </>
);

/** Widths: of a group's line, of the second one below it, and of the one at the right. */
const GROUPS = [
  [120, 0, 80],
  [130, 70, 60],
  [110, 0, 70],
] as const;

const SkeletonDetailsCashbackScreen = () => (
  <Shimmer aria-hidden={false} aria-label="Carregando" style={styles.content}>
    <SkeletonLine widths={[180, 80]} />
    {GROUPS.map(([left, below, right]) => (
      <View key={left} style={styles.group}>
        <SkeletonLine widths={[left, right]} />
        {below > 0 && <Skeleton width={below} height={16} style={styles.white} />}
        <Skeleton height={2} style={styles.white} />
      </View>
    ))}
    <SkeletonLine widths={[180, 40]} />
    <Skeleton height={2} style={styles.white} />
  </Shimmer>
);

const SkeletonLine = ({ widths }: { widths: [number, number] }) => (
  <View style={styles.line}>
    {widths.map((width) => (
      <Skeleton key={width} width={width} height={16} style={styles.white} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.sutil },
  content: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: normalizeWidPx(12) },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
  card: {
    gap: normalizeWidPx(14),
    padding: normalizeWidPx(16),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  code: { flex: 1, textAlign: 'right' },
  payment: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: normalizeWidPx(4) },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: colors.defaultGray10 },
  group: { gap: 12 },
  white: { backgroundColor: colors.white },
});
