/*
 * Registers each entry of `samples` with `AppRegistry` under its key, so that a mini app is
 * started by that name. Some entries draw with native libraries, some depend on a request, and
 * others fail while loading, while drawing or after the first drawing. The Redux store lives at
 * module level, so its count outlasts a mounted `Libraries`, while the other state ends with its
 * component. `installErrorHandler` runs before the registrations.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentType, useEffect, useState } from 'react';
import {
  ActivityIndicator,
  Alert,
  Animated,
  AppRegistry,
  FlatList,
  Pressable,
  Text,
  TextInput,
  View,
} from 'react-native';
import {
  GestureHandlerRootView,
  Pressable as GesturePressable,
} from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import { Provider, useDispatch, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { Key, Keypad } from '#components/buttons/Key.tsx';
import { installErrorHandler } from '#frame/fatal_errors.tsx';
import { lazyRoot } from '#frame/lazy_root.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { useBlockScene, useRouter } from '#shell/router/hooks.tsx';
import { Http } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import * as misplaced from './misplaced.tsx';

// Small mini apps to test the simulated phone.

const store = createStore((count: number | undefined = 0, { type }) =>
  type === 'add' ? count + 1 : count,
);
/**
 * Created once outside the components. A new stack on each drawing would have new component types,
 * and React would mount the scenes again.
 */
const Stack = createStackNavigator();

/**
 * The first text gathers the results of the libraries. It starts as "stored , faded in false,
 * count 0", and ends as "stored kept, faded in true, count 0" if nobody presses "add".
 */
function First() {
  const count = useSelector((state: number) => state);
  const dispatch = useDispatch();
  const navigation = useNavigation<any>();
  const [name, setName] = useState('');
  const [stored, setStored] = useState('');
  const [hasFadedIn, setFadedIn] = useState(false);
  // The state keeps a single animated value across drawings, so the running animation and the
  // style refer to the same object.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Reading waits for the write, so the value exists and `value!` holds.
    AsyncStorage.setItem('name', 'kept')
      .then(() => AsyncStorage.getItem('name'))
      .then((value) => setStored(value!));
    const animation = { toValue: 1, duration: 50, useNativeDriver: true };
    // `finished` is false if the animation is stopped early, so only a complete run counts as
    // faded in.
    Animated.timing(opacity, animation).start(({ finished }) => setFadedIn(finished));
  }, []);
  return (
    <View>
      <Text>{`stored ${stored}, faded in ${hasFadedIn}, count ${count}, name ${name}`}</Text>
      <TextInput value={name} onChangeText={setName} />
      <Animated.View style={{ opacity }}>
        <Pressable onPress={() => dispatch({ type: 'add' })}>
          <Text>add</Text>
        </Pressable>
      </Animated.View>
      <Text
        onPress={() =>
          Alert.alert('Sure?', '', [{ text: 'go', onPress: () => navigation.navigate('Second') }])
        }
      >
        ask
      </Text>
      <GesturePressable>
        <Svg width={10} height={10}>
          <Circle cx={5} cy={5} r={5} />
        </Svg>
      </GesturePressable>
      <FlatList data={['row 1', 'row 2']} renderItem={({ item }) => <Text>{item}</Text>} />
    </View>
  );
}

/**
 * `First` reads the store and the navigation from context, so `Provider` and `NavigationContainer`
 * have to enclose the stack.
 */
const Libraries = () => (
  <GestureHandlerRootView>
    <SafeAreaProvider>
      <Provider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="First" component={First} />
            <Stack.Screen name="Second">{() => <Text>second screen</Text>}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
);

/**
 * Sends one request per mounted component and leaves 'loading' once, for 'loaded' or 'failed'. The
 * answer's body is dropped, as only the outcome matters.
 */
function useRolesState() {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  useEffect(() => {
    Http.getJson('/velora_mobile/roles_list.json').then(
      () => setState('loaded'),
      () => setState('failed'),
    );
  }, []);
  return state;
}

/**
 * Gives each of the three states its own look. Pressing the failure text leaves the state at
 * 'failed'.
 */
function OffersRetry() {
  const state = useRolesState();
  if (state === 'loading') return <ActivityIndicator />;
  return state === 'loaded' ? <Text>roles</Text> : <Text onPress={() => {}}>加载失败，重试</Text>;
}

/**
 * 'loading' and 'failed' share a branch, so the loading text stays after a failed request.
 */
function IgnoresFailure() {
  return useRolesState() === 'loaded' ? <Text>roles</Text> : <Text>加载中...</Text>;
}

/** Creates a component that runs `work` once the component is drawn. */
const afterStart = (work: () => void) =>
  function AfterStart() {
    // React takes a function returned by an effect as its cleanup, so `work` should return
    // nothing.
    useEffect(work, []);
    return <Text>drawn</Text>;
  };

/** Three scenes. The last one can't be left while it sends a request. */
const Scenes = miniApp({
  scenes: [
    {
      key: 'home',
      screen: function Home() {
        const router = useRouter();
        return <Text onPress={() => router.open('list')}>open list</Text>;
      },
    },
    {
      key: 'list',
      screen: function List() {
        const router = useRouter();
        return <Text onPress={() => router.open('form')}>open form</Text>;
      },
    },
    {
      key: 'form',
      screen: function Form() {
        const [isSending, setSending] = useState(true);
        // Gets true for the first 800 milliseconds, then false once the timer has changed the
        // state.
        useBlockScene(isSending);
        // `void` keeps the timer's id from being returned as a cleanup.
        useEffect(() => void setTimeout(() => setSending(false), 800), []);
        return <Text>{isSending ? 'sending' : 'sent'}</Text>;
      },
    },
  ],
});

/**
 * Keys append through an updater function, so presses before the next drawing add up: 1, 2 and 8
 * give "typed 128".
 */
function NumberPad() {
  const [typed, setTyped] = useState('');
  return (
    <View>
      <Keypad>
        {['1', '2', '8'].map((key) => (
          <Key key={key} onPress={() => setTyped((last) => last + key)}>
            <Text>{key}</Text>
          </Key>
        ))}
      </Keypad>
      <Text>{`typed ${typed}`}</Text>
    </View>
  );
}

/**
 * Exports of `misplaced.tsx` are registered under their own names, so it may export only
 * components. A later entry with the same key would replace one.
 */
const samples: Record<string, ComponentType<any>> = {
  ...misplaced,
  Scenes,
  NumberPad,
  Libraries,
  OffersRetry,
  IgnoresFailure,
  // The condition yields 0 instead of false, and React draws that number directly inside the
  // `View`, outside any `Text`.
  BareText: () => <View>{[].length && <Text>rows</Text>}</View>,
  Empty: () => <View />,
  Broken: lazyRoot(() => import('./broken.tsx')),
  Throws: () => {
    throw new Error('thrown while drawing');
  },
  ThrowsLater: afterStart(() => {
    // The timer's callback runs outside React, so no error boundary can catch this error.
    setTimeout(() => {
      throw new Error('thrown by a timer');
    }, 0);
  }),
  Rejects: afterStart(() => {
    // Nothing handles this promise, so it surfaces as an unhandled rejection.
    Promise.reject(new Error('rejected'));
  }),
  Logs: afterStart(() => console.error('logged', { code: 7 })),
  TwoAlerts: afterStart(() => {
    // The second alert is requested without waiting for an answer to the first.
    for (const message of ['one', 'two']) void Notification.alert(message);
  }),
};

installErrorHandler();
for (const [key, Sample] of Object.entries(samples)) {
  AppRegistry.registerComponent(key, () => Sample);
}
