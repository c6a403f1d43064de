/*
 * Loads what a big order needs, checks the filled form and hands the order over for payment.
 * `BigOrderHome` starts the loads and draws `OrderPage` inside the view that waits for the
 * products. The entries live in the `pay` slice: `OrderForm` changes them through actions, and
 * `OrderPage` reads them back to validate, to show the amount and to build the request. Both
 * buttons run `validateForm` before they open the one shared popup. Only the confirmed question
 * about the mobile number leads to `PayAction.collect`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { shops } from '#apps/cashier/shared/current_shop.ts';
import { ShopHeader } from '#apps/cashier/shared/ShopHeader.tsx';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { Text, type TextInput } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { type Member, PayAction, type Stage } from '../store/actions';
import { products, weappQRCode } from '../store/form_data';
import { pay } from '../store/pay';
import { amountOf, type PaySceneKey, priceOf, tradeRequestOf } from '../store/trade_request';
import { OrderForm } from './OrderForm';
import { PriceChange, type PriceChangeRef } from './PriceChange';
import { tradeHistoryScene } from './TradeHistoryScreen';

/** Prepares the big order of one buyer, and starts its payment. */
export function BigOrderHome() {
  const dispatch = useDispatch();
  const router = useRouter();
  useSceneBar({
    right: <NavBarButton text="历史订单" onPress={() => router.open(tradeHistoryScene)} />,
  });
  // The store may still hold the buyer from the last time that the mini app was open.
  useLoad(() => void dispatch(PayAction.resetMemberInfo()));
  const { staff } = useLaunch();
  const { error, reload } = useLoaded(shops, {});
  // The result isn't used here. `RewardCode` and the reward page read it from the slice later, and
  // an error of this load doesn't block the form.
  useLoaded(weappQRCode, { orgCode: staff.org.code });
  const store = useLoaded(products, {});
  // Only an error of the shops replaces the whole page. The store of the products goes to
  // `LoadedView` instead, below the shop header.
  if (error) return <ErrorIndicator message={error} onRetry={reload} style={styles.fill} />;
  return (
    <View style={styles.fill}>
      <ShopHeader label="选择门店" />
      <LoadedView store={store}>
        <OrderPage />
      </LoadedView>
    </View>
  );
}

/** A stage that is a number counts the instalments. 0 stands for one payment with WeChat. */
const paySceneKeyOf = (stage: Stage): PaySceneKey => {
  // This test must come first, because it leaves only numbers for the comparison below. A stage of
  // 12 then gives `instalmentPay`, and 0 gives `wechatPay`.
  if (stage === 'aliPay') return 'aliPay';
  return stage > 0 ? 'instalmentPay' : 'wechatPay';
};

function OrderPage() {
  const form = useSlice({ pay });
  const { currentShop } = useSlice(shops);
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  // One popup serves both questions, so each `show` passes its own title, content and handlers.
  const popup = useRef<AlertPopupRef>(null);
  // The two input refs are created here and attached in `OrderForm`, because the validation that
  // moves the focus runs here.
  const mobileRef = useRef<TextInput>(null);
  const nameRef = useRef<TextInput>(null);
  const priceChange = useRef<PriceChangeRef>(null);
  const hidePopup = () => popup.current?.hide();

  /** Returns whether the form is complete. If not, shows a message about the first missing or wrong entry. */
  function validateForm() {
    const { member_mobile, member_name } = form.member;
    // Returns false, so that a check can show its message and end the validation in one statement.
    // The shop and the product are chosen rather than typed, so they pass no input to focus.
    const reject = (text: string, input?: typeof mobileRef) => {
      Toast.info(text, 1);
      input?.current?.focus();
      return false;
    };
    // The first failed check ends the validation, so the order of these lines decides which
    // message shows. `collect` relies on the check of the shop when it reads `currentShop!.code`.
    if (!currentShop) return reject('请选择门店');
    if (!form.product) return reject('请选择活动商品');
    if (!member_mobile) return reject('请填写顾客手机号', mobileRef);
    if (member_mobile.length !== 11) return reject('手机号格式不正确', mobileRef);
    if (!member_name) return reject('请填写顾客姓名', nameRef);
    return true;
  }

  // While the question shows, a coupon may arrive, or an earlier payment of the buyer may empty the form.
  const collect = useLatestCallback(() => {
    hidePopup();
    if (!validateForm()) return;
    // The popup keeps the function that it got when it was shown. A plain closure would build the
    // order from the form of that earlier render, for example without a coupon that has arrived
    // since.
    const order = tradeRequestOf(form, { orgCode: staff.org.code, shopCode: currentShop!.code });
    dispatch(PayAction.collect(paySceneKeyOf(form.stage), order));
  });

  const submit = () => {
    if (!validateForm()) return;
    // The form is complete at this point, so the question has a name and a number of 11 characters
    // to show. Going back puts the cursor into the mobile number, the entry that the question is
    // about.
    popup.current?.show({
      title: '请确认顾客手机号',
      content: <MobileCheck {...form.member} />,
      cancel: '返回修改',
      cancelFn() {
        hidePopup();
        mobileRef.current?.focus();
      },
      confirm: '确认',
      confirmFn: collect,
    });
  };

  const changePrice = () => {
    if (!validateForm()) return;
    // The price is taken once, when the popup opens. The amount on display and the limit in
    // `confirmFn` are therefore the same, even if the form changes in between.
    const price = priceOf(form);
    popup.current?.show({
      title: '订单改价',
      content: <PriceChange ref={priceChange} price={price} />,
      cancel: '取消',
      cancelFn: hidePopup,
      confirm: '确认',
      confirmFn() {
        // Read the total before hiding the popup. Once the field unmounts, React sets the ref to
        // null and the typed amount is gone.
        const { total } = priceChange.current!;
        hidePopup();
        // With a price of 500000 fen, a total of 500001 is accepted and 500000 is not. Null means
        // that nothing was typed, and gets its own message below.
        if (total !== null && total > price) {
          dispatch(PayAction.updateOrderTotal(total));
          return;
        }
        // An unchanged amount is refused too.
        const message =
          total === null ? '请输入调整后订单实付金额' : '调整后实付金额不能小于订单原金额';
        // The popup is already hidden here, so another try starts from the button and with an
        // empty field.
        Notification.alert({ message, okText: '确定' });
      },
    });
  };

  return (
    <View style={styles.fill}>
      <OrderForm mobileRef={mobileRef} nameRef={nameRef} />
      <ActionBar>
        <Button text="订单改价" onPress={changePrice} />
        <Button
          type="primary"
          text={`收款 ${formatMoney(amountOf(form))}`}
          style={local.pay}
          onPress={submit}
        />
      </ActionBar>
      <AlertPopup ref={popup} />
    </View>
  );
}

/** Shows the mobile number in large type, so that the cashier checks it with the buyer. */
const MobileCheck = ({ member_name, member_mobile }: Member) => (
  <View style={local.confirm}>
    <Text style={local.name}>{member_name}</Text>
    <Text style={local.mobile}>{Formatter.formatPhone(member_mobile)}</Text>
    <Text style={local.warning}>手机号错误会影响奖励发放</Text>
  </View>
);

const local = StyleSheet.create({
  // Wider than the other button, because the text has an amount.
  pay: { flex: 1.4, paddingHorizontal: 8 },
  confirm: { flex: 1, alignItems: 'center', gap: Theme.PADDING_SM },
  name: { fontSize: 16, textAlign: 'center', color: Theme.TEXT_COLOR },
  mobile: { ...styles.number, fontSize: 28, color: Theme.PRIMARY_COLOR },
  warning: { fontSize: 14, textAlign: 'center', color: Theme.DANGER_COLOR },
});
