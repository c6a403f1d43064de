import type { RefusedApproval } from '#features/purchase_orders/actions.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import { formatPlainMoney } from '#shell/common/money.ts';

const { DWM_BANK_CODE, XIB_BANK_CODE } = PurchaseOrderConstants;

/** The button that only closes the notice. Every other button leads to the account to recharge. */
export const CLOSE_BUTTON = '我知道了';

const yuan = (fen?: number) => `${formatPlainMoney(fen)}元`;

/** The texts and buttons that tell a distributor why an approval has failed. */
export function refusalNotice({
  message,
  deposit_check_result: deposit,
  service_fee_check_result: fee,
}: RefusedApproval) {
  const lacksDeposit = deposit?.enough === false;
  const lacksFee = fee?.enough === false;
  const isDwm = deposit?.funder_code === DWM_BANK_CODE;
  const isXib = deposit?.funder_code === XIB_BANK_CODE;

  const texts: string[] = [];
  if (lacksDeposit && isDwm) {
    texts.push(
      `请登录澄川银行APP将保证金充值到至少${yuan(deposit.need_amount)}。`,
      `您还有其他待审核的铺货，直接充值${yuan(deposit.suggest_amount)}可保障后续铺货顺利进行。`,
    );
  }
  if (lacksDeposit && isXib) {
    texts.push(
      `此次铺货缺少保证金${yuan(deposit.need_amount)}，无法铺货，请先充值。您还有其他待审核的铺货，可直接充值${yuan(deposit.suggest_amount)}保证后续铺货顺利进行。`,
    );
  }
  if (lacksFee) texts.push(`此次铺货缺少服务费${yuan(fee.gap)}，无法铺货，请先充值。`);
  if (!texts.length) texts.push(message || '请稍后重试，或联系客服。');

  const buttons: string[] = [];
  // Deposits at the DWM bank are recharged in the bank's own app.
  if (lacksDeposit && isXib) buttons.push('去充值保证金');
  // With a deposit at any other bank, nothing can be recharged from here.
  if (lacksFee && (isXib || isDwm)) buttons.push('去充值服务费');
  if (!buttons.length) buttons.push(CLOSE_BUTTON);

  const lacking = [lacksDeposit && '保证金', lacksFee && '服务费'].filter(Boolean);
  return { title: lacking.length > 0 ? `${lacking.join('和')}不足` : '审核失败', texts, buttons };
}
