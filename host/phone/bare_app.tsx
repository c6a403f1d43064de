import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { AppRegistry, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

// An app with one screen and the same libraries as the mini apps, to compare the time that both need to start.

const store = createStore(() => 0, applyMiddleware(createSagaMiddleware()));
const Stack = createStackNavigator();

const Home = () => (
  <>
    <Text>Home</Text>
    <Svg>
      <Circle r={5} />
    </Svg>
  </>
);

const BareApp = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="home" component={Home} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  </SafeAreaProvider>
);

AsyncStorage.setItem('opened', 'true').catch(() => {});
AppRegistry.registerComponent('BareApp', () => BareApp);
