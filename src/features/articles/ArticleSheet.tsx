/*
 * Gives a popup a fixed height, a header row and a scrolling body, so that callers supply just the
 * contents. The caller's ref goes straight to the popup, and showing and hiding happen through it.
 * The body's bottom padding keeps the last row clear of the safe area.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface ArticleSheetProps {
  ref?: Ref<PopupRef>;
  /**
   * Height of the sheet itself. Longer content scrolls inside it.
   */
  height: number;
  /** Drawn beside the close button. */
  head: ReactNode;
  children: ReactNode;
}

/** A sheet with a list, over an article. */
export const ArticleSheet = ({ ref, height, head, children }: ArticleSheetProps) => (
  <Popup
    ref={ref}
    round
    closeIcon
    style={{ height }}
    renderHeader={<View style={local.head}>{head}</View>}
  >
    <ScrollView contentContainerStyle={styles.safeAreaInsetBottom}>{children}</ScrollView>
  </Popup>
);

const local = StyleSheet.create({
  head: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: Theme.POPUP_TITLE_HEIGHT,
    paddingLeft: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
});
