import { getActionFromState, getStateFromPath } from '@react-navigation/native';
import { useEffect } from 'react';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { navigationRef } from '@/services/navigation';
import { ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { store } from '@/store';

/** The app's own addresses, and the screen that each opens. */
const LINKING_OPTIONS = {
  prefixes: ['tarvodelivery://', `https://${settings.LINK_DOMAIN}/`],
  config: {
    screens: {
      [ROOT_ROUTES.CARDS]: {
        screens: { [Routes.ModalMeusCartoes]: 'cartaoModalStack/:isFinalizacaoPagamento?' },
      },
      [ROOT_ROUTES.MAIN]: {
        screens: {
          [Routes.tabMainFlow]: {
            screens: {
              [Routes.usuarioFlow]: { screens: { [Routes.usuarioMenu]: 'usuarioMenu/' } },
              [Routes.pedidos]: {
                // The list lies beneath, so that going back leads there.
                initialRouteName: ORDERS_STACK_ROUTES.ORDERS_LIST,
                screens: { [ORDERS_STACK_ROUTES.LAST_ORDER_ONGOING]: 'pedidos/ultimo-pedido' },
              },
            },
          },
        },
      },
    },
  },
};

/**
 * Leads a guest to the menu, which offers the sign-in, in place of the saved cards: a guest has none, and the server
 * would refuse the token and so end the visit.
 */
function openToPerson(path: string): string {
  const isGuest = !store.getState().auth.usuario?.token;
  return isGuest && path.startsWith(ROOT_ROUTES.CARDS) ? 'usuarioMenu/' : path;
}

function openAppAddress(url: string): void {
  const prefix = LINKING_OPTIONS.prefixes.find((one) => url.startsWith(one));
  if (!prefix || !navigationRef.current?.isReady()) return;
  // The navigators are typed for any route name, so the library's types accept none of these.
  const config = LINKING_OPTIONS.config as Parameters<typeof getStateFromPath>[1];
  const state = getStateFromPath(openToPerson(url.slice(prefix.length)), config);
  const action = state && getActionFromState(state, config);
  if (action) navigationRef.current.dispatch(action);
}

/**
 * The container's own linking would write every route's parameters, which hold records and secrets, into a browser's address
 * bar and history, and into the links of the tabs.
 */
export const NO_LINKING = { enabled: false, prefixes: [] };

/** The address that started the app is opened once, not again for the next person who signs in. */
let isStartOver = false;

/** Opens the app's own addresses. */
export function useAppAddresses(isReady: boolean): void {
  useEffect(() => {
    if (!isReady) return;
    if (!isStartOver) links.getInitialURL().then((url) => url && openAppAddress(url));
    isStartOver = true;
    return links.subscribeURL(openAppAddress);
  }, [isReady]);
}
