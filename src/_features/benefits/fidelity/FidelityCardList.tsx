import type { ComponentProps, ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import {
  GeneralError,
  Loader,
  NextPage,
  PageWrapper,
  RefreshControl,
  ReloadLine,
  Text,
  TopTabsToggle,
} from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { FidelityCard } from '@/records';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { useGetFidelityCardList } from '../queries/fidelityCards';
import { FidelityCardEmptyList } from './FidelityCardEmptyList';
import { FidelityCardItem } from './FidelityCardItem';
import { FidelityCardSeeRegulation } from './FidelityCardSeeRegulation';
import { FidelityCardSeeTutorial } from './FidelityCardSeeTutorial';

/** The person's stamp cards: those that are worth something, and those that have ended. */
export const FidelityCardList = () => (
  <PageWrapper barTitle="Cartão Fidelidade" chevronDirection="left">
    <TopTabsToggle
      toggleTabsBackground="gray"
      firstTabName="ativos"
      secondTabName="encerrados"
      firstTab={<FidelityCardActiveList />}
      secondTab={<FidelityCardClosedList />}
    />
  </PageWrapper>
);

const useUserId = () => useAppSelector((state) => selectSignedInUsuario(state)?._id);

function FidelityCardActiveList() {
  const userId = useUserId();
  const completed = useGetFidelityCardList({ userId, status: 'COMPLETED' });
  const inProgress = useGetFidelityCardList({ userId, status: 'IN_PROGRESS' });
  const [completedCards = []] = completed.pages;
  const isEmpty = completedCards.length === 0 && inProgress.cards.length === 0;
  const isIncomplete = completed.isError || inProgress.isError;

  return (
    <Cards
      cards={inProgress.cards}
      isLoading={completed.isLoading || inProgress.isLoading}
      isError={completed.isError && inProgress.isError}
      isIncomplete={isIncomplete}
      nextPage={inProgress.nextPage}
      onReload={() => {
        completed.refresh();
        inProgress.refresh();
      }}
      loadMore={inProgress.loadMore}
      header={
        <>
          {completedCards.length > 0 && <SectionTitle text="Completos" />}
          {completedCards.map((card) => (
            <FidelityCardItem key={card._id} fidelityCard={card} />
          ))}
          {inProgress.cards.length > 0 && <SectionTitle text="Em progresso" />}
        </>
      }
      empty={isEmpty && !isIncomplete ? <FidelityCardEmptyList /> : undefined}
      hasTutorial
    />
  );
}

function FidelityCardClosedList() {
  const finished = useGetFidelityCardList({ userId: useUserId(), status: 'FINISHED' });
  return (
    <Cards
      {...finished}
      isIncomplete={finished.isError}
      isError={finished.isError && finished.cards.length === 0}
      onReload={finished.refresh}
      empty={
        <EmptyState
          text={
            <Text>
              Não há <Text face="montserratBold">cartões encerrados</Text> para exibir aqui no momento
            </Text>
          }
          isBelowContent
        />
      }
      hasTutorial={finished.cards.length > 0}
    />
  );
}

const SectionTitle = ({ text }: { text: string }) => (
  <Text look="title" color="brand20" accessibilityRole="header" style={styles.section}>
    {text}
  </Text>
);

type CardsProps = {
  cards: FidelityCard[];
  isLoading: boolean;
  /** No cards could be loaded. */
  isError: boolean;
  /** Some of the cards could not be loaded. */
  isIncomplete: boolean;
  nextPage: ComponentProps<typeof NextPage>;
  onReload: () => void;
  loadMore: () => void;
  header?: ReactElement;
  empty?: ReactElement;
  hasTutorial: boolean;
};

function Cards({
  cards,
  isLoading,
  isError,
  isIncomplete,
  nextPage,
  onReload,
  loadMore,
  header,
  empty,
  hasTutorial,
}: CardsProps) {
  if (isLoading) return <Loader />;
  if (isError) return <GeneralError buttonText="recarregar" onButtonPress={onReload} />;
  return (
    <FlatList
      data={cards}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <FidelityCardItem fidelityCard={item} />}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onReload} />}
      onEndReached={loadMore}
      onEndReachedThreshold={0.2}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <>
          {isIncomplete && <ReloadLine text="Não foi possível carregar todos os cartões." onReload={onReload} />}
          {header}
        </>
      }
      ListEmptyComponent={empty}
      ListFooterComponent={
        <View style={styles.footer}>
          {(nextPage.isLoading || nextPage.hasFailed) && <NextPage {...nextPage} style={styles.nextPage} />}
          {hasTutorial && <FidelityCardSeeTutorial />}
          <FidelityCardSeeRegulation />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: PAGE_EDGE },
  section: { marginTop: normalizeWidPx(8), marginBottom: normalizeWidPx(12) },
  footer: { gap: normalizeWidPx(8), paddingVertical: normalizeWidPx(12) },
  nextPage: { paddingHorizontal: 0 },
});
