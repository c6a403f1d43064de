import { useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Button } from '../buttons/Button';
import type { TextInput } from '../text/Text';
import { SearchBox } from './SearchBox';

export interface SimpleSearchBarProps {
  keywords?: string | null;
  /** Called on each change, and with null when the text is cleared or the search is cancelled. */
  search: (keywords: string | null) => void;
  /** Called by the keyboard's search key. */
  submit?: (keywords: string) => void;
  placeholder?: string;
  /** Type of the keyboard. */
  textContentType?: KeyboardTypeOptions;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** The small search field of management screens. Its cancel button ends the search. */
export function SimpleSearchBar({
  keywords,
  search,
  submit,
  placeholder,
  textContentType,
  wrapperStyle,
}: SimpleSearchBarProps) {
  const [cancelVisible, setCancelVisible] = useState(false);
  const input = useRef<TextInput>(null);
  const value = keywords ?? '';
  return (
    <View style={[local.bar, wrapperStyle]}>
      <SearchBox
        ref={input}
        value={value}
        placeholder={placeholder}
        keyboardType={textContentType}
        onChange={search}
        onClear={() => search(null)}
        onFocus={() => setCancelVisible(true)}
        onSubmit={() => submit?.(value)}
        style={searchField.box}
        inputStyle={searchField.text}
      />
      {cancelVisible && (
        <CancelSearch
          onPress={() => {
            setCancelVisible(false);
            input.current?.blur();
            search(null);
          }}
        />
      )}
    </View>
  );
}

export function CancelSearch({ onPress }: { onPress(): void }) {
  return (
    <Button link text="取消" onPress={onPress} style={local.cancel} textStyle={local.cancelText} />
  );
}

/** Styles of the small search field. */
export const searchField = StyleSheet.create({
  box: { height: 30, borderRadius: 15, backgroundColor: '#F6F6F6' },
  text: { fontSize: 13 },
});

const local = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 10,
    backgroundColor: Theme.WHITE,
  },
  cancel: { height: 30, marginLeft: 10, paddingHorizontal: 0 },
  cancelText: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
});
