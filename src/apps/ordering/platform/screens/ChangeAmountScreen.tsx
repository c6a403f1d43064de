import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { AmountField } from '#components/form/AmountField.tsx';
import { Field } from '#components/form/Field.tsx';
import { isLong, useUnsaved } from '#components/form/use_unsaved.ts';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { isTakenBack } from '#store/old_merged.ts';
import { useSaving } from '#store/use_saving.ts';
import { countText } from '../order_rules';
import { type EosOrder, receiverText } from '../records';
import { amountFault, amountsOf, changeAmount, totalOf } from '../store/order_amounts';

/** A distributor agrees with the shop on other amounts. */
function ChangeAmountScreen({ order }: { order: EosOrder }) {
  const [before] = useState(() => amountsOf(order));
  const [amounts, setAmounts] = useState<(number | null)[]>(
    before.items.map(({ deal_amount }) => deal_amount ?? null),
  );
  const [deferAmount, setDeferAmount] = useState(before.defer_amount ?? null);
  const [reason, setReason] = useState('');
  const [save, isSaving] = useSaving(changeAmount);
  const changed = {
    defer_amount: deferAmount ?? undefined,
    items: before.items.map(({ id }, index) => ({ id, deal_amount: Number(amounts[index]) })),
  };
  const isTyped = isLong(
    [reason, ...amounts],
    ['', ...before.items.map((item) => item.deal_amount)],
  );
  useUnsaved(isTyped || isTakenBack(before, changed));

  function submit() {
    const complaint =
      (amounts.includes(null) && '请填写每种商品的金额') ||
      (sameContent(before, changed) && !isTakenBack(before) && '您没有对商品进行改价') ||
      amountFault(changed) ||
      (!reason.trim() && '请填写改价原因');
    if (complaint) return void Notification.alert(complaint);
    void save({
      id: order.id,
      before,
      amounts: changed,
      change_reason: reason.trim(),
    });
  }

  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups}>
        {/* Forty shops may have ordered the same goods for the same amount. */}
        <CellGroup inset>
          <Cell
            title={order.retailer_name}
            label={order.consignee && receiverText(order.consignee)}
          />
        </CellGroup>
        {order.items.map((item, index) => (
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
        <Text style={local.total}>调整后合计：{formatMoney(totalOf(changed))}</Text>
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

const local = StyleSheet.create({
  foot: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  total: { flexShrink: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
});
