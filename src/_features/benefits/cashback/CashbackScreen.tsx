import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import {
  BackNavigationBar,
  GeneralError,
  Icon,
  type IconName,
  ModalWindow,
  NextPage,
  RefreshControl,
  RefreshFailure,
  Shimmer,
  Skeleton,
  Text,
  Touchable,
} from '@/_components';
import { PlaceListaPersonalizadaModal } from '@/_features/placeLists/PlaceListaPersonalizadaModal';
import { EmptyState } from '@/catalogue/EmptyState';
import { LISTA_TIPO } from '@/config/constants';
import { type ColorName, colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { humanizeDate } from '@/helpers';
import type { CashbackStatementEntry } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useCashbackAccount } from '../queries/cashbackAccount';
import { CardKnowMoreButton } from './CardKnowMoreButton';

const PAGE_SIZE = 30;

/** What the person has earned and spent, entry by entry. */
export function CashbackScreen() {
  const navigation = useScreenNavigation();
  const { state, entries, reload, isRefreshing, refresh, loadNextPage, ...account } = useCashbackAccount();
  const [arePlacesOpen, setArePlacesOpen] = useState(false);
  const closePlaces = () => setArePlacesOpen(false);

  return (
    <SafeAreaView style={styles.page}>
      <BackNavigationBar barTitle="Saldo Cashback" chevronDirection="down" />
      {state === 'failed' && <GeneralError buttonText="recarregar" onButtonPress={reload} />}
      {state === 'loading' && <SkeletonCashbackScreen />}
      {state === 'ready' && (
        <FlatList
          data={entries}
          keyExtractor={({ _id }) => _id}
          initialNumToRender={PAGE_SIZE}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          onEndReached={loadNextPage}
          onEndReachedThreshold={0.3}
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <View style={styles.header}>
              {account.hasRefreshFailed && !isRefreshing && <RefreshFailure onReload={refresh} />}
              <CardKnowMoreButton />
              <Touchable onPress={() => setArePlacesOpen(true)} style={styles.places}>
                <Text look="label" size="sizeBody" face="montserratSemiBold" color="brand20">
                  ver estabelecimentos participantes
                </Text>
              </Touchable>
              <Text look="title" color="brand20">
                histórico
              </Text>
            </View>
          }
          ListEmptyComponent={<EmptyStatement />}
          renderItem={({ item }) => (
            <StatementEntry
              entry={item}
              onPress={() => navigation.navigate(Routes.detailsCashback, { transactionId: item._id })}
            />
          )}
          ListFooterComponent={
            <NextPage
              isLoading={account.isLoadingNextPage}
              hasFailed={account.hasNextPageFailed}
              onReload={loadNextPage}
              style={styles.nextPage}
            />
          }
        />
      )}
      <ModalWindow
        visible={arePlacesOpen}
        animationType="none"
        onRequestClose={closePlaces}
        aria-label="Estabelecimentos"
      >
        <PlaceListaPersonalizadaModal
          listaId={LISTA_TIPO.CASHBACK_ATIVO}
          listaNome="Cashback"
          clickSource="CASHBACK_LISTA"
          listaTipo={LISTA_TIPO.CASHBACK_ATIVO}
          listType="Cashback"
          onClose={closePlaces}
        />
      </ModalWindow>
    </SafeAreaView>
  );
}

type Look = { icon: IconName; size: number; color: ColorName };

const LOOKS: Record<CashbackStatementEntry['tipo'], Look> = {
  CREDITO: { icon: 'savings', size: normalizeWidPx(22), color: 'success25' },
  DEBITO: { icon: 'receipt', size: normalizeWidPx(20), color: 'newBrandRed' },
};
/** A kind that the app does not know yet. */
const OTHER: Look = { icon: 'paid', size: normalizeWidPx(22), color: 'defaultGray70' };

function StatementEntry({ entry, onPress }: { entry: CashbackStatementEntry; onPress: () => void }) {
  const { icon, size, color } = LOOKS[entry.tipo] ?? OTHER;
  return (
    <Touchable onPress={onPress} style={styles.entry}>
      <View style={styles.badge}>
        <Icon name={icon} size={size} color={colors[color]} />
      </View>
      <View style={styles.texts}>
        <Text look="small">{entry.descricao}</Text>
        <Text look="name" face="montserratBold" color={color}>
          {entry.currency}
        </Text>
      </View>
      <Text look="small">{humanizeDate(entry.created_at)}</Text>
    </Touchable>
  );
}

const EmptyStatement = () => (
  <EmptyState
    icon="paid"
    iconColor="defaultGray10"
    title="Seu histórico ficará aqui"
    text={'Cashback ganho, pendente e\ncompras no app.'}
    isBelowContent
  />
);

const ROWS = Array.from({ length: 9 }, (_, row) => row);

const SkeletonCashbackScreen = () => (
  <Shimmer aria-hidden={false} aria-label="Carregando" style={styles.skeleton}>
    <Skeleton height={110} borderRadius={18} style={styles.white} />
    <Skeleton height={20} style={[styles.white, styles.inset]} />
    <Skeleton width={100} height={20} style={styles.white} />
    {ROWS.map((row) => (
      <View key={row} style={styles.skeletonRow}>
        <Skeleton width={50} height={50} borderRadius={25} style={styles.white} />
        <View style={styles.texts}>
          <Skeleton width={120} height={14} style={styles.white} />
          <Skeleton width={90} height={14} style={styles.white} />
        </View>
        <Skeleton width={90} height={14} style={styles.white} />
      </View>
    ))}
  </Shimmer>
);

const BADGE = normalizeWidPx(46);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.sutil },
  content: { flexGrow: 1, paddingHorizontal: PAGE_EDGE },
  header: { gap: normalizeWidPx(8), paddingTop: normalizeWidPx(16), paddingBottom: normalizeWidPx(14) },
  places: { alignSelf: 'center', justifyContent: 'center', minHeight: 44 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    marginBottom: 15,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: normalizeWidPx(4) },
  nextPage: { paddingHorizontal: 0 },
  skeleton: {
    flex: 1,
    gap: 16,
    paddingTop: normalizeWidPx(16),
    paddingHorizontal: PAGE_EDGE,
    overflow: 'hidden',
  },
  skeletonRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  white: { backgroundColor: colors.white },
  inset: { marginHorizontal: 30 },
});
