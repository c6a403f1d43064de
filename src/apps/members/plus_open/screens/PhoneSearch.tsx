/*
 * Shows a search bar for a phone number, whose text and search belong to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { CardSearch } from '#apps/members/CardSearch.tsx';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';

interface PhoneSearchProps {
  phone: string;
  isSearching: boolean;
  onChange: (phone: string) => void;
  onSearch: () => void;
  /** The reason why a valid phone number isn't accepted. */
  inputError?: string | false;
}

/**
 * The caller's `inputError` comes first. Without one, "138" shows the format error, while an empty
 * field shows none. The callers check the number again in their own search functions.
 */
export const PhoneSearch = ({
  phone,
  isSearching,
  onChange,
  onSearch,
  inputError,
}: PhoneSearchProps) => (
  <View style={local.bar}>
    <CardSearch
      placeholder="请输入用户完整手机号"
      buttonText="搜索"
      value={phone}
      search={{ isRunning: isSearching }}
      onChange={onChange}
      onSearch={onSearch}
      inputError={
        inputError || (phone && !isMobileNumber(phone) ? '请输入正确的手机号码' : undefined)
      }
    />
  </View>
);

const local = StyleSheet.create({
  bar: { paddingVertical: Theme.PADDING_SM, backgroundColor: Theme.WHITE },
});
