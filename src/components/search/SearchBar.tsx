/*
 * Wraps `SearchBox` with a cancel button that shows from the moment the field gets the focus. The
 * text itself belongs to the parent: changes go out through `onChange` and come back as `value`.
 * Focusing remembers that value, and cancelling hands it back through `onChange`. Submitting and
 * cancelling both end the editing first, then notify the parent.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import type { TextInput } from '../text/Text';
import { SearchBox, type SearchBoxProps } from './SearchBox';

export interface SearchBarRef {
  focus(): void;
  /** Removes the focus, and hides the cancel button. */
  blur(): void;
}

export interface SearchBarProps
  extends Pick<SearchBoxProps, 'placeholder' | 'keyboardType' | 'onFocus' | 'onBlur'> {
  ref?: Ref<SearchBarRef>;
  value?: string;
  /** Called on every change, also by clearing and cancelling. */
  onChange?: (text: string) => void;
  onSubmit?: (text: string) => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** Colour of the cancel button. */
  actionColor?: string;
}

/** A search field with a cancel button, which restores the text from before the editing. */
export function SearchBar({
  ref,
  value = '',
  onChange,
  onSubmit,
  onFocus,
  wrapperStyle,
  backgroundColor = Theme.WHITE,
  actionColor = Theme.SEARCH_ACTION_TEXT_COLOR,
  ...box
}: SearchBarProps) {
  // Kept apart from the focus: a blur that doesn't come from `blur` below leaves the button
  // visible, so it can still be pressed after the field has lost the focus.
  const [cancelVisible, setCancelVisible] = useState(false);
  const input = useRef<TextInput>(null);
  // Overwritten on each focus. With `奶粉` at the focus and `奶粉一段` typed, cancelling gives `奶粉`
  // again.
  const valueBeforeEditing = useRef('');

  const blur = () => {
    setCancelVisible(false);
    input.current?.blur();
  };
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), blur }));
  return (
    <View style={[local.bar, { backgroundColor }, cancelVisible && local.withCancel, wrapperStyle]}>
      <SearchBox
        {...box}
        ref={input}
        value={value}
        onChange={onChange}
        onClear={() => onChange?.('')}
        onFocus={() => {
          valueBeforeEditing.current = value;
          setCancelVisible(true);
          onFocus?.();
        }}
        onSubmit={() => {
          blur();
          onSubmit?.(value);
        }}
      />
      {cancelVisible && (
        <Button
          link
          size="small"
          text="取消"
          textStyle={[local.cancelText, { color: actionColor }]}
          onPress={() => {
            // `blur` comes before `onChange`, because `SearchDataView` takes a change without
            // focus as a cancellation and then hides its history.
            blur();
            onChange?.(valueBeforeEditing.current);
          }}
        />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    padding: Theme.SEARCH_PADDING,
  },
  withCancel: { paddingRight: 0 },
  cancelText: { fontSize: Theme.SEARCH_FONT_SIZE },
});
