import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { Icon } from '@/_components';
import { lazyScreen } from '@/_components/lazyScreen';
import { PlaceListaScreen } from '@/_features/home/PlaceListaScreen';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { navigate } from '@/services/navigation';
import type { RouteName } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { store, useAppSelector } from '@/store';
import { IconPedidoTabBar } from './IconPedidoTabBar';
import { OrdersStack } from './OrdersStack';
import { UsuarioFlow } from './UsuarioFlow';

const SearchScreen = lazyScreen(() => import('@/_features/search/SearchScreen'), 'SearchScreen');

const PlaceListaFavoritosScreen = lazyScreen(
  () => import('@/_features/favourites/PlaceListaFavoritosScreen'),
  'PlaceListaFavoritosScreen',
);

const Tab = createBottomTabNavigator<ParamListBase>();

const screenOnShow = () => store.getState().nav.screenAtual?.routeName;

const recordUnlessOnShow = (routeName: RouteName, event: string) => {
  if (screenOnShow() !== routeName) AnalyticsAdapter.registerEventOnDatabase(event);
};

/**
 * The screen that was on show when "Início" was last pressed: a press that brings the person back to the home does not
 * scroll its list.
 */
let onShowAtLastHomePress: string | undefined = Routes.placeLista;

function onHomePress() {
  const onShow = screenOnShow();
  recordUnlessOnShow(Routes.placeLista, 'USUARIO_ACIONA_NAVBAR_INICIO');
  if (onShow === Routes.placeLista && onShowAtLastHomePress === Routes.placeLista) {
    appEventBus.emit(TD_EVENTS.SCROLL_TOP_PLACE_LIST);
    appEventBus.emit(TD_EVENTS.SCROLL_TOP_CATEGORIA_LIST);
  }
  onShowAtLastHomePress = onShow;
}

function openSearch() {
  const isSearchIconSecondTap = screenOnShow() === Routes.searchScreen;
  recordUnlessOnShow(Routes.searchScreen, 'USUARIO_ACIONA_NAVBAR_BUSCA');
  navigate(Routes.searchScreen, { comesFromFakeInput: false, isSearchIconSecondTap });
}

/** Height of an icon with its label: with less the bar cuts them off. */
const BAR_CONTENT = 50;
const EDGE = normalizeWidPx(5);

type IconProps = { color: string };

const icons = {
  home: ({ color }: IconProps) => <Icon name="store" size={normalizeWidPx(24)} color={color} />,
  search: ({ color }: IconProps) => <Icon set="fontAwesome" name="search" size={20} color={color} />,
  favourites: ({ color }: IconProps) => <Icon name="favorite" size={25} color={color} />,
  orders: ({ color }: IconProps) => <IconPedidoTabBar color={color} />,
  menu: ({ color }: IconProps) => <Icon set="fontAwesome" name="bars" size={22} color={color} />,
};

/** Without a label of its own an iPhone would read a tab out in English: "Início, tab, 1 of 5". */
const named = (title: string, label = title) => ({ title, tabBarAccessibilityLabel: label });

export function TabMainFlow() {
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const ordersUnderWay = useAppSelector(({ system }) => system.usuarioPedidosCorrentesCount);
  return (
    <Tab.Navigator
      initialRouteName={Routes.placeLista}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.brand20,
        tabBarInactiveTintColor: colors.defaultGray20,
        tabBarHideOnKeyboard: true,
        tabBarAllowFontScaling: false,
        tabBarStyle: { height: BAR_CONTENT + 2 * EDGE },
        tabBarIconStyle: { marginTop: EDGE },
        tabBarLabelStyle: { marginBottom: EDGE, fontFamily: tipografy.fontFamilies.montserratMedium },
        tabBarLabelPosition: 'below-icon',
      }}
    >
      <Tab.Screen
        name={Routes.placeLista}
        component={PlaceListaScreen}
        options={{ ...named('Início'), tabBarIcon: icons.home }}
        listeners={{ tabPress: onHomePress }}
      />
      <Tab.Screen
        name={Routes.searchScreen}
        component={SearchScreen}
        options={{ ...named('Busca'), tabBarIcon: icons.search }}
        listeners={{
          tabPress(event) {
            event.preventDefault();
            openSearch();
          },
        }}
      />
      {!isGuest && (
        <Tab.Screen
          name={Routes.favoritos}
          component={PlaceListaFavoritosScreen}
          options={{ ...named('Favoritos'), tabBarIcon: icons.favourites }}
          listeners={{ tabPress: () => recordUnlessOnShow(Routes.favoritos, 'USUARIO_ACIONA_NAVBAR_FAVORITOS') }}
        />
      )}
      <Tab.Screen
        name={Routes.pedidos}
        getComponent={() => OrdersStack}
        options={{
          // Replaces the texts inside: the bar draws an icon twice, so its number would be read out twice.
          ...named('Pedidos', ordersUnderWay ? `Pedidos, ${ordersUnderWay} em andamento` : undefined),
          tabBarIcon: icons.orders,
        }}
        listeners={{
          tabPress: () => recordUnlessOnShow(ORDERS_STACK_ROUTES.ORDERS_LIST, 'USUARIO_ACIONA_NAVBAR_PEDIDOS'),
        }}
      />
      <Tab.Screen
        name={Routes.usuarioFlow}
        getComponent={() => UsuarioFlow}
        options={{ ...named('Menu'), tabBarIcon: icons.menu }}
        listeners={{ tabPress: () => recordUnlessOnShow(Routes.usuarioMenu, 'USUARIO_ACIONA_NAVBAR_MENU') }}
      />
    </Tab.Navigator>
  );
}
