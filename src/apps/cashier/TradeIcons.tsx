import { type PayIconProps, PayIcons } from '#components/icon/PayIcons.tsx';
import { SvgIcon, type SvgIconName } from '#components/icon/SvgIcon.tsx';

const blue =
  (name: SvgIconName) =>
  ({ size = 32, color = '#4b9bdf', style }: PayIconProps) => (
    <SvgIcon {...{ name, size, color, style }} />
  );

/** Icons for how a trade was paid, and whether it has a receipt. */
export const TradeIcons = {
  AliPay: PayIcons.AliPay,
  WechatPay: PayIcons.WechatPay,
  Empty: PayIcons.Empty,
  Order: blue('Order'),
  Edit: blue('Edit'),
  Buludan: blue('Buludan'),
};
