/*
 * Edits the amounts of an order's goods and sends them, with a reason, to the `changeAmount` store
 * action. The fields keep their own state, which is copied from the order at the first render. The
 * lines to send, the total and the changed lines are derived from that state at each render, so
 * they can't get out of step with the fields. Pressing the button runs `submit`, which saves only
 * if `findMistake` finds nothing to complain about.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { AmountField } from '#components/form/AmountField.tsx';
import { Field } from '#components/form/Field.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { consigneeText, type EosOrder } from '../order_records';
import { countText } from '../order_rules';
import { sum } from '../pricing';
import { changeAmount } from '../store/order_amounts';

/** Lets a distributor change the amounts of an order. */
function ChangeAmountScreen({ order }: { order: EosOrder }) {
  // A missing deferred amount becomes 0, so a field that is left alone doesn't count as a change.
  const { id, items, defer_amount: oldDeferAmount = 0 } = order;
  // Entries are matched to `items` by position, so both must keep the same order and length.
  // `null` stands for an empty field.
  const [amounts, setAmounts] = useState<(number | null)[]>(
    items.map(({ deal_amount }) => deal_amount ?? null),
  );
  const [deferAmount, setDeferAmount] = useState<number | null>(oldDeferAmount);
  const [reason, setReason] = useState('');
  const [save, isSaving] = useSaving(changeAmount);
  // Until it is filled in, an amount counts as 0.
  const lines = items.map(({ id }, index) => ({ id, deal_amount: amounts[index] ?? 0 }));
  // An emptied field counts as 0. If the order had a deferred amount, clearing the field is
  // therefore a change.
  const newDeferAmount = deferAmount ?? 0;
  const total = sum(lines, ({ deal_amount }) => deal_amount);
  // `lines` has the order of `items`, so the index fits both. With old amounts 5000 and 3000 and
  // new ones 5000 and 2500, only the second line is kept, and `total` is 7500.
  const changedLines = lines.filter(
    ({ deal_amount }, index) => deal_amount !== items[index]!.deal_amount,
  );

  // Returns the first mistake as a message for the user. Empty fields must be checked first,
  // because `lines` already counts them as 0 and they would look like a change to 0. An entered 0
  // is accepted. With a total of 7500, a deferred amount of 7500 passes and 7501 doesn't.
  function findMistake(): string | undefined {
    if (amounts.includes(null)) return '请填写每种商品的金额';
    const isUnchanged = !changedLines.length && newDeferAmount === oldDeferAmount;
    if (isUnchanged) return '您没有对商品进行改价';
    if (newDeferAmount > total) return '贴息展期金额不能大于订单总金额';
    if (!reason.trim()) return '请填写改价原因';
    return undefined;
  }

  function submit() {
    const mistake = findMistake();
    if (mistake) return void Notification.alert(mistake);
    void save({
      id,
      defer_amount: newDeferAmount,
      // The back-end refuses a change without lines, even if only the deferred amount has changed.
      items: changedLines.length ? changedLines : lines,
      change_reason: reason.trim(),
    });
  }

  // Each amount field replaces its own entry in a copy of `amounts`, as React sees a state change
  // only when it gets a new array.
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups}>
        <CellGroup inset>
          <Cell
            title={order.retailer_name}
            label={order.consignee && consigneeText(order.consignee)}
          />
        </CellGroup>
        {items.map((item, index) => (
          <CellGroup inset key={item.id ?? index}>
            <Field readonly label="商品" value={`${item.product_name} x ${countText(item)}`} />
            <AmountField
              label="金额(元)"
              inputAlign="right"
              value={amounts[index]}
              onChange={(fen) => setAmounts(amounts.map((one, at) => (at === index ? fen : one)))}
            />
          </CellGroup>
        ))}
        <CellGroup inset>
          {order.is_defer_order && (
            <AmountField
              label="贴息展期金额"
              inputAlign="right"
              value={deferAmount}
              onChange={setDeferAmount}
            />
          )}
          <Field
            type="textarea"
            rows={2}
            label="改价原因"
            placeholder="请填写改价原因"
            maxLength={100}
            value={reason}
            onChange={setReason}
          />
        </CellGroup>
      </ScrollView>
      <View style={[local.foot, styles.safeAreaBottom(Theme.PADDING_MD)]}>
        <Text style={local.total}>调整后合计：{formatMoney(total)}</Text>
        <Button round type="primary" text="确认调整" loading={isSaving} onPress={submit} />
      </View>
    </View>
  );
}

export const changeAmountScene = scene({
  key: 'changeAmount',
  title: '调整订单',
  screen: ChangeAmountScreen,
});

/**
 * `flexShrink` lets a long total give way, so it doesn't push the button out of the row.
 */
const local = StyleSheet.create({
  foot: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  total: { flexShrink: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
