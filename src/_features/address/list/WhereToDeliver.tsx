import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { BackArrow, Button, ReloadLine, ScrollToTopButton, Skeleton, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import type { DeliveryAddress, Id } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { AddressCard } from '../card/AddressCard';
import { NewAddressEntries } from '../currentLocation/NewAddressEntries';
import { useGetAddressesByUserId, withFirst } from '../queries/savedAddresses';
import { useAddressChoice } from './useAddressChoice';

/** How far the list is scrolled when the button that leads back up appears. */
const FAR_DOWN = 80;

export function WhereToDeliver() {
  const navigation = useScreenNavigation();
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER);
  const { fallbackRoute, callbackOnChangeAddress, onlyShowAddresses, title } = params;
  const flow = { fallbackRoute, callbackOnChangeAddress };

  const userId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  const currentId = useAppSelector(({ location }) => location.destinoEntrega?._id);
  const { data, isFetching, refetch } = useGetAddressesByUserId({ userId }, { enabled: Boolean(userId), retry: 1 });
  const addresses = useCurrentFirst(data, currentId);
  const { chooseAddress, editAddress } = useAddressChoice(flow);

  const list = useRef<FlatList<DeliveryAddress>>(null);
  const [isFarDown, setIsFarDown] = useState(false);
  const [isScrolled, setIsScrolled] = useState(false);

  useEffect(() => AnalyticsAdapter.registerScreenView('EntregarOndeScreen'), []);

  return (
    <View style={styles.screen}>
      <BackArrow style={styles.back} />
      <ScrollToTopButton isVisible={isFarDown} onPress={() => list.current?.scrollToOffset({ offset: 0 })} />
      <FlatList
        ref={list}
        data={addresses}
        keyExtractor={(address, index) => address._id ?? String(index)}
        keyboardShouldPersistTaps="handled"
        onScroll={({ nativeEvent: { contentOffset } }) => {
          setIsScrolled(contentOffset.y > 0);
          setIsFarDown(contentOffset.y > FAR_DOWN);
        }}
        contentContainerStyle={styles.content}
        scrollEventThrottle={100}
        stickyHeaderIndices={[0]}
        ListHeaderComponent={
          <ListHeader title={title} onlyShowAddresses={onlyShowAddresses} flow={flow} isAboveCards={isScrolled} />
        }
        ListEmptyComponent={
          <ListState
            isLoading={isFetching && !data}
            hasFailed={Boolean(userId) && !isFetching && !data}
            onRetry={refetch}
          />
        }
        ListFooterComponent={
          addresses.length > 0 ? (
            <Button
              colorScheme="transparentPurple"
              textOne="cadastrar novo endereço"
              onPress={() => navigation.navigate(ADDRESSES_STACK_ROUTES.CREATE_NEW_ADDRESS, flow)}
            />
          ) : undefined
        }
        renderItem={({ item }) => (
          <View style={styles.card}>
            <AddressCard
              address={item}
              isActived={item._id === currentId}
              onSelectAddress={chooseAddress}
              onUpdateAddress={editAddress}
            />
          </View>
        )}
      />
    </View>
  );
}

const BACK_SIZE = touchHeight(48);

type ListHeaderProps = {
  title?: string;
  onlyShowAddresses?: boolean;
  flow: AddressFlow;
  /** The list is scrolled, so that cards lie under the header. */
  isAboveCards: boolean;
};

function ListHeader({ title, onlyShowAddresses, flow, isAboveCards }: ListHeaderProps) {
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderRelease={keyboard.dismiss}
      style={[styles.header, isAboveCards && styles.edge]}
    >
      <Text look="title" accessibilityRole="header">
        {title ?? 'Onde será a entrega?'}
      </Text>
      {!title && <Text style={styles.subtitle}>Indique a sua localização para entrega</Text>}
      {!onlyShowAddresses && <NewAddressEntries flow={flow} />}
    </View>
  );
}

type ListStateProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void };

/** Where the saved addresses will be, or why they are not there. A person without any sees nothing. */
function ListState({ isLoading, hasFailed, onRetry }: ListStateProps) {
  if (isLoading) {
    return (
      <View aria-label="Carregando seus endereços" aria-busy style={styles.cards}>
        <Skeleton height={normalizeWidPx(84)} borderRadius={normalizeWidPx(12)} />
        <Skeleton height={normalizeWidPx(84)} borderRadius={normalizeWidPx(12)} />
      </View>
    );
  }
  if (!hasFailed) return null;
  return (
    <ReloadLine text="Não foi possível carregar seus endereços salvos." onReload={onRetry} style={styles.failure} />
  );
}

/**
 * The current address leads the list when it arrives. A later choice leaves the order alone, so that no card moves
 * under the person's finger.
 */
function useCurrentFirst(addresses: DeliveryAddress[] | undefined, currentId: Id | undefined) {
  const [shown, setShown] = useState<{ source?: DeliveryAddress[]; addresses: DeliveryAddress[] }>({ addresses: [] });
  if (shown.source === addresses) return shown.addresses;
  const next = { source: addresses, addresses: withFirst(addresses ?? [], currentId) };
  setShown(next);
  return next.addresses;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  back: { width: BACK_SIZE, height: BACK_SIZE },
  // The last card ends above the button that leads back up.
  content: { paddingBottom: normalizeWidPx(40) },
  card: { marginHorizontal: PAGE_EDGE, marginBottom: normalizeWidPx(8) },
  header: {
    gap: normalizeWidPx(12),
    paddingHorizontal: PAGE_EDGE,
    paddingBottom: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  edge: { boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.12)' },
  subtitle: {
    marginTop: normalizeWidPx(-6),
  },
  cards: { gap: normalizeWidPx(8), marginHorizontal: PAGE_EDGE },
  failure: { marginHorizontal: PAGE_EDGE },
});
