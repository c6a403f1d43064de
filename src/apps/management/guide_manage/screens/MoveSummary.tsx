/*
 * Renders a short text of three lines: what the guide does, then one line for each group of
 * members. The component only reads its props, so the text follows whatever choices the caller
 * passes in.
 */
import { StyleSheet } from 'react-native';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { ManagedGuide } from '../store/guides';
import { nameAmong, type Transfer } from '../store/transfer';

interface MoveSummaryProps {
  guide: ManagedGuide;
  /** The shop to which the guide moves. Without it the guide leaves. */
  shop?: Shop;
  candidates: ManagedGuide[];
  /**
   * Applies to the members in `new_members`.
   */
  ofNew: Transfer;
  /**
   * Applies to the members in `old_members`.
   */
  ofOld: Transfer;
}

/** Tells what happens to a guide and the guide's members, before the user confirms it. */
export function MoveSummary({ guide, shop, candidates, ofNew, ofOld }: MoveSummaryProps) {
  // Puts the moving guide in front of the candidates, so that names are compared among all the
  // guides the text can mention.
  const guides = [guide, ...candidates];
  const { new_members, old_members } = guide;
  return (
    <Text style={local.text}>
      {nameAmong(guides, guide)}
      {shop ? `换店至${shop.nickname}` : '离职'}
      {'\n'}
      <Plan guides={guides} kind="新客" count={new_members.length} transfer={ofNew} />
      {'\n'}
      <Plan guides={guides} kind="老客" count={old_members.length} transfer={ofOld} />
    </Text>
  );
}

interface PlanProps {
  kind: '新客' | '老客';
  count: number;
  transfer: Transfer;
  guides: ManagedGuide[];
}

/**
 * The order of the tests matters: a count of 0 wins over any policy, and the last return is
 * reached only with "manual", the one policy that uses `receiver`.
 */
function Plan({ kind, count, transfer: { policy, receiver }, guides }: PlanProps) {
  if (!count) return <Text>{`${kind}转移： 无${kind}需要转移`}</Text>;
  if (policy === 'average') return <Text>{kind}转移： 平均分配给门店下所有导购</Text>;
  if (policy === 'discard') return <Text>{kind}转移： 不转移</Text>;
  return (
    <Text>
      {kind}转移：将 <Text style={local.mark}>{count}</Text> 名{kind}转移给{' '}
      <Text style={local.mark}>{receiver && nameAmong(guides, receiver)}</Text> 经营
    </Text>
  );
}

const local = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 24, color: Theme.TEXT_COLOR },
  mark: { color: Theme.IMPORTANT_COLOR },
});
