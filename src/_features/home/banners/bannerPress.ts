import { useState } from 'react';
import { LISTA_TIPO } from '@/config/constants';
import { logFirebaseEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { type AppThunk, useAppDispatch } from '@/store';
import { refreshUsuarioData, setIsLoginToPurchaseModalVisible } from '@/store/actions/authActions';
import { actionRegisterEventOnDatabase } from '@/store/actions/systemActions';
import { selectSignedInUsuario } from '@/store/selectors';
import type { HomeBanner } from '@/store/slices/banners';
import { openNamedPage } from '../openNamedPage';

/** The products for people who have not ordered yet. */
const PRIMEIRA_COMPRA = 'PRIMEIRA_COMPRA';
const CASHBACK_BANNER = 'staticCashbackBanner';

const openProducts = (clickSourceList: string, listName: string): void =>
  navigate(Routes.productsList, {
    list: { requestName: 'productsByTag', clickSourceList, listName },
    comesFromPlacePage: false,
  });

const navigateToBanner = ({ titulo, sigla = '' }: HomeBanner): void =>
  navigate(Routes.placeListaPersonalizada, {
    listaNome: titulo,
    listaTipo: sigla,
    listaId: sigla,
    clickSource: `BANNER_${sigla}`,
    listType: ENUM_PLACE_LIST_TYPE.BANNER_PLACE,
  });

const navigateToCashbackPlaces = (): void =>
  navigate(Routes.placeListaPersonalizada, {
    listaId: LISTA_TIPO.CASHBACK_ATIVO,
    listaNome: 'Cashback',
    listaTipo: LISTA_TIPO.CASHBACK_ATIVO,
    listType: ENUM_PLACE_LIST_TYPE.BANNER_PLACE,
    clickSource: 'BANNER_CASHBACK',
  });

const openLinkOrPlaces =
  (banner: HomeBanner): AppThunk =>
  (dispatch) => {
    if (banner.hasHyperLink && banner.hyperLink) dispatch(openNamedPage(banner.hyperLink));
    else navigateToBanner(banner);
  };

/** Where a banner leads. The two layouts differ: only the vertical one knows banners of products. */
type BannerLead = (banner: HomeBanner) => AppThunk;

export const leadOfVerticalBanner: BannerLead = (banner) => (dispatch) => {
  if (banner.bannerType === 'PRODUTO') openProducts(banner.sigla ?? '', banner.titulo);
  else dispatch(openLinkOrPlaces(banner));
};

export const leadOfHorizontalBanner =
  (openCashbackExplainer: () => void): BannerLead =>
  (banner) =>
  (dispatch, getState) => {
    if (banner.titulo === CASHBACK_BANNER) {
      if (selectSignedInUsuario(getState())?.cashbackAtivo) {
        navigateToCashbackPlaces();
      } else {
        logFirebaseEvent('cashback_banner_click');
        openCashbackExplainer();
      }
      return;
    }
    logFirebaseEvent(`${banner.sigla}_banner_click`);
    if (banner.sigla === PRIMEIRA_COMPRA) openProducts(PRIMEIRA_COMPRA, 'Primeira Compra');
    else dispatch(openLinkOrPlaces(banner));
  };

/** `positionInList` counts from 1. */
const registerBannerClick =
  ({ _id, hyperLink, sigla, titulo }: HomeBanner, positionInList: number): AppThunk =>
  (dispatch, getState) => {
    const address = getState().location.destinoEntrega;
    dispatch(
      actionRegisterEventOnDatabase('BANNER_CLICKED', {
        bannerId: _id,
        hyperLink,
        sigla,
        titulo,
        positionInList,
        municipioId: address?.municipioId,
        municipio: address?.municipio?.nome,
        isTrackEvent: true,
      }),
    );
  };

/** The banner for a first order needs the person's data. Where some are missing, the app asks for them first. */
export function useHandleBannerPress(lead: BannerLead) {
  const dispatch = useAppDispatch();
  const [waitingBanner, setWaitingBanner] = useState<HomeBanner>();

  const handleBannerPress =
    (banner: HomeBanner, positionInList: number): AppThunk =>
    (_, getState) => {
      dispatch(registerBannerClick(banner, positionInList));
      const usuario = selectSignedInUsuario(getState());
      const isComplete = Boolean(usuario?.cpf && usuario.email && usuario.nome);
      if (banner.sigla !== PRIMEIRA_COMPRA || isComplete) dispatch(lead(banner));
      else if (usuario) setWaitingBanner(banner);
      else dispatch(setIsLoginToPurchaseModalVisible({ isVisible: true }));
    };

  const onSendBasicData = () => {
    setWaitingBanner(undefined);
    if (waitingBanner) dispatch(lead(waitingBanner));
    dispatch(refreshUsuarioData(false, 'sim'));
  };

  return {
    handleBannerPress: (banner: HomeBanner, positionInList: number) =>
      dispatch(handleBannerPress(banner, positionInList)),
    basicDataSheet: {
      visible: waitingBanner !== undefined,
      emailIsRequireWithThreeFields: true,
      onSuccess: onSendBasicData,
      onCancel: () => setWaitingBanner(undefined),
    },
  };
}
