import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '@/config/theme';
import { navigationRef } from '@/services/navigation';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { useBrowserBackKey } from '@/services/navigation/useBrowserBackKey';
import { useAppDispatch, useAppSelector } from '@/store';
import { screenChange } from '@/store/actions/navActions';
import { Onboarding } from './onboarding/Onboarding';
import { InsertPhoneCode } from './phoneCode/InsertPhoneCode';
import { SignInScreen } from './signIn/SignInScreen';
import { SplashScreen } from './splash/SplashScreen';

const Stack = createNativeStackNavigator<ParamListBase>();

/** Everything that shows while nobody is inside. */
export function LoginNavigator() {
  const dispatch = useAppDispatch();
  const lowerColor = useAppSelector(({ nav }) => nav.safeAreaColor);
  const reportedRoute = useRef<string>(undefined);
  useBrowserBackKey();

  useEffect(() => {
    dispatch(screenChange({ routeName: LOGIN_STACK_ROUTES.SPLASH_SCREEN }));
  }, [dispatch]);

  const onReady = () => {
    reportedRoute.current = navigationRef.getCurrentRoute()?.name;
  };

  const onStateChange = () => {
    const routeName = navigationRef.getCurrentRoute()?.name;
    if (routeName && routeName !== reportedRoute.current) dispatch(screenChange({ routeName }));
    reportedRoute.current = routeName;
  };

  return (
    <SafeAreaView style={styles.window}>
      <View style={styles.backdrop}>
        <View style={[styles.half, styles.upper]} />
        <View style={[styles.half, { backgroundColor: lowerColor }]} />
      </View>
      <NavigationContainer
        ref={navigationRef}
        documentTitle={{ enabled: false }}
        onReady={onReady}
        onStateChange={onStateChange}
      >
        <Stack.Navigator
          initialRouteName={LOGIN_STACK_ROUTES.SPLASH_SCREEN}
          screenOptions={{ headerShown: false, contentStyle: styles.content }}
        >
          <Stack.Screen name={LOGIN_STACK_ROUTES.SPLASH_SCREEN} component={SplashScreen} />
          <Stack.Screen name={LOGIN_STACK_ROUTES.LOGIN_SCREEN} component={SignInScreen} />
          <Stack.Screen name={LOGIN_STACK_ROUTES.ONBOARDING} component={Onboarding} />
          <Stack.Screen name={LOGIN_STACK_ROUTES.INSERT_PHONE_CODE} component={InsertPhoneCode} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  backdrop: StyleSheet.absoluteFill,
  half: { flex: 1 },
  upper: { backgroundColor: colors.newBrand },
  // Seen only between two screens.
  content: { backgroundColor: colors.newBrand },
});
