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
 * Starts a wallet payment; rejects when it can't start. How it ends comes later, as the native event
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
