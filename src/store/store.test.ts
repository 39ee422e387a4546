import type { Cart, PlaceRecord } from '@/records';
import * as actionTypes from './actionTypes';
import { type AppThunk, type StoreAction, setupStore } from './index';
import { selectCarrinhoOfPlace, selectSignedInUsuario } from './selectors';
import type { HomeBanner } from './slices/banners';
import { changesOf } from './testing/changesOf';

const {
  AUTH_ACTIONS,
  EGG_LIKE_DISLIKE_TYPES,
  EGG_TYPES,
  LAYOUT_ACTIONS,
  MODAL_ACTIONS,
  MUNICIPIO_ACTIONS,
  PLACE_ACTIONS,
  RESET_STATE,
} = actionTypes;

test('no two types share a text', () => {
  const texts = Object.values(actionTypes).flatMap((group) =>
    typeof group === 'string' ? group : Object.values(group),
  );
  expect(new Set(texts).size).toBe(texts.length);
});

describe('dispatch', () => {
  test('gives back what a function returns, and runs what a promise resolves to', async () => {
    const store = setupStore();
    const readLimit: AppThunk<number> = (_dispatch, getState) => getState().places.limit;
    expect(store.dispatch(readLimit)).toBe(21);
    await expect(store.dispatch(Promise.resolve(readLimit))).resolves.toBe(21);
    await store.dispatch(Promise.resolve({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST, payload: 4 }));
    expect(store.getState().places.placeIndexInList).toBe(4);
  });

  test('takes of each type the payload that its slice expects, and no other', () => {
    const { dispatch } = setupStore();
    dispatch({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST, payload: 4 });
    // @ts-expect-error: a text in place of a number
    dispatch({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST, payload: '4' });
    // @ts-expect-error: no payload
    dispatch({ type: PLACE_ACTIONS.PLACE_INDEX_IN_LIST });
    // @ts-expect-error: a bare flag in place of the record
    dispatch({ type: AUTH_ACTIONS.SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE, payload: { isVisible: true } });
    // @ts-expect-error: no slice answers it
    dispatch({ type: 'SET_PLAICE', payload: null });
    // @ts-expect-error: the same for a function that the store runs
    const openPlace: AppThunk = (dispatchNext) => dispatchNext({ type: PLACE_ACTIONS.SET_PLACE, payload: 'a' });
    expect(openPlace).toBeDefined();
  });

  test('starts from the slices given and the initial records of the others', () => {
    const { layout } = setupStore().getState();
    const state = setupStore({ layout: { ...layout, pagamentoOnlineVisible: false } }).getState();
    expect([state.layout.pagamentoOnlineVisible, state.places.page]).toEqual([false, 1]);
  });
});

test.each<[string, object, object]>([
  ['a type that nobody knows', { type: 'toString' }, {}],
  [
    'the sign-in-to-buy dialog',
    { type: AUTH_ACTIONS.SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE, payload: { isLoginToPurchaseModalVisible: true } },
    { auth: { isLoginToPurchaseModalVisible: true } },
  ],
  [
    'a notice seen by a guest',
    { type: AUTH_ACTIONS.SET_HAS_USER_SEEN_SCHEDULED_DELIVERY, payload: true },
    { auth: { usuario: { hints: { hasSeenScheduledDelivery: true } } } },
  ],
  [
    'the like/dislike dialog',
    { type: EGG_LIKE_DISLIKE_TYPES.SET_IS_LIKE_DISLIKE_MODAL_IS_VISIBLE, payload: true },
    { eggLikeDislike: { likeOrdDislikeModalIsVisible: true } },
  ],
  [
    'one of the survey flags',
    { type: EGG_TYPES.SET_SURVEY_FLAGS, payload: { isSurveyReplied: true } },
    { egg: { surveyFlags: { isSurveyReplied: true, shouldSurveyDisappear: false } } },
  ],
  [
    'the strip below the navigator',
    { type: LAYOUT_ACTIONS.CONTAINER_INFERIOR_COLOR, payload: '#000' },
    { nav: { containerInferiorColor: '#000' } },
  ],
  [
    'the e-mail dialog',
    { type: MODAL_ACTIONS.EMAIL_MODAL_MUST_BE_SHOWN, payload: true },
    { nav: { emailModalMustAppear: true } },
  ],
  [
    'the Pix screen',
    { type: MODAL_ACTIONS.SHOW_PIX_MODAL, payload: 'A1B2C3' },
    { notification: { showPixModal: 'A1B2C3' } },
  ],
  [
    'an unserved city',
    { type: MUNICIPIO_ACTIONS.SET_MUNICIPIO_DISPONIVEL, payload: false, municipio: { nome: 'Aracaju', uf: 'SE' } },
    { location: { municipioDisponivel: false, municipioIndisponivelData: { nome: 'Aracaju', uf: 'SE' } } },
  ],
])('%s changes just its own fields', (_name, action, expected) => {
  const store = setupStore();
  const before = store.getState();
  store.dispatch(action as StoreAction);
  expect(changesOf(before, store.getState())).toEqual(expected);
});

test('what a tag reply lacks is kept', () => {
  const store = setupStore();
  const place = { _id: 'a' } as PlaceRecord;
  store.dispatch({ type: PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_FETCHED, payload: { data: [place], totalCount: 12 } });
  store.dispatch({ type: PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_FETCHED, payload: { totalCount: 0 } });
  expect(store.getState().places).toMatchObject({ placesTagBusca: [place], placeTagBuscaTotalCount: 12 });
});

test('log-out empties what belongs to the person, and leaves the rest of the app alone', () => {
  const store = setupStore();
  const initial = setupStore().getState();
  store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { _id: 'u' } });
  store.dispatch({ type: PLACE_ACTIONS.SET_PLACE, payload: { _id: 'a' } as PlaceRecord });
  store.dispatch({ type: PLACE_ACTIONS.CARRINHO_FETCHED, payload: { _id: 'c' } });
  store.getState().places.littleCartIdAssociatedWithFormOfPayment.set('c', { chosenFormOfPayment: {} });
  for (const type of Object.values(actionTypes.SYSTEM_ACTIONS)) store.dispatch({ type, payload: [type] } as never);
  store.dispatch({ type: actionTypes.LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: { _id: 'd' } });
  store.dispatch({ type: actionTypes.BANNERS_ACTIONS.SET_BANNERS, payload: [{ _id: 'b' } as HomeBanner] });
  const before = store.getState();

  store.dispatch({ type: RESET_STATE });

  const after = store.getState();
  const { auth, banners, location, places, produtos, system, ...others } = after;
  expect({ auth, banners, location, places, produtos }).toEqual({
    auth: initial.auth,
    banners: initial.banners,
    location: initial.location,
    places: initial.places,
    produtos: initial.produtos,
  });
  expect(places.littleCartIdAssociatedWithFormOfPayment.size).toBe(0);
  expect(system).toEqual({
    ...before.system,
    pedidos: [],
    pedidosRest: 'more',
    pedidosLoading: false,
    formasPagamento: {},
  });
  expect(before).toMatchObject(others);
});

test('a guest with hints is not signed in, and a cart counts for its own place alone', () => {
  const store = setupStore();
  store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { hints: {} } });
  expect(selectSignedInUsuario(store.getState())).toBeNull();

  const carrinho = { _id: 'c', place: { _id: 'a' } } as Cart;
  store.dispatch({ type: PLACE_ACTIONS.CARRINHO_FETCHED, payload: carrinho });
  expect(['a', 'b', undefined].map((id) => selectCarrinhoOfPlace(id)(store.getState()))).toEqual([
    carrinho,
    null,
    null,
  ]);
});
