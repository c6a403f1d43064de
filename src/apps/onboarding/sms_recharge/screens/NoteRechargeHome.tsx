/*
 * Combines two independent loads: the organisation's message allowance, and the staff info that
 * tells which SMS gateway the retailer uses. The gateway type decides what appears: the platform's
 * gateway gets the balance and the recharge plans, any other gets a hint to look elsewhere, and
 * until the type is known neither is shown. A pressed plan goes to `buy` from `usePlanPayment`,
 * whose payment sheet is rendered here. Coming back to the scene refreshes the allowance, so a
 * recharge shows up in the balance.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { noteAllowance, type RechargePlan } from '#features/sms_allowance/sms_allowance.ts';
import { MineActions, mine } from '#features/workbench/mine.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { rechargePlans } from '../store/sms';
import { smsChangesScene } from './SmsChangesScreen';
import { usePlanPayment } from './use_plan_payment';

/** The balance of text messages, and the plans to buy more. */
function NoteRechargeHome() {
  // The organisation's code selects the allowance; the gateway request needs the phone number as
  // well.
  const { org, phone } = useLaunch().staff;
  const dispatch = useDispatch();
  const router = useRouter();
  const allowance = useLoaded(noteAllowance, { org_code: org.code });
  // The back-end may book a recharge only a moment after the payment.
  useSceneReturn(allowance.refresh);
  // After a payment the balance is loaded again. Meanwhile `allowance` keeps the old one, but the slice has none.
  const { sms_count, seven_day_used_count, thirty_day_used_count } = useSlice(noteAllowance).result;

  // `getStaffsLogo` also loads the type of the SMS gateway.
  const loadGateway = () => void dispatch(MineActions.getStaffsLogo({ code: org.code, phone }));
  // Loads the gateway type for this screen. The function is kept under a name because `retry`
  // calls it too.
  useLoad(loadGateway);
  const { staffsInfo, loaded: isGatewayLoaded, error: gatewayError } = useSlice(mine);
  // `retailer` may be missing, for instance before the staff info has arrived; the comparison is
  // then false and no plans are offered.
  const usesPlatformGateway = staffsInfo.retailer?.sms_gateway_type === 'platform';
  // Not simply the opposite of `usesPlatformGateway`. Before the answer both are false, which
  // leaves the balance blank; without the check for `loaded`, the hint about an own gateway would
  // show to everyone while loading.
  const hasOwnGateway = isGatewayLoaded && !usesPlatformGateway;

  // The sheet is rendered beside the scroll view, not inside it, so it doesn't scroll away with
  // the content.
  const { buy, paymentSheet } = usePlanPayment();
  // One notice stands for both loads, so a retry repeats only what failed. If the allowance
  // arrived and the gateway type didn't, just the gateway request is sent again.
  const retry = () => {
    if (allowance.error) allowance.reload();
    if (gatewayError) loadGateway();
  };
  return (
    <View style={styles.fullScreen}>
      <StatusBarColor color={Theme.CORVAN_PRIMARY_COLOR} />
      <ScrollView
        contentContainerStyle={styles.safeAreaInsetBottom}
        refreshControl={pullToRefresh(allowance)}
      >
        <View style={local.header}>
          <View style={styles.layoutRowSpaceBetweenCenter}>
            <View style={styles.fill}>
              <Text style={local.label}>当前余量(条)</Text>
              {hasOwnGateway ? (
                <Text style={local.gatewayHint}>请移至您的短信网关后台查看余量</Text>
              ) : (
                <Text style={[styles.number, local.balance]}>
                  {/* No balance is shown before the type of the gateway is known. */}
                  {Formatter.formatNumberNew(usesPlatformGateway ? sms_count : undefined)}
                </Text>
              )}
            </View>
            <Button
              round
              size="small"
              color={Theme.WHITE}
              textColor={Theme.CORVAN_PRIMARY_COLOR}
              text="查看明细"
              style={local.detail}
              onPress={() => router.open(smsChangesScene)}
            />
          </View>
          <View style={local.columns}>
            <UsedCount label="近7天发送 (条)" count={seven_day_used_count} />
            <UsedCount label="近30天发送 (条)" count={thirty_day_used_count} />
          </View>
        </View>
        {usesPlatformGateway && <Plans onChoose={buy} />}
        {(!!allowance.error || !!gatewayError) && <LoadFailed onRetry={retry} />}
      </ScrollView>
      {paymentSheet}
    </View>
  );
}

/**
 * Shows one figure on the coloured header. `count` is undefined while the slice has no allowance,
 * and is passed on to the formatter like that.
 */
const UsedCount = ({ label, count }: { label: string; count?: number }) => (
  <View style={styles.fill}>
    <Text style={local.label}>{label}</Text>
    <Text style={[styles.number, local.used]}>{Formatter.formatNumberNew(count)}</Text>
  </View>
);

/**
 * A component of its own so that the plans are requested only once it is mounted, which happens
 * only for the platform's gateway. Plans are keyed by `sms_count`, so two plans with the same
 * number of messages would clash. The struck-through price appears only if it differs from the
 * unit price: with 0.05 and 0.06 both show, with 0.05 twice just one.
 */
function Plans({ onChoose }: { onChoose: (plan: RechargePlan) => void }) {
  // The query is empty because the plans don't depend on the organisation.
  const store = useLoaded(rechargePlans, {});
  return (
    <View style={local.card}>
      <Text style={local.title}>请选择充值方案</Text>
      <LoadedView store={store} isEmpty={!store.result.length} style={local.loading}>
        <View style={local.plans}>
          {store.result.map((plan) => (
            <Touchable key={plan.sms_count} onPress={() => onChoose(plan)} style={local.plan}>
              <Text style={[styles.number, local.count]}>{plan.sms_count}条</Text>
              <Text style={local.price}>￥{Formatter.formatPlain(plan.total_price)}</Text>
              <Text style={local.unit}>
                每条：{plan.unit_price}元{' '}
                {plan.unit_price !== plan.marked_price && (
                  <Text style={local.oldPrice}>{plan.marked_price}元</Text>
                )}
              </Text>
            </Touchable>
          ))}
        </View>
      </LoadedView>
    </View>
  );
}

/**
 * Registered as a scene of the mini app in `root.tsx`.
 */
export const noteRechargeHomeScene = scene({
  key: 'home',
  title: '短信充值',
  screen: NoteRechargeHome,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * Spread into the text styles of the header, which has the primary colour as its background.
 */
const onPrimaryColor = { color: Theme.WHITE };

/**
 * `header` and `card` belong together: the card is pulled up by 40 over the header's bottom
 * padding of 56, which leaves 16 of colour between the figures and the card. Change one and the
 * other must follow. Two plans fit in a row, since 2 × 40% leaves room for the gap while a third
 * would need 120%. `flexGrow` shares out the rest, so a single plan in the last row takes its full
 * width.
 */
const local = StyleSheet.create({
  header: {
    padding: Theme.PADDING_LG,
    paddingBottom: 56,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  label: { fontSize: Theme.FONT_SIZE_SM, ...onPrimaryColor },
  balance: { fontSize: 36, ...onPrimaryColor },
  gatewayHint: { marginTop: Theme.V_SPACING_SM, fontSize: Theme.BASE_FONT_SIZE, ...onPrimaryColor },
  detail: { paddingHorizontal: Theme.PADDING_LG },
  columns: { flexDirection: 'row', marginTop: Theme.PADDING_LG },
  used: { marginTop: 2, fontSize: 20, ...onPrimaryColor },
  card: {
    marginTop: -40,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
  loading: { minHeight: 160 },
  plans: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.PADDING_MD, marginTop: 12 },
  plan: {
    flexGrow: 1,
    width: '40%',
    alignItems: 'center',
    paddingVertical: Theme.PADDING_MD,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
  },
  count: { fontSize: 20, color: Theme.TEXT_COLOR },
  price: { marginVertical: 2, fontSize: Theme.FONT_SIZE_LG, color: Theme.PRICE_COLOR },
  unit: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  oldPrice: { textDecorationLine: 'line-through' },
});
