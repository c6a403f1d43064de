/*
 * Lets staff set a new goods price, a new freight or both for one order, together with a reason,
 * and sends them after a confirmation. The typed amounts are kept in fen, while the order's own
 * amounts come in yuan and are converted for display. The change handlers cut an amount to the
 * unit from the loaded limits, and `submit` checks the reason and the range before it asks and
 * saves. The store then puts the new prices into the list of orders.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { AmountField } from '#components/form/AmountField.tsx';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { yuanToFen } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  adjustmentOf,
  cutToUnit,
  describeChange,
  formatPrice,
  type NewPrice,
  priceOf,
  priceRange,
} from '../pricing';
import { adjustmentLimits, adjustPrice, type MemberOrder } from '../store/orders';

/** The form for a new price and its reason. */
function AdjustmentPriceFormScreen({ order }: { order: MemberOrder }) {
  // The values derived from `limits.result` are computed outside `LoadedView`, so this also
  // happens while the limits are still on their way.
  const limits = useLoaded(adjustmentLimits, {});
  // Also tells whether the order was adjusted before, which relaxes the checks in `submit`.
  const earlierReason = order.adjustive_reason;
  // Null means that this amount is left as it is, which differs from a typed 0.
  const [price, setPrice] = useState<NewPrice>({ goods: null, freight: null });
  const { goods, freight } = price;
  const [reason, setReason] = useState(earlierReason);
  const { lowest, highest } = priceRange(order, limits.result);
  // An unknown amount stays undefined here instead of going through the conversion to fen.
  const formatYuanPrice = (yuan?: number) =>
    formatPrice(yuan === undefined ? undefined : yuanToFen(yuan), limits.result);
  const lowestText = lowest === null ? '' : formatPrice(lowest, limits.result, '');
  const highestText = formatPrice(highest, limits.result, '');
  const hasNoPrice = goods === null && freight === null;
  const [save, isSaving] = useSaving(adjustPrice);

  // The upper bound is exclusive. With `highest` at 10000 fen, 9999 is kept, while 10000 empties
  // the field and shows a message.
  const changeGoods = (fen: number | null) => {
    const isTooHigh = fen !== null && fen >= highest;
    setPrice({ ...price, goods: isTooHigh ? null : cutToUnit(fen, limits.result) });
    if (fen === null) Toast.info('请输入数字', 2);
    if (isTooHigh) Toast.info('调整金额必须小于商品价格', 2);
  };
  // Freight has no upper bound here, unlike the goods price.
  const changeFreight = (fen: number | null) => {
    setPrice({ ...price, freight: cutToUnit(fen, limits.result) });
    if (fen === null) Toast.info('请输入数字', 2);
  };
  const submit = async () => {
    // An emptied reason gets past this check if the order already has one from an earlier
    // adjustment.
    if (!reason && !earlierReason) return Toast.info('请先输入改价原因', 2);
    // The first adjustment of an order needs a new price.
    if (hasNoPrice && !earlierReason) return Toast.info('请先输入商品或运费的实付金额', 3);
    // An empty goods price counts as 0. So if `lowest` is above 0, every adjustment needs a goods price.
    const isTooLow = lowest !== null && Number(goods) < lowest;
    // The back-end would ignore a price of 0.
    if (goods === 0 || isTooLow) {
      // Empties the goods price but keeps a typed freight.
      setPrice({ ...price, goods: null });
      return Toast.info('调整金额不在可调整范围内，请重新设置', 2);
    }
    // Reached without a price only by an order that was adjusted before. A changed reason alone
    // may then be sent, but an empty or unchanged one leaves nothing to save.
    if (hasNoPrice && (!reason || reason === earlierReason)) {
      return void Notification.alert('没有做任何修改，不需要提交哦！！！');
    }
    const message = `确定要执行此操作吗?\n${describeChange(order, price)}`;
    // Declining leaves the form as it was, with nothing sent.
    if (!(await Notification.confirm({ message, okText: '确定' }))) return;
    await save({ orderNo: order.order_no, adjustment: adjustmentOf(order, price, reason) });
  };

  // Freight can be typed only if the order had some before any adjustment. With a freight of 0 the
  // row is read-only and `freight` stays null.
  return (
    <View style={styles.navBodyStyle}>
      <LoadedView store={limits}>
        <ScrollView
          refreshControl={pullToRefresh(limits)}
          contentContainerStyle={styles.groups}
          keyboardShouldPersistTaps="handled"
        >
          <CellGroup inset>
            <Field readonly label="商品应付:" value={formatYuanPrice(order.product_total)} />
            <AmountField
              label="商品实付:"
              placeholder="请输入"
              value={goods}
              onChange={changeGoods}
            />
            <Field
              readonly
              label=" "
              value={`注: 商品现价范围${lowestText}～${highestText}`}
              inputStyle={local.hint}
            />
            <Field
              readonly
              label="运费应付:"
              value={formatYuanPrice(order.pay_freight_without_coupon)}
            />
            {order.freight ? (
              <AmountField
                label="运费实付:"
                placeholder="请输入"
                value={freight}
                onChange={changeFreight}
              />
            ) : (
              <Field
                readonly
                label="运费实付:"
                value={formatYuanPrice(order.pay_freight_without_coupon)}
              />
            )}
            <Field
              type="textarea"
              rows={3}
              label="改价原因:"
              placeholder="请输入改价原因"
              value={reason}
              onChange={setReason}
            />
          </CellGroup>
          <View style={local.total}>
            <Text style={local.label}>需支付：</Text>
            <Text style={[styles.number, local.due]}>
              {formatPrice(priceOf(order, price), limits.result)}
            </Text>
          </View>
          <View style={local.button}>
            <Button block type="primary" text="确认改价" disabled={isSaving} onPress={submit} />
          </View>
        </ScrollView>
      </LoadedView>
    </View>
  );
}

export const adjustmentScene = scene({
  key: 'adjustmentPrice',
  title: '调整价格',
  screen: AdjustmentPriceFormScreen,
});

const local = StyleSheet.create({
  hint: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  total: { ...styles.layoutRowStartCenter, paddingHorizontal: Theme.PADDING_LG },
  label: { fontSize: 14, color: Theme.TEXT_COLOR },
  due: { fontSize: 22, color: Theme.PRICE_COLOR },
  button: { paddingHorizontal: Theme.PADDING_MD },
});
