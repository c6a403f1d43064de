/*
 * Gives `SvgIcon` drawings for the payment screens a size and a colour of their own.
 */
import { SvgIcon, type SvgIconName, type SvgIconProps } from './SvgIcon';

export type PayIconProps = Omit<SvgIconProps, 'name'>;

/**
 * An empty `color` also falls back to the default, because `||` is used rather than `??`.
 */
const payIcon =
  (name: SvgIconName, defaultColor: string) =>
  ({ size = 32, color, style }: PayIconProps) => (
    <SvgIcon name={name} size={size} color={color || defaultColor} style={style} />
  );

export const PayIcons = {
  AliPay: payIcon('AliPay', '#4b9bdf'),
  WechatPay: payIcon('WechatPay', '#2e9f23'),
  CollectMoney: payIcon('CashRegister', '#000'),
  TradeList: payIcon('Receipt', '#000'),
  Empty: payIcon('Empty', '#000'),
};
