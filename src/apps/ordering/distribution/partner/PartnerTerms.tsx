/*
 * Derives up to two lines from an order and its `configuration`: the expected payment period with
 * its fee, and the payment policy. The type of the order and its gifts decide which lines appear,
 * and for other orders nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import { PurchaseOrderHelpers } from '#features/purchase_orders/rules.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Utils } from '#shell/common/utils.ts';

const { PULSE, REGULAR, SHOP_REFUND_TYPES } = PurchaseOrderConstants;

/** Terms that only the distributor sees: when and how the retailer pays for the order. */
export function PartnerTerms({ order }: { order: PurchaseOrder }) {
  // An order may lack its `configuration`. The fallback to an empty object then leaves the period
  // and the policy blank and counts the fee as 0.
  const { type, details, configuration } = order;
  const { promise_period_name, promise_fee_amount, pay_back_policy } = configuration ?? {};
  // Despite its name, `promise_fee_amount` is a rate: 0.05 for 5 %.
  const feePercentage = Utils.toFixed((promise_fee_amount ?? 0) * 100, 2);
  // The period depends on the type alone.
  const isForPromotion = type === PULSE;
  const hasGifts = PurchaseOrderHelpers.IsTieInGift(details);
  // The policy needs gifts among the details as well as one of two types. A `PULSE` order with
  // gifts shows both lines, a `REGULAR` one with gifts only the policy, and a `REGULAR` one
  // without gifts neither.
  const hasPolicy = hasGifts && (isForPromotion || type === REGULAR);
  // `SHOP_REFUND_TYPES` says when the retailer pays for the goods.
  const policy = SHOP_REFUND_TYPES.find(({ value }) => value === pay_back_policy);
  return (
    <>
      {isForPromotion && (
        <View style={local.line}>
          <Text style={local.text}>预计回款周期</Text>
          <Text style={local.text}>
            {promise_period_name}
            <Text style={local.fee}>{`(${feePercentage}%)`}</Text>
          </Text>
        </View>
      )}
      {hasPolicy && (
        <View style={local.line}>
          <Text style={local.text}>回款策略</Text>
          <Text style={local.text}>{policy?.label}</Text>
        </View>
      )}
    </>
  );
}

const local = StyleSheet.create({
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  fee: { fontSize: 14, color: Theme.DANGER_COLOR },
});
