/*
 * Lets staff enter a big order and sends each entry to the store at once. `OrderForm` holds no
 * copy of the entries: it dispatches changes as `PayAction`s and draws what the `pay` slice
 * returns. `CouponChoice` and `WaysToPay` read the same slice themselves, so a new product, coupon
 * or agreed total reaches their amounts without props. Products and coupons are chosen in scenes
 * of their own, and the form shows the choice after the return.
 */
import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { formatCashierAmount } from '#apps/cashier/shared/amounts.ts';
import { PaymentOption } from '#apps/cashier/shared/PaymentOption.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text, type TextInput } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useSlice } from '#store/hooks.ts';
import { PayAction, type Stage } from '../store/actions';
import { products, useCoupons, weappQRCode } from '../store/form_data';
import { pay } from '../store/pay';
import { amountOf, discountOf } from '../store/trade_request';
import { AgreedTotal, ChoiceRow, MemberInput } from './order_rows';
import { RewardCode, rewardScene } from './RewardQRCodePage';
import { couponSelectScene, productSelectScene } from './select_scenes';
import { useProductScan } from './use_product_scan';

/**
 * The texts also serve as React keys, so no two steps may be the same.
 */
const steps = [
  '第一步：扫描或手动输入分期付商品码',
  '第二步：填写顾客手机号',
  '第三步：选择分期支付方式',
  '第四步：引导顾客扫描分期付二维码，完成付款',
];

/**
 * The refs belong to `BigOrderHome`, which uses them to focus the entry that its validation
 * rejects.
 */
interface OrderFormProps {
  mobileRef: RefObject<TextInput | null>;
  nameRef: RefObject<TextInput | null>;
}

/** The form of a big order: the product, the buyer and the way to pay. */
export function OrderForm({ mobileRef, nameRef }: OrderFormProps) {
  // `orderTotal` is null as long as no other total has been agreed, and the row for it is then
  // left out.
  const { product, member, orderTotal } = useSlice({ pay });
  const dispatch = useDispatch();
  const router = useRouter();
  // Both scan buttons share this function and the loaded products. `manual: true` is for typing
  // the code instead of scanning it.
  const scan = useProductScan(useSlice(products).result);
  const [formKey, setFormKey] = useState(0);
  // A paid order clears the buyer. A new key then scrolls the form back to the top for the next order.
  useSceneReturn(() => {
    // An empty mobile number is the only sign of a finished order here. With a number present, as
    // after choosing a coupon, the key stays and so does the scroll position. The new key remounts
    // the scroll view, but entries in the store outlive that.
    if (!member.member_mobile) setFormKey(formKey + 1);
  });
  // `handled` lets a button or row react to the first tap while the keyboard is open. By default
  // that tap would only close the keyboard.
  return (
    <ScrollView
      key={formKey}
      contentContainerStyle={local.page}
      keyboardShouldPersistTaps="handled"
    >
      <Text style={local.caption}>活动商品</Text>
      <ChoiceRow
        title={product?.product_name ?? '暂无活动商品'}
        value={product ? formatMoney(product.price) : ''}
        isPrice
        onPress={() => router.open(productSelectScene)}
      />
      <View style={local.scans}>
        <Button size="small" text="手动输入" onPress={() => scan({ manual: true })} />
        <Button size="small" type="primary" text="扫描商品码" onPress={() => scan()} />
      </View>
      <Text style={local.caption}>顾客信息</Text>
      <MemberInput
        ref={mobileRef}
        label="手机号"
        value={member.member_mobile}
        keyboardType="phone-pad"
        placeholder="请填写顾客手机号"
        onChangeText={(text) => {
          // Spaces at both ends are dropped before the number goes to the store, because the
          // validation and `CouponChoice` both compare its length with 11. A pasted number with a
          // space after it still counts as complete.
          dispatch(PayAction.changeMemberInfo({ member_mobile: text.trim() }));
          // Closes the keyboard after the last digit.
          if (text.length === 11) mobileRef.current?.blur();
        }}
      />
      <MemberInput
        ref={nameRef}
        label="姓名"
        value={member.member_name}
        placeholder="请填写顾客姓名"
        onChangeText={(text) =>
          // Names may have a space in the middle.
          dispatch(PayAction.changeMemberInfo({ member_name: text.trimStart() }))
        }
      />
      <CouponChoice />
      {orderTotal !== null && <AgreedTotal amount={orderTotal} />}
      <Text style={local.caption}>支付方式</Text>
      <WaysToPay />
      <View style={local.help}>
        <Text style={local.heading}>花呗分期付操作说明：</Text>
        {steps.map((step) => (
          <Text key={step} style={local.step}>
            {step}
          </Text>
        ))}
        <Text style={[local.step, local.warning]}>
          注：如果顾客无法使用花呗分期，可扫描顾客支付宝、微信付款码一次性支付
        </Text>
        <RewardLink />
      </View>
    </ScrollView>
  );
}

/** Shows the code for the reward. Without a code it opens the page where the code can be loaded again. */
function RewardLink() {
  // `BigOrderHome` starts this load. The popup draws the result from the same slice, so opening it
  // again doesn't ask for another code.
  const { loaded } = useSlice(weappQRCode);
  const router = useRouter();
  const popup = useRef<PopupRef>(null);
  return (
    <>
      <Touchable
        hitSlop={8}
        onPress={() => (loaded ? popup.current?.show() : router.open(rewardScene))}
      >
        <Text style={local.link}>扫码领奖励</Text>
      </Touchable>
      <Popup ref={popup} position="center" round closeIcon title="扫码领奖励" style={local.reward}>
        <RewardCode />
      </Popup>
    </>
  );
}

/** The chosen coupon. Shown once the mobile number is complete. */
function CouponChoice() {
  const { loading, error, result } = useCoupons();
  const { member, coupon } = useSlice({ pay });
  const router = useRouter();
  // This return has to stay below the hooks. React needs the same hooks on every render, and the
  // length changes while staff type.
  if (member.member_mobile.length !== 11) return null;
  // The order of the tests matters. A running query hides the earlier choice, and a chosen coupon
  // is shown even if the query has failed. A coupon without a code counts as no choice, so the
  // text then depends on whether the buyer has coupons at all. A discount of 5000 is passed on as
  // -5000, to show that it lowers the price.
  const describeChoice = () => {
    if (loading) return '查询中';
    if (coupon?.code) return `${coupon.name} ${formatMoney(-discountOf({ coupon }))}`;
    if (error) return '查询失败，点击重试';
    return result.length ? '不使用券' : '暂无可用优惠券';
  };
  return (
    <ChoiceRow
      title="优惠券"
      value={describeChoice()}
      isPrice={!!coupon?.code}
      onPress={() => router.open(couponSelectScene)}
    />
  );
}

/** A row for each way to pay the order. */
function WaysToPay() {
  const form = useSlice({ pay });
  const dispatch = useDispatch();
  const amount = amountOf(form);
  // Stages of 0 are dropped, because paying at once has its own row below. Stages of 0, 3 and 6
  // give two instalment rows, and without a product there are none.
  const instalmentCounts = form.product?.stages.filter((count) => count > 0) ?? [];
  // The stage is both the React key and the value that marks the chosen row. Each count may
  // therefore occur only once in the stages of a product.
  const drawRow = (stage: Stage, title: string, note: string) => (
    <PaymentOption
      key={stage}
      title={title}
      note={note}
      isChosen={stage === form.stage}
      onPress={() => dispatch(PayAction.selectStage(stage))}
    />
  );
  // Each instalment row shows its share of the current amount: 600000 over 12 instalments passes
  // 50000 to the formatter. The last two rows are there for every product, and even before one is
  // chosen.
  return (
    <>
      {instalmentCounts.map((count) =>
        drawRow(
          count,
          `花呗分${count}期支付`,
          `${formatCashierAmount(amount / count)}元 x ${count}期`,
        ),
      )}
      {drawRow('aliPay', '支付宝一次性支付', '顾客扫描二维码付款')}
      {/* The stage 0 stands for paying at once with WeChat. */}
      {drawRow(0, '微信一次性支付', '扫描顾客微信付款码')}
    </>
  );
}

const local = StyleSheet.create({
  page: { paddingBottom: Theme.PADDING_LG },
  caption: {
    padding: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    fontSize: 14,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  scans: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  help: { gap: Theme.PADDING_SM, padding: Theme.PADDING_LG },
  heading: { fontSize: 14, color: Theme.TEXT_COLOR },
  step: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  warning: { color: Theme.DANGER_COLOR },
  reward: { width: 300, height: 'auto' },
  link: { fontSize: 14, lineHeight: 24, color: Theme.PRIMARY_COLOR },
});
