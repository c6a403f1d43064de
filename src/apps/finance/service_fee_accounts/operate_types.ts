import type { GlyphName } from '#components/icon/Glyph.tsx';
import { Settings } from '#settings.ts';
import type { ServiceFeeDetailLine } from './store/service_fees';

/** The kinds of lines in a statement, in the order of the filter. A line's kind is in `tab`, not in `operate_type`. */
export const OPERATE_TYPE = [
  { index: 0, label: '存入', code: 'deposit' },
  { index: 1, label: '支出', code: 'paid' },
  { index: 2, label: '解锁', code: 'surplus' },
  { index: 3, label: '锁定', code: 'locked' },
];

/** What each `operate_type` of a line stands for. */
export const OPERATE_TYPE_VALUE: Record<string, string> = {
  SERVICE_FEE_DEPOSIT: '铺货补充服务费',
  DAILY_DEDUCT_SERVICE_FEE: '日结贴息',
  SERVICE_FEE_RETURN: '还款后结余服务费',
  DISPOSABLE_LOCK_SERVICE_FEE: '铺货锁定余额',
  REFERRAL_BONUSES: '介绍新的门店奖励',
  SERVICE_FEE_ADJUST: '打款后调整服务费',
};

/** A small picture for shared statements, as base64. */
export const thumb_image = Settings.statementPicture;

const icons: Record<string, GlyphName> = {
  SERVICE_FEE_DEPOSIT: 'plus-circle-outline',
  SERVICE_FEE_RETURN: 'lock-open-outline',
  DISPOSABLE_LOCK_SERVICE_FEE: 'lock-outline',
  REFERRAL_BONUSES: 'plus-circle-outline',
};
/** The values of `operate_type` for adjustments, which add or subtract money. */
const adjustments = ['SERVICE_FEE_ADJUST', 'SERVICE_FEE_MANUAL_ADJUSTMENT'];

export const iconOf = ({ operate_type, amount }: ServiceFeeDetailLine): GlyphName =>
  adjustments.includes(operate_type) && amount > 0
    ? 'plus-circle-outline'
    : (icons[operate_type] ?? 'minus-circle-outline');
