import { StyleSheet, View } from 'react-native';
import { CardSearch } from '#apps/members/CardSearch.tsx';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import type { Search } from '../store/customer';

interface PhoneSearchProps {
  phone: string;
  search: Search;
  onChange: (phone: string) => void;
  onSearch: () => void;
  /** Tells why the phone can't be searched for. */
  inputError?: string | false;
}

export const PhoneSearch = ({
  phone,
  search,
  onChange,
  onSearch,
  inputError,
}: PhoneSearchProps) => (
  <View style={local.bar}>
    <CardSearch
      placeholder="请输入用户完整手机号"
      buttonText="搜索"
      value={phone}
      search={{ isRunning: search.loading }}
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
