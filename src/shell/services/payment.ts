import { runPlugin } from './plugin';

type PaySource = 'velora' | 'corvan';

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
 * Opens a wallet to pay. Rejects if it can't open. The end of the payment is reported by the native event
 * `usmpayFinish`.
 */
export const UMSPay = {
  async wechatPay(options: object, order: WeChatOrder): Promise<void> {
    await runPlugin('UMSPay', 'wechatPay', [options, order]);
  },
  async aliPay(order: AliOrder): Promise<void> {
    await runPlugin('UMSPay', 'aliPay', [order]);
  },
};
