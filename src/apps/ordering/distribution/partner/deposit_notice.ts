/*
 * Turns the outcome of a deposit check and a service fee check into the title, texts and button
 * labels of a notice. Texts and buttons are gathered separately from the same two flags, so both
 * shortages can appear in one notice, and each list has a fallback for when nothing was added.
 */
import type { DepositCheck } from '#features/purchase_orders/actions.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import { formatPlainMoney } from '#shell/common/money.ts';

const { DWM_BANK_CODE, XIB_BANK_CODE } = PurchaseOrderConstants;

/** The texts and buttons that tell a distributor why an approval has failed. */
export function depositNotice({
  message,
  deposit_check_result: deposit,
  service_fee_check_result: fee,
}: DepositCheck) {
  // Only an explicit `false` counts as a shortage. A check that is missing from the answer is
  // treated as passed.
  const lacksDeposit = deposit?.enough === false;
  const lacksFee = fee?.enough === false;
  const bank = deposit?.funder_code;
  const [need, more, gap] = [deposit?.need_amount, deposit?.suggest_amount, fee?.gap].map(
    (fen) => `${formatPlainMoney(fen)}元`,
  );
  const texts: string[] = [];
  if (lacksDeposit && bank === DWM_BANK_CODE) {
    texts.push(
      `请登录澄川银行APP将保证金充值到至少${need}。`,
      `您还有其他待审核的铺货，直接充值${more}可保障后续铺货顺利进行。`,
    );
  }
  if (lacksDeposit && bank === XIB_BANK_CODE) {
    texts.push(
      `此次铺货缺少保证金${need}，无法铺货，请先充值。您还有其他待审核的铺货，可直接充值${more}保证后续铺货顺利进行。`,
    );
  }
  if (lacksFee) texts.push(`此次铺货缺少服务费${gap}，无法铺货，请先充值。`);

  const buttons: string[] = [];
  // The other bank takes deposits only in an app of its own.
  if (lacksDeposit && bank === XIB_BANK_CODE) buttons.push('去充值保证金');
  if (lacksFee && (bank === XIB_BANK_CODE || bank === DWM_BANK_CODE)) buttons.push('去充值服务费');
  // A deposit lacking at the DWM bank, with no fee lacking, ends here: it has texts but no button
  // to recharge.
  if (!buttons.length) buttons.push('我知道了');

  const short = [lacksDeposit && '保证金', lacksFee && '服务费'].filter(Boolean);
  if (!texts.length) texts.push(message || '请稍后重试，或联系客服。');
  return { title: short.length > 0 ? `${short.join('和')}不足` : '审核失败', texts, buttons };
}
