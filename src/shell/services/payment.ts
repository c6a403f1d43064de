import { runPlugin } from './plugin';

/** The host app to return to after the payment. */
export type PaySource = 'velora' | 'corvan';

export interface WeChatOrder {
  tarvelo_order_no: string;
  busi_type: unknown;
  source: PaySource;
}

export interface AliOrder {
  appPayRequest: unknown;
  tarveloOrderNo: string;
  source: PaySource;
}

/**
 * Opens WeChat or Alipay to pay. Rejects if the app can't be opened. The native event `usmpayFinish` reports the end of
 * the payment.
 */
export const UMSPay = {
  /** The host app expects `options`, which are always empty. */
  async wechatPay(options: object, order: WeChatOrder): Promise<void> {
    await runPlugin('UMSPay', 'wechatPay', [options, order]);
  },
  async aliPay(order: AliOrder): Promise<void> {
    await runPlugin('UMSPay', 'aliPay', [order]);
  },
};
