/*
 * Shows the customers whose cards the back-end recommends to merge, one card on the screen for
 * each customer. The rows come from the `needMergeMembers` store. The button in a row opens the
 * merge wizard and hands over the type `combine` and the customer's cards, the same two values
 * that the wizard's `INIT_WIZARD` action takes.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Card } from '#components/layout/Card.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { type NeedMergeUser, needMergeMembers } from '../store/member_changes';
import { mergeMembersScene } from '../wizard/ChangeWizard';

/** Lists customers with several cards, which can be merged. */
export function NeedMergeMemberList() {
  // An empty search finds all of them.
  const store = useLoaded(needMergeMembers, { q: '' });
  return (
    <SimplePagedList
      store={store}
      itemView={NeedMergeRow}
      onEndReachedThreshold={2}
      empty="暂无推荐合并"
    />
  );
}

function NeedMergeRow({ item }: { item: NeedMergeUser }) {
  const router = useRouter();
  // The row lists these cards and passes the same array to the wizard. Their order matters there:
  // until the user chooses, a merge keeps the number of the first card that has a number, and the
  // phone of the first card that has a phone.
  const cards = item.refer_members;
  return (
    <Card
      color={Theme.DEPUTY_COLOR}
      bodyStyle={local.body}
      CardTitleComponent={
        <View style={local.title}>
          <Text style={local.phone}>手机号</Text>
          <Text style={local.phone}>{item.phone || '无'}</Text>
        </View>
      }
    >
      {cards.map(({ display_no, name }, index) => (
        <Text key={index} style={local.card}>
          会员号: {display_no || '无'}
          {'  '}会员名: {name || '无'}
        </Text>
      ))}
      <Button
        block
        round
        size="small"
        color={Theme.DEPUTY_COLOR}
        text="合并会员卡"
        onPress={() => router.open(mergeMembersScene, { params: { changeType: 'combine', cards } })}
      />
    </Card>
  );
}

const local = StyleSheet.create({
  body: { gap: Theme.V_SPACING_SM, padding: Theme.PADDING_MD },
  title: { ...styles.layoutRowSpaceBetweenCenter, flex: 1, paddingHorizontal: 10 },
  phone: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PARAGRAPH_TEXT_COLOR },
  card: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
