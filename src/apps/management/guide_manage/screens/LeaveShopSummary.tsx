/*
 * Puts a guide's move and the fate of both groups of members into one block of text for the
 * confirmation popup. The presence of `shop` alone decides between the wording for a change of
 * shops and the one for leaving.
 */
import { StyleSheet } from 'react-native';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { ManagedGuide } from '../store/guides';
import { type Transfer, uniqueName } from '../store/transfer';

interface LeaveShopSummaryProps {
  guide: ManagedGuide;
  /** The shop to which the guide changes. Left out if the guide leaves the company. */
  shop?: Shop;
  /** The guides who can take over the members. */
  candidates: ManagedGuide[];
  newMemberTransfer: Transfer;
  oldMemberTransfer: Transfer;
}

/** Says what will happen to a guide and their members. The user then confirms it. */
export function LeaveShopSummary({
  guide,
  shop,
  candidates,
  newMemberTransfer,
  oldMemberTransfer,
}: LeaveShopSummaryProps) {
  // The moving guide is in this list too, so a candidate with the same name makes both names show
  // their staff numbers. With two guides called A, numbers 7 and 9, the text has "A（工号7）" and
  // "A（工号9）".
  const guides = [guide, ...candidates];
  const { new_members, old_members } = guide;
  return (
    <Text style={local.text}>
      {uniqueName(guides, guide)}
      {shop ? `换店至${shop.nickname}` : '离职'}
      {'\n'}
      <TransferText
        guides={guides}
        kind="新客"
        count={new_members.length}
        transfer={newMemberTransfer}
      />
      {'\n'}
      <TransferText
        guides={guides}
        kind="老客"
        count={old_members.length}
        transfer={oldMemberTransfer}
      />
    </Text>
  );
}

interface TransferTextProps {
  kind: '新客' | '老客';
  count: number;
  transfer: Transfer;
  guides: ManagedGuide[];
}

function TransferText({ kind, count, transfer, guides }: TransferTextProps) {
  const { policy, receiver } = transfer;
  // This test comes first because a group without members still carries a policy, "average" by
  // default, and would otherwise be said to be shared out.
  if (!count) return <Text>{`${kind}转移： 无${kind}需要转移`}</Text>;
  if (policy === 'average') return <Text>{kind}转移： 平均分配给门店下所有导购</Text>;
  if (policy === 'discard') return <Text>{kind}转移： 不转移</Text>;
  // Only "manual" is left here, so the whole group goes to `receiver`.
  return (
    <Text>
      {kind}转移：将 <Text style={local.highlight}>{count}</Text> 名{kind}转移给{' '}
      <Text style={local.highlight}>{receiver && uniqueName(guides, receiver)}</Text> 经营
    </Text>
  );
}

const local = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 24, color: Theme.TEXT_COLOR },
  highlight: { color: Theme.IMPORTANT_COLOR },
});
