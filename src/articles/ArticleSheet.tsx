/*
 * Shows content in a popup that rises from the bottom, under a fixed row holding the caller's head
 * and a close button. A parent opens and closes it through the ref, and the close button hides the
 * same popup from inside. The children scroll below the head, with room kept for the phone's lower
 * inset.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Glyph } from '../components/Glyph';
import { LegacyPopup, type LegacyPopupRef } from '../components/LegacyPopup';
import { ScrollView } from '../components/ScrollView';
import { styles } from '../shell/common/styles';
import { Theme } from '../shell/common/theme';

export type ArticleSheetRef = Pick<LegacyPopupRef, 'show' | 'hide'>;

interface ArticleSheetProps {
  ref?: Ref<ArticleSheetRef>;
  height: number;
  /** Stands beside the button that closes the sheet. */
  head: ReactNode;
  children: ReactNode;
}

/** A list that rises over an article. */
export function ArticleSheet({ ref, height, head, children }: ArticleSheetProps) {
  const popup = useRef<LegacyPopupRef>(null);
  // The caller gets the popup's own handle, narrowed to `show` and `hide` by type alone. It is
  // taken once, at mount, when React has already attached the refs of child components; this is
  // what the `!` relies on.
  useImperativeHandle(ref, () => popup.current!, []);
  return (
    <LegacyPopup
      ref={popup}
      atBottom
      popupStyle={{ height, padding: 0 }}
      renderHead={() => (
        <View style={local.head}>
          {head}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            onPress={() => popup.current?.hide()}
            style={({ pressed }) => [local.close, pressed && styles.pressed]}
          >
            <Glyph name="close" size={20} color={Theme.POPUP_CLOSE_ICON_COLOR} />
          </Pressable>
        </View>
      )}
    >
      <ScrollView contentContainerStyle={styles.safeAreaInsetBottom}>{children}</ScrollView>
    </LegacyPopup>
  );
}

const local = StyleSheet.create({
  head: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: 52,
    paddingLeft: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  close: { ...styles.layoutCenterCenter, width: 52, height: 52 },
});
