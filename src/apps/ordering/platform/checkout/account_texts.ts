import { formatPlainMoney } from '#shell/common/money.ts';
import { CreditStates } from '../order_records';
import { type CheckoutAccount, isUsable } from './payment_methods';

const { REFUSED, COLLECTING_MATERIAL, IN_REVIEW, GRANTED } = CreditStates;

interface AccountTexts {
  /** Follows the person's name. */
  suffix: string;
  quota?: string;
  /** Says what a press opens, or why the account can't pay. */
  tag?: string;
  /** Shows the tag in red. */
  isBad?: boolean;
}

/** The texts of a legal person's credit account at the checkout. */
export function accountTexts(account: CheckoutAccount): AccountTexts {
  switch (account.state) {
    case REFUSED:
      return { suffix: '(银行审批拒绝)', tag: '额度不可用', isBad: true };
    case COLLECTING_MATERIAL:
      return { suffix: '(资料收集中)', tag: '继续填写' };
    case IN_REVIEW:
      return { suffix: '(银行额度审批中)', tag: '查看详情' };
    case GRANTED: {
      const texts = grantedTexts(account);
      return account.disabled ? { ...texts, tag: '可用额度不足', isBad: true } : texts;
    }
    default:
      return { suffix: '' };
  }
}

function grantedTexts(account: CheckoutAccount): AccountTexts {
  // State of the deposit that activates the quota: "paying", "pay_failed", or otherwise empty.
  const activation = account.quota_activation_state;
  if (activation === 'paying') return { suffix: '(额度激活中)', tag: '查看详情' };
  if (activation) return { suffix: '(额度激活失败)', tag: '重新激活', isBad: true };
  const availableLater = formatPlainMoney(account.activation_available_after_amount, '￥');
  const activationText = account.inactive_amount ? `激活后可用${availableLater}` : '已全部激活';
  return {
    suffix: `(可用${formatPlainMoney(account.available_amount, '￥')})`,
    quota: `额度${formatPlainMoney(account.credit_amount, '￥')} ${activationText}`,
    tag: account.needsDeposit ? '缴纳保证金' : undefined,
  };
}

type AccountAction =
  'choose' | 'openDepositOrder' | 'explainFailedDeposit' | 'openDepositGuide' | 'openMaterial';

/** What a press on a credit account does. Null if the account can't be pressed. */
export function accountAction(account: CheckoutAccount): AccountAction | null {
  const { state, disabled, quota_activation_state: activation } = account;
  if (disabled) return null;
  if (state === COLLECTING_MATERIAL || state === IN_REVIEW) return 'openMaterial';
  if (state !== GRANTED) return null;
  if (activation === 'paying') return 'openDepositOrder';
  if (activation) return 'explainFailedDeposit';
  return isUsable(account) ? 'choose' : 'openDepositGuide';
}
