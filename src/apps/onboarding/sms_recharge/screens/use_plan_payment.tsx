/*
 * Takes a chosen plan through the order to the payment sheet. The order comes first, because the
 * sheet needs the amount and the order number from its answer. The sheet is opened through a ref,
 * which is set only while the returned element is drawn.
 */
import { useRef } from 'react';
import { Platform } from 'react-native';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Recharge, type RechargeRef } from '#components/payment/Recharge.tsx';
import type { RechargePlan } from '#features/sms_allowance/sms_allowance.ts';
import { Settings } from '#settings.ts';
import { Utils } from '#shell/common/utils.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Clipboard } from '#shell/services/device.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast, withLoadingToast } from '#shell/services/toast.ts';
import { orderPlan } from '../store/sms';

/** Older versions of the host app can’t pay for text messages. */
const canPay = (version?: string) =>
  Utils.getVersionNumber(version) >=
  Utils.getVersionNumber(Platform.OS === 'android' ? '2.33' : '3.21');

/**
 * If the user closes the dialog, nothing is copied and no toast appears.
 */
async function offerWebPage() {
  const page = Settings.smsRechargePage;
  const message = `App充值功能即将开放\n请复制链接${page}在电脑浏览器中打开进行充值`;
  if (!(await Notification.confirm({ message, okText: '复制链接', cancelText: '关闭' }))) return;
  await Clipboard.copy(page);
  Toast.success('已复制', 1);
}

/** `buy` orders a plan and opens the payment sheet. The screen has to draw `paymentSheet`. */
export function usePlanPayment() {
  const { staff, appInfo, mainHost } = useLaunch();
  const { org } = staff;
  const router = useRouter();
  const sheet = useRef<RechargeRef>(null);
  const ifStillHere = useStillHere();
  const [buy] = useAsyncAction(async (plan: RechargePlan) => {
    // Checked before the order is created, so a host app that can't pay, such as 2.32 on Android,
    // leaves no unpaid order behind.
    if (!canPay(appInfo.soft_version)) return offerWebPage();
    // A refused order rejects here, so the sheet isn't opened and the error is left to
    // useAsyncAction.
    const order = await ifStillHere(withLoadingToast(() => orderPlan({ org, plan }), '支付中'));
    // The sheet shows and charges the amount from the order's answer, not the price in the plan.
    const { pay_total, subscribe_no } = order;
    sheet.current?._show({
      money: pay_total,
      payRequestParams: {
        amount: pay_total,
        business_order_no: subscribe_no,
        busi_type: 'sms_fee',
        source: 'velora',
      },
      scene: 'sms',
      // After a failed payment the user can choose a plan again.
      rechargeFn: () => router.backTo('home'),
    });
  }, '获取支付信息失败');
  return { buy, paymentSheet: <Recharge ref={sheet} main_host={mainHost} /> };
}
