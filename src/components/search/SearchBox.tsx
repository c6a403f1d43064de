/*
 * Draws a controlled text input with a search icon and, under some conditions, a clear button.
 * Typed text passes through `Regex.formatKeywords` before it reaches `onChange`, so the parent
 * stores the formatted text and returns it as `value`. Apart from that text, the component only
 * tracks whether the input has the focus.
 */
import { type Ref, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Regex } from '#shell/common/regex.ts';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import { SvgIcon } from '../icon/SvgIcon';
import { TextInput } from '../text/Text';

export interface SearchBoxProps {
  ref?: Ref<TextInput>;
  value: string;
  placeholder?: string;
  keyboardType?: KeyboardTypeOptions;
  /**
   * Not called by the clear button. A parent that passes `onClear` has to empty `value` there
   * itself.
   */
  onChange?: (text: string) => void;
  /** Called by the clear button, which shows while a text is edited. Without `onClear` there is no such button. */
  onClear?: () => void;
  /**
   * Gets no text, so the parent submits the `value` it already holds.
   */
  onSubmit?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** The rounded input of the search bars. */
export function SearchBox({
  ref,
  value,
  placeholder,
  keyboardType = 'default',
  onChange,
  onClear,
  onSubmit,
  onFocus,
  onBlur,
  style,
  inputStyle,
}: SearchBoxProps) {
  // The clear button depends on this, and a press on it must work before the blur removes it.
  const [focused, setFocused] = useState(false);
  // `||` rather than a default value, because `SearchDataView` passes an empty placeholder when it
  // has none. The hint also names the field for screen readers.
  const hint = placeholder || '搜索';
  return (
    <View style={[local.box, style]}>
      <SvgIcon.Search size="12rpx" color={Theme.SEARCH_ICON_COLOR} />
      <TextInput
        ref={ref}
        value={value}
        placeholder={hint}
        placeholderTextColor="#707D90"
        autoCorrect={false}
        accessibilityLabel={hint}
        keyboardType={keyboardType}
        returnKeyType="search"
        underlineColorAndroid="transparent"
        onChangeText={(text) => onChange?.(Regex.formatKeywords(text))}
        onFocus={() => {
          setFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
        onSubmitEditing={onSubmit}
        style={[local.input, inputStyle]}
      />
      {!!onClear && focused && !!value && (
        <Button
          link
          accessibilityLabel="清除"
          icon={<SvgIcon.ClearCircleFill size="16rpx" color="#8A8A8A" />}
          onPress={onClear}
          style={local.clear}
        />
      )}
    </View>
  );
}

/**
 * React Native itself has no `rpx` unit, so these strings need `EStyleSheet` instead of the plain
 * `StyleSheet`.
 */
const local = EStyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: Theme.SEARCH_INPUT_HEIGHT,
    paddingHorizontal: '8rpx',
    borderRadius: '15rpx',
    backgroundColor: Theme.SEARCH_CONTENT_BACKGROUND_COLOR,
  },
  input: {
    flex: 1,
    height: '100%',
    marginLeft: '4rpx',
    paddingVertical: 0,
    fontSize: Theme.BASE_FONT_SIZE,
    color: '#24282E',
    overflow: 'hidden',
  },
  clear: { width: '20rpx', height: '20rpx', marginLeft: '4rpx' },
});
