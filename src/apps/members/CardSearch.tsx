/*
 * Shows a search field with a button and, below them, one error. The parent owns the text and the
 * state of the search: typed text goes up through `onChange` after formatting and comes back as
 * `value`. The button and the keyboard's submit key share `submit`, so both follow the same
 * conditions.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { Text, type TextInput } from '#components/text/Text.tsx';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface CardSearchProps {
  /**
   * Also completes the button's accessible name: the label 原手机号 with the default button text gives
   * 查询原手机号.
   */
  label?: string;
  placeholder: string;
  value: string;
  search: { isRunning: boolean; error?: string };
  onChange: (text: string) => void;
  onSearch: (text: string) => void;
  /** Tells why the typed text can't be searched for, and disables the button. */
  inputError?: string;
  /**
   * Only chooses the keyboard; the text itself is judged by the parent through `inputError`.
   */
  isPhone?: boolean;
  buttonText?: string;
}

/** Searches for a member's card by phone or member number. */
export function CardSearch({
  label,
  placeholder,
  value,
  search,
  onChange,
  onSearch,
  inputError,
  isPhone = true,
  buttonText = '查询',
}: CardSearchProps) {
  const input = useRef<TextInput>(null);
  // A fault in the typed text hides the error of the search; an empty `inputError` lets that error
  // through.
  const error = inputError || search.error;
  const canSearch = !!value && !inputError && !search.isRunning;
  const submit = () => {
    // The button is disabled in this case, but the submit key isn't, so without this line it could
    // start a second search while one is running.
    if (!canSearch) return;
    input.current?.blur();
    onSearch(value);
  };
  return (
    <View style={local.part}>
      {!!label && <Text style={local.label}>{label}</Text>}
      <View style={local.row}>
        <SearchBox
          ref={input}
          value={value}
          placeholder={placeholder}
          keyboardType={isPhone ? 'phone-pad' : 'default'}
          onChange={(text) => onChange(Regex.formatCode(text))}
          onClear={() => onChange('')}
          onSubmit={submit}
        />
        <Button
          size="small"
          color={Theme.DEPUTY_COLOR}
          text={buttonText}
          accessibilityLabel={label && `${buttonText}${label}`}
          loading={search.isRunning}
          disabled={!canSearch}
          onPress={submit}
        />
      </View>
      {!!error && (
        <Text accessibilityLiveRegion="polite" style={local.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  part: { gap: Theme.V_SPACING_SM, paddingHorizontal: Theme.PADDING_SM },
  label: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  row: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_MD },
  error: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.DANGER_COLOR,
  },
});
