import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useBackKey, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';

/** A speaker is bound. Every way out leads to the list. */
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

export const resultScene = scene({
  key: 'addSuccess',
  title: '操作结果',
  screen: SpeakerResultScreen,
  swipeBack: false,
  ...lightBar,
});

const local = StyleSheet.create({
  page: { flex: 1, paddingTop: 40, backgroundColor: Theme.WHITE },
});
