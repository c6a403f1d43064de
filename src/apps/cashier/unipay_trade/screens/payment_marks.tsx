import { TradeIcons } from '#apps/cashier/shared/TradeIcons.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { TradeLogRecord } from '../store/receipts';

/** Text and colour of each payment state. */
export const statusTexts: Record<string, [text: string, color: string]> = {
  S: ['支付成功', Theme.PARAGRAPH_TEXT_COLOR],
  U: ['确认中', Theme.WARNING_COLOR],
  C: ['已取消', Theme.CAPTION_TEXT_COLOR],
  R: ['退款成功', Theme.DANGER_COLOR],
  F: ['交易失败', Theme.DANGER_COLOR],
};

export function StatusText({ status }: { status: string }) {
  const [text, color] = statusTexts[status] ?? [];
  return text ? <Text style={{ fontSize: Theme.FONT_SIZE_SM, color }}>{text}</Text> : null;
}

/** The icon of the wallet or card that the customer has used. */
export function ChannelMark({ channel }: { channel: string }) {
  if (channel === 'WX') return <TradeIcons.WechatPay size={19} />;
  if (channel === 'ALI') return <TradeIcons.AliPay size={19} />;
  if (channel === 'QuickPass') {
    return <Glyph name="credit-card-outline" size={14} color={Theme.DANGER_COLOR} />;
  }
  return null;
}

/** Whether the payment is linked to a receipt with the same amount. */
export const hasEqualReceipt = ({ matched_mode }: Pick<TradeLogRecord, 'matched_mode'>) =>
  matched_mode === 'auto_equal' || matched_mode === 'manual_equal';
