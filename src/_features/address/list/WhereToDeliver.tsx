import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { BackArrow, Button, ScrollToTopButton } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { DeliveryAddress } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { AddressCard } from '../card/AddressCard';
import { useGetAddressesByUserId } from '../queries/savedAddresses';
import { ListHeader } from './ListHeader';
import { ListState } from './ListState';
import { useAddressChoice } from './useAddressChoice';
import { useCurrentFirst } from './useCurrentFirst';

/** How far the list is scrolled when the way back up is offered. */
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
        onScroll={({ nativeEvent }) => setIsFarDown(nativeEvent.contentOffset.y > FAR_DOWN)}
        contentContainerStyle={styles.content}
        scrollEventThrottle={100}
        stickyHeaderIndices={[0]}
        ListHeaderComponent={<ListHeader title={title} onlyShowAddresses={onlyShowAddresses} flow={flow} />}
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

const BACK_SIZE = Math.max(44, normalizeWidPx(48));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  back: { width: BACK_SIZE, height: BACK_SIZE },
  // The last card lies clear of the way back up.
  content: { paddingBottom: normalizeWidPx(40) },
  card: { marginHorizontal: normalizeWidPx(16), marginBottom: normalizeWidPx(8) },
});
