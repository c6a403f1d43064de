/*
 * Draws a sheet as large as the window, with a search box and cancel button on top, the caller's
 * content in the middle and an optional confirm button below, as well as the rows that such
 * content can list. Neither component keeps state: visibility, keyword and check marks come in as
 * props, and typing and presses go out through callbacks. The caller therefore has to store each
 * change and pass it back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { StatusBarColor } from '../layout/StatusBarColor';
import { Overlay } from '../overlay/Overlay';
import { Text } from '../text/Text';
import { SearchBox } from './SearchBox';
import { CancelSearch, searchField } from './SimpleSearchBar';

interface SearchSheetProps {
  visible: boolean;
  keyword: string;
  /**
   * The search box shows `keyword` as its value, so the new text has to come back through that
   * prop.
   */
  onChangeKeyword: (keyword: string) => void;
  /**
   * Pressing cancel only calls this. The caller closes the sheet by setting `visible` to false.
   */
  onCancel: () => void;
  /** Called once the sheet is gone. */
  onClosed?: () => void;
  /** Called by the confirm button. Without `onConfirm` there is no button. */
  onConfirm?: false | (() => void);
  /** Disables the confirm button. */
  disabled?: boolean;
  children: ReactNode;
}

/** The full-screen sheet that pickers with a search field share. */
export function SearchSheet({
  visible,
  keyword,
  onChangeKeyword,
  onCancel,
  onClosed,
  onConfirm,
  disabled,
  children,
}: SearchSheetProps) {
  // The hook renders the sheet again when the window changes its size, for example when the phone
  // is turned.
  const window = useWindowDimensions();
  return (
    <Overlay visible={visible} onClosed={onClosed}>
      <StatusBarColor color={Theme.WHITE} />
      <View
        style={[
          local.sheet,
          { width: window.width, height: window.height },
          styles.safeAreaInsetTop,
          styles.safeAreaInsetBottom,
        ]}
      >
        <View style={local.bar}>
          <SearchBox
            value={keyword}
            onChange={onChangeKeyword}
            style={searchField.box}
            inputStyle={searchField.text}
          />
          <CancelSearch onPress={onCancel} />
        </View>
        <View style={local.content}>{children}</View>
        {!!onConfirm && (
          <Button
            round
            color={Theme.CORVAN_DEPUTY_COLOR}
            text="确定"
            disabled={disabled}
            onPress={onConfirm}
            style={local.confirm}
          />
        )}
      </View>
    </Overlay>
  );
}

export interface EntryRowProps {
  text: string;
  /**
   * Second line of the row. `!!code` also leaves it out for an empty string, which React Native
   * can't draw outside a text.
   */
  code?: string;
  /** Colours the text. */
  highlighted: boolean;
  /** Draws a check mark. */
  checked: boolean;
  /** Whether several entries can be checked. */
  multiple?: boolean;
  /**
   * Blocks presses and greys the text, even if it is highlighted, because the disabled style comes
   * later in the list.
   */
  disabled?: boolean;
  /**
   * The row doesn't check itself. It shows the new state once `checked` changes.
   */
  onPress: () => void;
}

/** An entry that can be chosen in a `SearchSheet`. */
export function EntryRow({
  text,
  code,
  highlighted,
  checked,
  multiple,
  disabled = false,
  onPress,
}: EntryRowProps) {
  return (
    <Touchable
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      accessibilityState={{ checked, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={local.row}
      pressedStyle={local.pressed}
    >
      <View style={local.texts}>
        <Text style={[local.name, highlighted && local.highlighted, disabled && local.disabled]}>
          {text}
        </Text>
        {!!code && <Text style={local.code}>{code}</Text>}
      </View>
      {checked && <Glyph name="check" size={20} color={Theme.CORVAN_DEPUTY_COLOR} />}
    </Touchable>
  );
}

/**
 * The components above can use these styles because they read them only when they are drawn, after
 * the module has loaded. `flex: 1` gives the content the height that the bar and button leave, and
 * pushes a row's check mark to the right edge.
 */
const local = StyleSheet.create({
  sheet: { flexShrink: 1, backgroundColor: Theme.WHITE },
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: 7, paddingHorizontal: 16 },
  content: { flex: 1 },
  confirm: { marginHorizontal: 16, marginVertical: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  pressed: { backgroundColor: Theme.GRAY_1 },
  texts: { flex: 1, marginRight: 8 },
  name: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: Theme.LINE_HEIGHT_MD, color: '#24282E' },
  highlighted: { color: Theme.CORVAN_DEPUTY_COLOR },
  disabled: { color: '#BDC5D0' },
  code: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
