import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore } from 'redux';

// An app of the same packages that does nothing: the real one can't start faster than this.
const Tab = createBottomTabNavigator();
const Stack = createNativeStackNavigator();
const store = legacy_createStore(() => ({ greeting: 'Pronto' }));
const client = new QueryClient();

function Home() {
  const greeting = useSelector((state: { greeting: string }) => state.greeting);
  const { data } = useQuery({ queryKey: ['greeting'], queryFn: async () => greeting });
  return <Text>{data}</Text>;
}

const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Home} />
  </Tab.Navigator>
);

const EmptyApp = () => (
  <QueryClientProvider client={client}>
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Tabs" component={Tabs} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  </QueryClientProvider>
);

registerRootComponent(EmptyApp);
