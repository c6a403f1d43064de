/*
 * Draws a list of options with a cancel row in a `LegacyPopup` at the lower edge. The ref and the
 * buttons in the sheet all close it through the inner `sheet` ref, so visibility is kept in
 * `LegacyPopup` alone. The number of options decides the height, whether the list scrolls and
 * whether tips appear.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { ScrollView } from '../list/ScrollView';
import { Text } from '../text/Text';
import { LegacyPopup, type LegacyPopupProps, type LegacyPopupRef } from './LegacyPopup';

export interface ActionSheetOption {
  /**
   * An empty label counts as missing too, and `role_name` is drawn instead.
   */
  label?: string;
  /** The text if there is no `label`. */
  role_name?: string;
  role_code?: string;
  /**
   * Second line of a row, drawn only in lists of up to six options.
   */
  tip?: string;
}

export interface PopUpActionSheetRef {
  show(): void;
  hide(): void;
}

/**
 * The omitted props are set here or not offered. Of those that remain, `onLeave` runs after the
 * back key or a press beside the sheet, but not after a choice, the cancel row or the close icon.
 */
export interface PopUpActionSheetProps<Option extends ActionSheetOption = ActionSheetOption>
  extends Omit<
    LegacyPopupProps,
    'ref' | 'title' | 'renderHead' | 'atBottom' | 'modalStyle' | 'children'
  > {
  ref?: Ref<PopUpActionSheetRef>;
  options: Option[];
  selectFn?: (option: Option) => void;
  popTitle?: ReactNode;
  /** Height of the area with the options. Six or more options have a fixed height instead. */
  height?: number;
  /** Style of the texts in the rows, not of `popTitle`. */
  titleStyle?: StyleProp<TextStyle>;
  /** The `role_code` of the current option, which is highlighted. */
  currentRole?: string;
}

/** A sheet of options, such as the roles that the user can switch to. */
export function PopUpActionSheet<Option extends ActionSheetOption>({
  ref,
  options,
  selectFn,
  popTitle,
  height,
  titleStyle,
  currentRole,
  ...popup
}: PopUpActionSheetProps<Option>) {
  const sheet = useRef<LegacyPopupRef>(null);
  const hide = () => sheet.current?.hide();
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show(), hide }));

  // Must use the same limit as `contentHeightFor`, which gives lists of this length a fixed height
  // to scroll in.
  const scrolls = options.length >= 7;
  const contentHeight = contentHeightFor(options.length, height);
  const rows = options.map((option, index) => {
    // Without the check for an empty `currentRole`, options lacking a `role_code` would all match
    // `undefined` and be highlighted.
    const isCurrent = !!currentRole && option.role_code === currentRole;
    return (
      <Touchable
        key={index}
        accessibilityState={{ selected: isCurrent }}
        style={[local.row, index < options.length - 1 && local.lineBelow]}
        onPress={() => {
          // Hiding is requested first, without an animation. `selectFn` isn't passed as the
          // callback, so it runs in the same press and doesn't wait until the sheet has gone.
          sheet.current?.hideWithoutAnimation();
          selectFn?.(option);
        }}
      >
        <Text style={[local.text, isCurrent && local.current, titleStyle]}>
          {option.label || option.role_name}
        </Text>
        {!scrolls && !!option.tip && (
          <Text numberOfLines={1} style={local.tip}>
            {option.tip}
          </Text>
        )}
      </Touchable>
    );
  });
  // The order of props matters. A caller's `animatedViewStyle` or `popupStyle` replaces the
  // default above the spread instead of merging with it: a `popupStyle` without padding brings
  // back the padding of `LegacyPopup`. `atBottom` and `renderHead` come after the spread and can't
  // be overridden.
  return (
    <LegacyPopup
      ref={sheet}
      animatedViewStyle={local.area}
      popupStyle={local.box}
      {...popup}
      atBottom
      renderHead={() => (
        <View style={local.head}>
          {popTitle}
          <Touchable accessibilityLabel="关闭" hitSlop={12} style={local.close} onPress={hide}>
            <Glyph name="close-circle" size={20} color={Theme.GRAY_5} />
          </Touchable>
        </View>
      )}
    >
      <View
        style={[
          local.content,
          !!contentHeight && { height: contentHeight },
          styles.safeAreaInsetBottom,
        ]}
      >
        {scrolls ? (
          <ScrollView
            style={local.rows}
            contentContainerStyle={local.rows}
            showsVerticalScrollIndicator={false}
          >
            {rows}
          </ScrollView>
        ) : (
          <View style={local.rows}>{rows}</View>
        )}
        <Touchable style={[local.row, local.cancelRow]} onPress={hide}>
          <Text style={[local.text, titleStyle, local.cancel]}>取消</Text>
        </Touchable>
      </View>
    </LegacyPopup>
  );
}

/** Height of the cancel row, with the space that some phones need below it. */
const CANCEL_HEIGHT = 100;

/** Height of the options and the cancel row together. */
function contentHeightFor(optionCount: number, optionsHeight?: number) {
  if (optionCount >= 7) return 550;
  if (optionCount === 6) return 500;
  // Three options with a height of 225 give 325. Without a height the result is undefined, the
  // caller sets no height, and the content determines it.
  return optionsHeight && optionsHeight + CANCEL_HEIGHT;
}

/**
 * Rows grow to share the height left by the cancel row, which keeps its 76. At a content height of
 * 325 that leaves 249 for the options, less any bottom inset. In an option row `titleStyle` comes
 * after `current`, so a colour in it hides the highlight; in the cancel row `cancel` comes last
 * and keeps its colour.
 */
const local = StyleSheet.create({
  area: { height: 600 },
  box: { padding: 0 },
  head: { marginTop: 6, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 16 },
  content: { paddingHorizontal: 12, backgroundColor: Theme.WHITE },
  rows: { flexGrow: 1 },
  row: { flexGrow: 1, minHeight: 44, paddingVertical: 12, justifyContent: 'center' },
  lineBelow: { borderBottomWidth: 1, borderColor: Theme.GRAY_2 },
  cancelRow: { flexGrow: 0, height: 76, borderTopWidth: 1, borderColor: Theme.GRAY_2 },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  current: { color: Theme.CORVAN_PRIMARY_COLOR },
  tip: {
    marginTop: 6,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: 16,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  cancel: { color: Theme.CAPTION_TEXT_COLOR },
});
