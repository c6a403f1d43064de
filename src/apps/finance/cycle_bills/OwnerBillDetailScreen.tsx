/*
 * Shows one bill of a legal person and lets the user switch to another month or repayment day. The
 * choice is kept in state here and feeds the queries, so a new choice leads to other totals and
 * lines. The bills to pick from are borrowed from the list's slice instead of being requested
 * again. The refresh button starts a bank sync, and that action itself reloads the lines and
 * totals.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { BillDetailView } from './BillDetailView';
import {
  getOwnerRepaymentTexts,
  ownerBillDetail,
  ownerBills,
  ownerOverview,
  syncBank,
} from './bills';
import type { BillChoice } from './records';

interface OwnerBillDetailScreenProps {
  /** Id of the legal person's credit account. */
  id: Id;
  /**
   * Used only as the title in the bar.
   */
  person_name?: string;
  /** The bill that is shown first. */
  choice: BillChoice;
}

/** One bill of a legal person. */
export function OwnerBillDetailScreen({ id, person_name, choice }: OwnerBillDetailScreenProps) {
  const { staff } = useLaunch();
  // `choice` is only the starting value. A later change of the prop doesn't move the screen to
  // another bill.
  const [current, setCurrent] = useState(choice);
  const accountQuery = { org_code: staff.org.code, id };
  // The bill goes in as `parent_id` because `id` is already the account: account 5 and bill 9 lead
  // to a path ending in `5/person_bills/9`.
  const billQuery = { ...accountQuery, parent_id: current.billId };
  const overview = useLoaded(ownerOverview, billQuery);
  // `plan_id` narrows the lines only. The totals are still requested for the whole bill, and the
  // card picks the plan out of them.
  const lines = useLoaded(ownerBillDetail, { ...billQuery, plan_id: current.planId });
  // The screen with the list has loaded the bills, perhaps for another legal person.
  const { records, request } = useSlice(ownerBills);
  const loadedQuery = request?.query as typeof accountQuery | undefined;
  // Keeps out bills of another account: if those of account 5 are loaded and account 8 is shown,
  // the list is empty and the card offers just the month of the shown bill.
  const bills = isSameId(loadedQuery?.id, id) ? records : [];
  useSceneBar({ title: person_name });
  // `isSyncing` disables the button, so a second tap can't start another sync meanwhile.
  const [sync, isSyncing] = useSaving(syncBank, { stay: true });
  // The repayment texts are requested by account and line, without the bill. The number of lines
  // shows "-" until the list is loaded, so that it isn't mistaken for zero.
  return (
    <BillDetailView
      debtor="owner"
      overview={overview}
      lines={lines}
      bills={bills}
      current={current}
      onChoose={setCurrent}
      getRepaymentTexts={(line) => getOwnerRepaymentTexts({ ...accountQuery, line })}
    >
      <View style={local.head}>
        <Text style={local.title}>账单明细 {lines.loaded ? lines.total : '-'} 笔</Text>
        <Touchable accessibilityLabel="同步说明" hitSlop={10} onPress={explainSync}>
          <Glyph name="help-circle-outline" size={20} color={Theme.GRAY_6} />
        </Touchable>
        <Button
          type="primary"
          size="mini"
          text="刷新"
          disabled={isSyncing}
          style={local.sync}
          onPress={() => sync({ id })}
        />
      </View>
    </BillDetailView>
  );
}

const explainSync = () =>
  Notification.alert(
    '系统每晚10点自动同步银行数据。如果您的还款记录未显示在账单明细中，也可以点击刷新按钮来立即发起同步，同步一般会在10分钟内完成。还款到帐请以"还款专用账户"余额变动的实时短信为准。',
  );

export const ownerBillDetailScene = scene({
  key: 'ownerBillDetail',
  title: '账单',
  screen: OwnerBillDetailScreen,
});

const local = StyleSheet.create({
  head: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  title: { flex: 1, fontSize: 14, color: Theme.TEXT_COLOR },
  sync: { paddingHorizontal: Theme.PADDING_MD },
});
