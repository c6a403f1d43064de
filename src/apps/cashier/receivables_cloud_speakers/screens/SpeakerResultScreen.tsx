/*
 * Reports a successful binding, either as a scene of its own or as a sheet above the current
 * screen. Both show the same success page and end at the scene 'home'. The scene goes there at
 * once, while the sheet closes first and navigates when the overlay reports that it has closed.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { TitledPage } from '#components/bars/TitledPage.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';

/** Tells the user that the speaker is bound. Every way back leads to the list of speakers. */
function SpeakerResultScreen() {
  const router = useRouter();
  const leave = () => router.backTo('home');
  useBackKey(leave);
  useSceneBar({ left: <BackButton color={lightBar.titleStyle.color} onPress={leave} /> });
  return (
    <View style={local.page}>
      <ResultPages.Success title="添加成功" onBack={leave} />
    </View>
  );
}

/**
 * `lightBar` is spread last, so its fields win over fields of the same name above.
 */
export const resultScene = scene({
  key: 'addSuccess',
  title: '操作结果',
  screen: SpeakerResultScreen,
  swipeBack: false,
  ...lightBar,
});

export interface SpeakerResultSheetRef {
  setVisible(visible: boolean): void;
}

/** The same message as a sheet. Its button closes the sheet, and then leads to the list of speakers. */
export function SpeakerResultSheet({ ref }: { ref?: Ref<SpeakerResultSheetRef> }) {
  const router = useRouter();
  const { width, height } = useWindowDimensions();
  const [visible, setVisible] = useState(false);
  // Tells a press of the sheet's button from a call of `setVisible(false)`, which doesn't
  // navigate. A ref is enough, as only `onClosed` reads it and nothing is drawn from it.
  const isLeaving = useRef(false);
  // The empty list is enough, because React keeps the same state setter for the life of the
  // component.
  useImperativeHandle(ref, () => ({ setVisible }), []);
  const leave = () => {
    isLeaving.current = true;
    setVisible(false);
  };
  // Navigating in `onClosed` and not in `leave` keeps this component mounted until the sheet has
  // closed.
  return (
    <Overlay visible={visible} onClosed={() => isLeaving.current && router.backTo('home')}>
      <View style={{ width, height }}>
        <TitledPage title="操作结果">
          <ResultPages.Success title="添加成功" onBack={leave} />
        </TitledPage>
      </View>
    </Overlay>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, paddingTop: 40, backgroundColor: Theme.WHITE },
});
