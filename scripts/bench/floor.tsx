import '@expo/metro-runtime';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

/**
 * The least that the same frameworks can do: ask for the first page of results and write it down as plain lines.
 * What the app needs beyond this is its own doing.
 */
type Question = { url: string; headers: Record<string, string>; body: string };

const { url, ...question } = JSON.parse(localStorage.getItem('question') ?? '{}') as Question;
const [Stack, Tabs] = [createNativeStackNavigator(), createBottomTabNavigator()];
const store = createStore((state: object = {}) => state, applyMiddleware(createSagaMiddleware()));

function Rows() {
  const [turn, setTurn] = useState(0);
  const [rows, setRows] = useState<{ id: number }[]>([]);
  useEffect(() => {
    if (turn) setRows([]);
    fetch(url, { method: 'POST', ...question })
      .then(answer => answer.json())
      .then(answer => setRows(answer.data.properties));
  }, [turn]);
  return (
    <Animated.View style={{ flex: 1 }}>
      <Text role="button" onPress={() => setTurn(turn + 1)}>
        again
      </Text>
      <ScrollView>
        {rows.map(row => (
          <View key={row.id} role="listitem">
            <Text>{JSON.stringify(row).slice(0, 200)}</Text>
          </View>
        ))}
      </ScrollView>
    </Animated.View>
  );
}

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="rows" component={Rows} />
  </Tabs.Navigator>
);

registerRootComponent(() => (
  <Provider store={store}>
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="home" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  </Provider>
));
