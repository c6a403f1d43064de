import { StyleSheet, View } from 'react-native';
import { CardSearch } from '#apps/members/CardSearch.tsx';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import type { Search } from '../store/customer';

interface PhoneSearchProps {
  phone: string;
  /** The search for this phone. */
  search: Search;
  onChange: (phone: string) => void;
  onSearch: () => void;
  /** The reason why the phone can't be searched for. */
  fault?: string | false;
}

export const PhoneSearch = ({ phone, search, onChange, onSearch, fault }: PhoneSearchProps) => (
  <View style={local.bar}>
    <CardSearch
      placeholder="请输入用户完整手机号"
      button="搜索"
      value={phone}
      search={{ isRunning: search.loading }}
      onChange={onChange}
      onSearch={onSearch}
      fault={fault || (phone && !isMobileNumber(phone) ? '请输入正确的手机号码' : undefined)}
    />
  </View>
);

const local = StyleSheet.create({
  bar: { paddingVertical: Theme.PADDING_SM, backgroundColor: Theme.WHITE },
});
