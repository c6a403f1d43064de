/*
 * Draws a title between two slots of equal size, with a back button in the left one. A press on
 * the button calls `pop` on the navigator that the caller passes in.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

export interface TitleBarProps {
  titlename?: string;
  /** False hides the back button. */
  isback?: boolean;
  /**
   * Without a navigator the back button is still drawn, but a press does nothing. Set `isback` to
   * false to remove it.
   */
  navigator?: { pop(): void };
}

/** The older title bar. New screens use `NavBar`. */
export function TitleBar({ titlename, isback = true, navigator }: TitleBarProps) {
  // The right slot stays empty, and the left one keeps its 40 points when the button is hidden.
  // With equal sides, the title stays in the middle either way.
  return (
    <View style={local.bar}>
      <View style={local.slot}>
        {isback && (
          <Touchable accessibilityLabel="返回" hitSlop={5} onPress={() => navigator?.pop()}>
            <Glyph name="chevron-left" size={35} color={Theme.PRIMARY_TEXT_COLOR} />
          </Touchable>
        )}
      </View>
      <Text accessibilityRole="header" numberOfLines={1} style={local.title}>
        {titlename}
      </Text>
      <View style={local.slot} />
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: 50,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  slot: { ...styles.layoutCenterCenter, width: 40, height: 40 },
  title: { flexShrink: 1, fontSize: 17, color: Theme.PRIMARY_TEXT_COLOR },
});
