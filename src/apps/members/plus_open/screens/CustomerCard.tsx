/*
 * Shows a customer's name, sex and birthday in a card, with links onward to the member's detail
 * page and, if the caller passes `onEdit`, to a correction form. It keeps no state: all values
 * come from the `customer` record, and a missing one is replaced by a placeholder text.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Page } from '#shell/services/page.ts';
import { babySexLabel, type MemberByPhone } from '../store/records';

interface CustomerCardProps {
  customer: MemberByPhone;
  /** Opens the form that corrects the details. Without `onEdit` the card has no edit button. */
  onEdit?: () => void;
}

export function CustomerCard({ customer, onEdit }: CustomerCardProps) {
  const { name, sex, birthday, phone } = customer;
  // The phone is encoded because it goes into a query string: a leading "+", for example, becomes
  // "%2B", where a bare "+" could be read as a space.
  const detailUrl = `/webapps/h5/member_detail_v2/app.html?rn=false&memberPhone=${encodeURIComponent(phone)}`;
  return (
    <CellGroup inset>
      <View style={local.customer}>
        <View style={local.person}>
          <Text style={local.name}>{name ? `姓名：${name}` : '姓名未填'}</Text>
          {onEdit && (
            <Touchable accessibilityLabel="修订会员信息" hitSlop={12} onPress={onEdit}>
              <Glyph name="square-edit-outline" color={Theme.DEPUTY_COLOR} />
            </Touchable>
          )}
          <Button
            link
            size="small"
            text="会员详情"
            style={local.more}
            textStyle={local.link}
            onPress={() => Page.jump(detailUrl)}
          />
        </View>
        <Text style={local.detail}>宝宝性别：{babySexLabel(sex) ?? '暂无'}</Text>
        <Text style={local.detail}>宝宝生日/预产期：{birthday || '暂无'}</Text>
      </View>
    </CellGroup>
  );
}

/**
 * `name` has `flex: 1`, so it takes the width that is left and pushes the edit icon and the detail
 * button to the right edge.
 */
const local = StyleSheet.create({
  customer: { gap: 4, padding: 16 },
  person: { ...styles.layoutRowStartCenter, gap: 12 },
  name: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: Theme.TEXT_COLOR },
  detail: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  more: { paddingHorizontal: 0 },
  link: { color: Theme.DEPUTY_COLOR },
});
