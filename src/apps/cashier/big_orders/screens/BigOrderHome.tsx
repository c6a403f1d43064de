import { useContext, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { shops } from '#apps/cashier/current_shop.ts';
import { useCollectingShop } from '#apps/cashier/look_up.ts';
import { ShopHeader } from '#apps/cashier/ShopHeader.tsx';
import { PayAction } from '#apps/cashier/trades/payments.ts';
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
import { useSteady } from '#shell/common/use_steady.ts';
import { useLaunch } from '#shell/launch.ts';
import { ShownContext, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { products, useCoupons } from '../store/form_data';
import { amountOf, OrderAction, order, priceOf } from '../store/order_form';
import { collectionOf, type PayScene } from '../store/pay_ways';
import { OrderForm } from './OrderForm';
import { PriceChange, type PriceChangeRef } from './PriceChange';
import { useBigOrders } from './pay_scenes';
import { tradeHistoryScene } from './TradeHistoryScreen';

/** Prepares one big order of a member, and collects it. */
export function BigOrderHome() {
  const dispatch = useDispatch();
  const router = useRouter();
  useCollectingShop();
  useSceneBar({
    right: <NavBarButton text="历史订单" onPress={() => router.open(tradeHistoryScene)} />,
  });
  useLoad(() => {
    dispatch(OrderAction.resetMemberInfo());
    dispatch(PayAction.recallTrades());
  });
  const { error, reload } = useLoaded(shops, {});
  const store = useLoaded(products, {});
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

function OrderPage() {
  const present = useSlice({ order });
  const { currentShop } = useSlice(shops);
  const { staff } = useLaunch();
  const coupons = useCoupons();
  const dispatch = useDispatch();
  const router = useRouter();
  const [collect, isChecking] = useBigOrders((actions) => actions.forEach(dispatch));
  const popup = useRef<AlertPopupRef>(null);
  const mobile = useRef<TextInput>(null);
  const name = useRef<TextInput>(null);
  const change = useRef<PriceChangeRef>(null);
  // Who presses once more while the camera opens asks about an order that is paid by the time he reads it.
  const isCollected = !useContext(ShownContext) || !present.member.member_mobile;
  useEffect(() => {
    if (isCollected) popup.current?.hide();
  }, [isCollected]);

  /** Tells what is missing, where something is. */
  function isWhole() {
    const { product, member } = present;
    const { member_mobile, member_name } = member;
    const ask = (text: string, input?: typeof mobile) => {
      Toast.info(text, 1);
      input?.current?.focus();
      return false;
    };
    if (!currentShop) return ask('请选择门店');
    if (!product) return ask('请选择活动商品');
    if (!member_mobile) return ask('请填写顾客手机号', mobile);
    if (member_mobile.length !== 11) return ask('手机号格式不正确', mobile);
    if (!member_name) return ask('请填写顾客姓名', name);
    // Its amount may still change.
    if (coupons.loading) return ask('正在查询优惠券，请稍后');
    return true;
  }

  // Until he agrees a keyboard may hand over its last letters, and another shop be chosen.
  const pay = useSteady(() => {
    if (!isWhole()) return;
    const { stage } = present;
    const scene: PayScene =
      stage === 'aliPay' ? 'aliPay' : stage > 0 ? 'instalmentPay' : 'wechatPay';
    const collection = collectionOf(scene, present, currentShop!, staff.org.code);
    void collect(
      () =>
        scene === 'wechatPay'
          ? dispatch(PayAction.scanCode(collection))
          : router.open(scene, { collection }),
      collection,
    );
  });

  const submit = () => {
    if (!isWhole()) return;
    if (!amountOf(present)) {
      Toast.info('优惠后金额为0，无需收款');
      return;
    }
    const hide = popup.current!.hide;
    popup.current!.show({
      title: '请确认顾客手机号',
      content: () => <MobileCheck hasFailed={!!coupons.error} />,
      cancel: '返回修改',
      cancelFn() {
        hide();
        mobile.current?.focus();
      },
      confirm: '确认',
      confirmFn() {
        hide();
        pay();
      },
    });
  };

  const changePrice = () => {
    if (!isWhole()) return;
    const price = priceOf(present);
    const hide = popup.current!.hide;
    popup.current!.show({
      title: '订单改价',
      content: () => <PriceChange ref={change} price={price} />,
      cancel: '取消',
      cancelFn: hide,
      confirm: '确认',
      confirmFn() {
        const { total } = change.current!;
        hide();
        if (total !== null && total > price) {
          dispatch(OrderAction.updateOrderTotal(total));
          return;
        }
        const message =
          total === null ? '请输入调整后订单实付金额' : '调整后实付金额不能小于订单原金额';
        Notification.alert({ message, okText: '确定' });
      },
    });
  };

  return (
    <View style={styles.fill}>
      <OrderForm {...{ mobile, name, coupons }} />
      <ActionBar>
        <Button text="订单改价" onPress={changePrice} />
        <Button
          type="primary"
          loading={isChecking}
          text={`收款 ${formatMoney(amountOf(present))}`}
          style={local.pay}
          onPress={submit}
        />
      </ActionBar>
      <AlertPopup ref={popup} />
    </View>
  );
}

/** `hasFailed`: the coupons could not be asked for. */
function MobileCheck({ hasFailed }: { hasFailed: boolean }) {
  const present = useSlice({ order });
  const { member, coupon, orderTotal, formerTotal } = present;
  return (
    <View style={local.confirm}>
      {/* Under a number that was typed over, the name may still be the buyer's before. */}
      <Text style={local.name}>{member.member_name}</Text>
      <Text style={local.mobile}>{Formatter.formatPhone(member.member_mobile)}</Text>
      <Text style={local.warning}>手机号错误会影响奖励发放</Text>
      {hasFailed && !coupon && <Text style={local.warning}>优惠券查询失败，未扣减优惠</Text>}
      {formerTotal !== null && orderTotal === null && (
        <Text style={local.warning}>
          {`改价${formatMoney(formerTotal)}已失效，将收款${formatMoney(amountOf(present))}`}
        </Text>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  // Room for the amount.
  pay: { flex: 1.4, paddingHorizontal: 8 },
  confirm: { flex: 1, alignItems: 'center', gap: Theme.PADDING_SM },
  name: { fontSize: 16, textAlign: 'center', color: Theme.TEXT_COLOR },
  mobile: { ...styles.number, fontSize: 28, color: Theme.PRIMARY_COLOR },
  warning: { fontSize: 14, textAlign: 'center', color: Theme.DANGER_COLOR },
});
