import { type PayIconProps, PayIcons } from '#components/icon/PayIcons.tsx';
import { SvgIcon, type SvgIconName } from '#components/icon/SvgIcon.tsx';

const blueIcon =
  (name: SvgIconName) =>
  ({ size = 32, color = '#4b9bdf', style }: PayIconProps) => (
    <SvgIcon {...{ name, size, color, style }} />
  );

/** Icons for the wallet that paid a trade, and for its receipt. `Edit` marks a trade without a receipt. */
export const TradeIcons = {
  AliPay: PayIcons.AliPay,
  WechatPay: PayIcons.WechatPay,
  Empty: PayIcons.Empty,
  Order: blueIcon('Order'),
  Edit: blueIcon('Edit'),
  /** A receipt that was written later (补录单). */
  Buludan: blueIcon('Buludan'),
};
