/*
 * Shows the payments of one order with their total and lets the user pay them one by one. The
 * payments are loaded for every order, the order itself only if it isn't a deposit; its `buz_type`
 * selects the explanation texts and goes to the total band. A press on a card goes to `usePaying`,
 * which runs the payment and tells this screen when to show the step guide or the question about
 * the result. It also gets `list.refresh`, so that it can load the payments again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#components/bars/BackButton.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import {
  DownloadAppPopup,
  type DownloadAppPopupRef,
} from '#features/legal_persons/DownloadAppPopup.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrderPayment } from '#features/purchase_orders/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useBackKey, useRouter, useSceneBar, useSceneReturn } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { BackHandler } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { loanTexts } from './first_loans';
import { PaymentCard } from './PaymentCard';
import { paymentHelpScene } from './PaymentHelpScreen';
import { getPurchase, payments, purchase } from './payments';
import type { Purchase } from './purchase';
import { QuestionDialog } from './QuestionDialog';
import { StepGuideMask } from './StepGuideMask';
import { overTotalBand, TotalBand } from './TotalBand';
import { usePaying } from './use_paying';

interface SmartPaymentProps {
  /** Id of the order. */
  id?: Id;
  /** "eos" in the mini app that only collects the deposit for a credit line. Going back then closes the mini app. */
  form?: 'eos';
  /** The partner that collects a deposit. */
  tp_partner_name?: string;
  /** Whether the back button leads to the home scene, not to the previous one. */
  back?: boolean;
}

/** Pays an order with the credit lines of the retailer's legal persons. */
function SmartPaymentScreen({ id, ...props }: SmartPaymentProps) {
  // The hooks that load data are in `OrderPayments`, so without an id nothing is requested.
  // Loading again couldn't supply the id, hence no reload button.
  return id ? (
    <OrderPayments {...props} id={id} />
  ) : (
    <ErrorIndicator message="缺少订单信息" showReloadButton={false} style={styles.fill} />
  );
}

function OrderPayments({
  id,
  form,
  tp_partner_name,
  back: leadsHome,
}: SmartPaymentProps & { id: Id }) {
  const router = useRouter();
  const { retailer } = useLaunch().staff;
  const downloadPopup = useRef<DownloadAppPopupRef>(null);
  const list = useLoaded(payments, { id, retailer: { code: retailer.code } });
  const query = { id, orgCode: retailer.code };
  const isDeposit = form === 'eos';
  // A deposit passes `false` in place of a query, which keeps the order from being loaded.
  const order = useLoaded(purchase, !isDeposit && query);
  // A deposit is known without loading its order.
  const deposit = { isDeposit, buz_type: PurchaseOrderConstants.QUOTA_ACTIVATION, tp_partner_name };
  // Null until the order has arrived. `buzType` is then undefined, and the list is shown without
  // waiting for it.
  const loadedOrder = order.loaded ? order.result : null;
  const known: Purchase | null = isDeposit ? deposit : loadedOrder;
  const buzType = known?.buz_type;

  const paying = usePaying({
    id,
    downloadPopup,
    refresh: list.refresh,
    // If the order hasn't arrived when a payment needs it, it is fetched here with the same query.
    // A payment can therefore start before the screen knows the order.
    loadPurchase: async () => known ?? getPurchase(query),
  });
  const { stepGuide } = paying;
  // The payments may have changed while another scene was open, so they are loaded again on
  // return.
  useSceneReturn(list.refresh);

  // The order of the cases matters. While the guide is open, a press only cancels the guide and
  // doesn't leave the screen. A deposit then closes the mini app, even if `back` is set. Once the
  // loan page has been opened, or if `back` asks for it, the home scene replaces this one;
  // otherwise the user goes back one scene.
  const leave = () => {
    if (stepGuide) stepGuide.cancel();
    else if (isDeposit) BackHandler.exitApp();
    else if (paying.hasOpenedLoanPage || leadsHome) router.replace('home');
    else router.back();
  };
  // The back key and the button in the bar share `leave`, so both follow the same order of cases.
  useBackKey(leave);
  // The help scene and the guide over this screen get the same texts.
  const texts = loanTexts(buzType);
  useSceneBar({
    left: <BackButton onPress={leave} />,
    right: stepGuide ? null : (
      <NavBarButton text="付款说明" onPress={() => router.open(paymentHelpScene, texts)} />
    ),
  });

  // The band shows the sum of all amounts in fen. `Number` makes a string such as "200000" count
  // as 200000; without it, `+` would append the digits to the total. An empty list gives 0 and a
  // message below. In a deposit, one payment that is `pending` or `succeed` is enough to show the
  // button that leads on to ordering. The guide comes last, so that it covers the list.
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={list}>
        {(rows: PurchaseOrderPayment[]) => (
          <ScrollView refreshControl={pullToRefresh(list)}>
            <TotalBand
              amount={rows.reduce((total, { amount }) => total + Number(amount), 0)}
              buzType={buzType}
            />
            <View style={overTotalBand}>
              {rows.map((payment) => (
                <PaymentCard
                  key={payment.id}
                  payment={payment}
                  disabled={paying.isBusy}
                  onPay={paying.pay}
                />
              ))}
            </View>
            {!rows.length && <LoadEmptyView message="暂无付款单" style={local.empty} />}
            {isDeposit && rows.some(({ state }) => state === 'pending' || state === 'succeed') && (
              <Button
                round
                type="primary"
                text="前往采货台下单"
                style={local.order}
                onPress={() => Page.jump('/rn.html?app=OrderPlatformApp')}
              />
            )}
          </ScrollView>
        )}
      </LoadedView>
      <DownloadAppPopup ref={downloadPopup} />
      <QuestionDialog
        visible={paying.asksUserForResult}
        title="确认支付结果"
        // Both answers load the payments again, whose states show the result.
        no={{ text: '取消', onPress: paying.showResult }}
        yes={{ text: '已支付', onPress: paying.showResult }}
      />
      {stepGuide && <StepGuideMask {...texts} finish={stepGuide.finish} />}
    </View>
  );
}

export const smartPaymentScene: Scene<SmartPaymentProps> = {
  key: 'smartPayment',
  title: '岚拓智慧支付',
  screen: SmartPaymentScreen,
  navBarStyle: styles.newNavBarStyle,
  // Only the back button knows whether to go home or one scene back.
  swipeBack: false,
};

const local = StyleSheet.create({
  empty: { height: 200 },
  order: { marginHorizontal: Theme.PADDING_LG, marginVertical: Theme.PADDING_MD },
});
