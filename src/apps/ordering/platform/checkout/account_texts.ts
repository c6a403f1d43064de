import { formatPlainMoney } from '#shell/common/money.ts';
import { type CheckoutAccount, isUsable } from './ways_to_pay';

interface AccountTexts {
  /** Follows the person's name. */
  suffix: string;
  quota?: string;
  /** Names what a press opens, or why the account can't pay. An account that can pay has a check box instead. */
  tag?: string;
  isBad?: boolean;
}

const SHORT: Pick<AccountTexts, 'tag' | 'isBad'> = { tag: '可用额度不足', isBad: true };

function granted(account: CheckoutAccount): AccountTexts {
  const { disabled, margin, quota_activation_state: activation } = account;
  if (activation === 'paying') {
    return { suffix: '(额度激活中)', tag: '查看详情', ...(disabled && SHORT) };
  }
  if (activation) {
    return { suffix: '(额度激活失败)', tag: '重新激活', isBad: true, ...(disabled && SHORT) };
  }
  const after = account.activation_available_after_amount;
  const rest = account.inactive_amount
    ? `激活后可用${formatPlainMoney(after, '￥')}`
    : '已全部激活';
  return {
    suffix: `(可用${formatPlainMoney(account.available_amount, '￥')})`,
    quota: `额度${formatPlainMoney(account.credit_amount, '￥')} ${rest}`,
    ...(margin && { tag: '缴纳保证金' }),
    ...(disabled && SHORT),
  };
}

/** The texts of a legal person's credit account at the checkout. */
export function accountTexts(account: CheckoutAccount): AccountTexts {
  switch (account.state) {
    case 0:
      return { suffix: '(银行审批拒绝)', tag: '额度不可用', isBad: true };
    case 1:
      return { suffix: '(资料收集中)', tag: '继续填写' };
    case 2:
      return { suffix: '(银行额度审批中)', tag: '查看详情' };
    case 3:
      return granted(account);
    default:
      return { suffix: '' };
  }
}

type Press = 'choose' | 'orders' | 'failed' | 'deposit' | 'material';

/** What a press on the account does. */
export function pressOf(account: CheckoutAccount): Press | null {
  if (account.disabled) return null;
  if (isUsable(account) && !account.quota_activation_state) return 'choose';
  if (account.state === 1 || account.state === 2) return 'material';
  if (account.state !== 3) return null;
  if (account.quota_activation_state === 'paying') return 'orders';
  return account.quota_activation_state ? 'failed' : 'deposit';
}
