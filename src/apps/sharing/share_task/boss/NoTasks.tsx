/*
 * Draws what the boss sees in place of tasks. `NoRows` is the common frame, an icon in a circle
 * above its children; `NoTasks` fills it with the sentence for a tab and, where a new task would
 * show up, a button to the form. `Introduction` and `NewTaskHint` belong together: a picture as
 * wide as the window, and a bar over the bottom edge of the surrounding view.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import type { TaskState } from '#features/share_tasks/records.ts';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { pictureAddress } from '#shell/services/content.ts';
import { shareTaskFormScene } from '../form/ShareTaskFormScreen';

/**
 * Drafts are left out because their screen fills `NoRows` with a text of its own. The `Record`
 * type requires an entry for each other state, so a state added to `TaskState` does not compile
 * until it has an icon and a word here.
 */
const tabs: Record<Exclude<TaskState, 'draft'>, [icon: GlyphName, state: string]> = {
  will_begin: ['calendar-clock', '即将开始'],
  going: ['share-variant', '进行中'],
  history: ['history', '已结束'],
  cancel: ['text-box-remove-outline', '已取消'],
};

/** Shown in a tab without tasks. */
export function NoTasks({ tab }: { tab: keyof typeof tabs }) {
  const router = useRouter();
  const [icon, state] = tabs[tab];
  // Decides both the end of the sentence and the button, so the two stay in step. In `history` and
  // `cancel` the sentence stops after 的分享任务.
  const canCreate = tab === 'will_begin' || tab === 'going';
  return (
    <NoRows icon={icon}>
      <Text style={local.text}>
        当前无<Text style={local.state}>{state}</Text>
        的分享任务{canCreate && '，快去新建一个吧'}
      </Text>
      {canCreate && (
        <Button
          round
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="新建任务"
          style={local.button}
          onPress={() => router.open(shareTaskFormScene)}
        />
      )}
    </NoRows>
  );
}

/** An icon above the text of an empty list. */
export const NoRows = ({ icon, children }: { icon: GlyphName; children: React.ReactNode }) => (
  <View style={local.empty}>
    <View style={local.picture}>
      <Glyph name={icon} size={64} color={Theme.GRAY_5} />
    </View>
    {children}
  </View>
);

/** Introduces share tasks to a boss who has none running, with a picture of 745 by 2137. */
export function Introduction() {
  const { contentHost } = useLaunch();
  const { width } = useWindowDimensions();
  // The height follows from the window's width, so that the picture keeps its proportions: a width
  // of 375 gives 375 / 745 * 2137 = 1075.67, cut to 1075. With a picture of other proportions
  // "cover" would crop it, so these numbers must change along with the picture.
  return (
    <Image
      fit="cover"
      src={pictureAddress(Settings.shareTaskIntroPicture, contentHost)}
      style={{ width, height: Math.floor((width / 745) * 2137) }}
    />
  );
}

/** A moving arrow that points at the button 新建任务 below. */
export function NewTaskHint() {
  // The function makes the value once, on the first render. No setter is needed, as the animation
  // changes the value without rendering.
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver cannot animate layout properties such as `top`, which is why the arrow
    // moves by `translateY`.
    const move = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: 500, useNativeDriver: true });
    // One round takes a second, half of it down by 6 and half back to 0. Ending where it began, it
    // repeats without a jump.
    const animation = Animated.loop(Animated.sequence([move(6), move(0)]));
    animation.start();
    // The loop has no end of its own and must be stopped when the hint goes away.
    return () => animation.stop();
  }, [offset]);
  return (
    <View style={local.hint}>
      <Text style={local.hintText}>当前无进行中的分享任务，快去新建一个吧！</Text>
      <Animated.View style={{ transform: [{ translateY: offset }] }}>
        <Glyph name="arrow-down" size={22} color={Theme.WHITE} />
      </Animated.View>
    </View>
  );
}

const local = StyleSheet.create({
  empty: { ...styles.layoutCenterCenter, flex: 1, padding: Theme.PADDING_LG },
  picture: {
    ...styles.layoutCenterCenter,
    width: 128,
    height: 128,
    marginBottom: Theme.PADDING_LG,
    borderRadius: 64,
    backgroundColor: Theme.GRAY_2,
  },
  text: { fontSize: 14, lineHeight: 22, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  state: { color: Theme.CORVAN_DEPUTY_COLOR },
  button: { height: 42, marginTop: Theme.PADDING_LG, paddingHorizontal: 40 },
  hint: {
    ...styles.layoutRowCenterCenter,
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    minHeight: 48,
    paddingLeft: Theme.PADDING_LG,
    // Puts the arrow above the last of the four buttons.
    paddingRight: '9%',
    backgroundColor: 'rgba(16, 24, 40, 0.75)',
  },
  hintText: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.WHITE },
});
