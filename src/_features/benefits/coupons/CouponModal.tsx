import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackNavigationBar, Loader, ModalWindow, RefreshControl, ReloadLine, Text, ToggleList } from '@/_components';
import { CouponSvg } from '@/_components/svg';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { PlaceListaPersonalizadaModal } from '@/_features/placeLists/PlaceListaPersonalizadaModal';
import { EmptyState } from '@/catalogue/EmptyState';
import { LISTA_TIPO } from '@/config/constants';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { Coupon, Id } from '@/records';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { associateCoupon, removeCouponFromCart } from '@/store/actions/couponActions';
import {
  deepLinkRedirectedFromPlaceScreen,
  setDeepLinkCouponCode,
  showGeneralErrorModal,
} from '@/store/actions/noticeActions';
import { selectDeliveryAddress } from '@/store/selectors';
import { useCoupons } from '../queries/coupons';
import { CouponItem } from './CouponItem';
import { couponRefusal } from './couponRules';
import { returnFromPlace } from './returnFromPlace';
import { TypeCouponCode } from './TypeCouponCode';
import { useAddCoupon } from './useAddCoupon';

const PLACES_AFTER_COUPONS = 300;
const COUPONS_UNDER_PLACES = 400;

/** The person's coupons: to look at them, or to choose one for the cart that it was opened from. */
export function CouponModal() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const params = useRouteParams(Routes.couponModal);
  const { comesFromCartListScreen = false, cartId = '', place, totalCart } = params;
  const { seePlacesByPromotionalCampaignId: returnedFromCampaign } = params;
  const paymentSigla = useAppSelector(({ places }) =>
    comesFromCartListScreen
      ? places.littleCartIdAssociatedWithFormOfPayment.get(cartId)?.chosenFormOfPayment?.sigla
      : undefined,
  );
  const activeCoupon = useAppSelector(
    ({ coupon }) => coupon.couponsAssociatedWithCart.find((tied) => tied.cartId === cartId)?._id,
  );
  const hasAddress = useAppSelector((state) => selectDeliveryAddress(state) !== null);
  const linkedCode = useAppSelector(({ notification }) => notification.deepLinkCouponCode);
  const isCouponLinkPending = useAppSelector(({ notification }) => notification.deeplink?.kind === 'COUPON');

  const list = useCoupons({ placeId: place?._id, totalCart, paymentSigla });
  const { coupons, isFetching, isError, isAvailableOnShow } = list;
  const [hasLoaded, setHasLoaded] = useState(false);
  if (!isFetching && !hasLoaded) setHasLoaded(true);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [code, setCode] = useState('');
  const [campaign, setCampaign] = useState<{ id?: Id; code: string }>();
  const [isReturning, setIsReturning] = useState(Boolean(params.comesFromPlaceScreen && returnedFromCampaign));

  const showAdded = () => {
    setCode('');
    return list.showAddedCoupon();
  };
  const { onAddCoupon, addCouponLoading, basicDataSheet } = useAddCoupon(
    isAvailableOnShow ? coupons : undefined,
    showAdded,
    comesFromCartListScreen,
  );

  const autoApplyCoupon = useEffectEvent(() => {
    // While another code is being added, this one would be ignored. It also waits for the list: should the reply be
    // lost, the list tells whether the coupon is new.
    if (!linkedCode || addCouponLoading || !hasLoaded) return;
    setCode(linkedCode);
    dispatch(setDeepLinkCouponCode(''));
    // The home must not follow this link again. A later link of another kind stays, for the home to follow.
    if (isCouponLinkPending) dispatch(deepLinkRedirectedFromPlaceScreen());
    onAddCoupon(linkedCode);
  });
  useEffect(() => autoApplyCoupon(), [linkedCode, addCouponLoading, hasLoaded]);

  const shouldRedirectToSeePlacesModal = useEffectEvent(() => {
    const coupon = coupons?.find(({ promotionalCampaignId }) => promotionalCampaignId === returnedFromCampaign);
    if (!coupon) {
      setIsReturning(false);
      if (!isError) dispatch(showGeneralErrorModal('O cupom acessado não é mais válido.'));
      return;
    }
    const timers = [
      setTimeout(() => setCampaign({ id: returnedFromCampaign, code: coupon.code }), PLACES_AFTER_COUPONS),
      setTimeout(() => setIsReturning(false), COUPONS_UNDER_PLACES),
    ];
    return () => timers.forEach(clearTimeout);
  });
  useEffect(() => {
    if (isReturning && hasLoaded) return shouldRedirectToSeePlacesModal();
  }, [isReturning, hasLoaded]);

  const refresh = async () => {
    setIsRefreshing(true);
    await list.reload();
    setIsRefreshing(false);
  };

  const onCouponPress = (coupon: Coupon) => {
    const refusal = couponRefusal(coupon, paymentSigla);
    if (refusal) dispatch(showGeneralErrorModal(refusal));
    else if (coupon._id === activeCoupon) dispatch(removeCouponFromCart(cartId));
    else {
      dispatch(associateCoupon(coupon, cartId));
      navigation.goBack();
    }
  };

  const onSeePlacesPress = (id: Id, couponCode: string) => {
    if (hasAddress) setCampaign({ id, code: couponCode });
    else {
      dispatch(
        showGeneralErrorModal(
          'Selecione um endereço para poder visualizar os estabelecimentos que entregam na sua região.',
        ),
      );
    }
  };
  const onSeePlacesModalClose = () => setCampaign(undefined);

  return (
    <SafeAreaView style={styles.page}>
      <BackNavigationBar
        barTitle={isReturning ? 'Estabelecimentos' : 'Cupons'}
        chevronDirection={isReturning ? 'left' : 'down'}
      />
      {!isReturning && !hasLoaded && <Loader style={styles.white} />}
      {!isReturning && hasLoaded && (
        <FlatList
          data={coupons}
          keyExtractor={({ _id }) => _id}
          keyboardShouldPersistTaps="handled"
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <>
              <Text look="title" color="brand20" style={styles.title}>
                Adicionar cupom
              </Text>
              <TypeCouponCode
                value={code}
                onChangeText={setCode}
                placeholder="Digite seu cupom"
                addCouponLoading={addCouponLoading}
                onSubmit={() => onAddCoupon(code)}
              />
              <ToggleList
                activeList={isAvailableOnShow ? 'first' : 'second'}
                handleToggle={list.onToggleCoupons}
                firstList="disponível"
                secondList="indisponível"
              />
              {isError && !isFetching && (
                <ReloadLine
                  text="Não foi possível carregar seus cupons."
                  onReload={() => list.reload()}
                  style={styles.failure}
                />
              )}
            </>
          }
          ListEmptyComponent={
            isFetching ? (
              <Loader style={styles.switching} />
            ) : isError ? undefined : isAvailableOnShow ? (
              <EmptyState
                drawing={<CouponSvg />}
                title="Seus cupons ficarão aqui"
                text={
                  <Text>
                    No momento você não possui nenhum{'\n'}
                    <Text face="montserratBold">cupom disponível.</Text>
                  </Text>
                }
                isBelowContent
              />
            ) : (
              <EmptyState
                text={
                  <Text>
                    Seus <Text face="montserratBold">cupons expirados recentemente</Text> aparecerão aqui!
                  </Text>
                }
                isBelowContent
              />
            )
          }
          renderItem={({ item }) => (
            <CouponItem
              coupon={item}
              activeCoupon={comesFromCartListScreen ? activeCoupon : undefined}
              paymentSigla={paymentSigla}
              comesFromCartListScreen={comesFromCartListScreen}
              onCouponPress={onCouponPress}
              onSeePlacesPress={onSeePlacesPress}
            />
          )}
        />
      )}
      <DadosBasicosScreen
        {...basicDataSheet}
        onSuccess={() => {
          basicDataSheet.onCancel();
          onAddCoupon(code);
        }}
      />
      <ModalWindow
        visible={campaign !== undefined}
        animationType="none"
        onRequestClose={onSeePlacesModalClose}
        aria-label="Estabelecimentos"
      >
        {campaign && (
          <PlaceListaPersonalizadaModal
            listaNome={campaign.code}
            listaTipo={LISTA_TIPO.CUPOM}
            listType={ENUM_PLACE_LIST_TYPE.CUPOM_PLACE_LIST}
            clickSource={`CUPOM_${campaign.code}`}
            promotionalCampaignId={campaign.id}
            onPlaceGoBack={() => returnFromPlace(params, campaign.id)}
            onClose={onSeePlacesModalClose}
          />
        )}
      </ModalWindow>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.sutil },
  white: { backgroundColor: colors.white },
  content: { flexGrow: 1, paddingBottom: normalizeWidPx(40) },
  title: { marginTop: normalizeWidPx(20), marginHorizontal: PAGE_EDGE },
  failure: { marginHorizontal: PAGE_EDGE, marginBottom: normalizeWidPx(12) },
  switching: { flex: 0, paddingVertical: normalizeWidPx(60) },
});
