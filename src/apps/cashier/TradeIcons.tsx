import { type PayIconProps, PayIcons } from '#components/icon/PayIcons.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';

const BLUE = '#4b9bdf';

/** The marks of trades: how they were paid and whether their receipt is known. */
export const TradeIcons = {
  AliPay: PayIcons.AliPay,
  WechatPay: PayIcons.WechatPay,
  Empty: PayIcons.Empty,
  Order: ({ size = 32, color = BLUE, style }: PayIconProps) => (
    <SvgIcon name="Order" {...{ size, color, style }} />
  ),
  Edit: ({ size = 32, color = BLUE, style }: PayIconProps) => (
    <SvgIcon name="Edit" {...{ size, color, style }} />
  ),
};
