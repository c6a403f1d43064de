import { type RefObject, useState } from 'react';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import type { DownloadAppPopupRef } from '#features/legal_persons/DownloadAppPopup.tsx';
import {
  alertCooperationEnds,
  BusinessContractApi,
} from '#features/legal_persons/legal_persons.ts';
import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import type { PurchaseOrderPayment } from '#features/purchase_orders/records.ts';
import { questionWithDetails } from '#shell/common/question_with_details.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { asRequestError, errorMessage } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { isFirstLoan } from './first_loans';
import { paymentCueScene } from './PaymentCueScreen';
import { loanPage, type Purchase, paymentQuestion } from './purchase';

const REVIEW_DUE =
  '的额度已享有一年，银行要求进行额度年审，在未完成年审前，将无法支付货款。银行年审会参考法人过往金融使用情况进行调额，请法人完成操作后留意查收银行短信。';

/** Gives a failure this text, unless it has a message of its own. */
const orSay =
  (failure: string) =>
  (cause: unknown): never => {
    const error = asRequestError(cause);
    throw { ...error, message: errorMessage(error) || failure };
  };

interface Paying {
  /** The order. */
  id: Id;
  /** Loads the goods of the order. */
  purchase: () => Promise<Purchase>;
  /** Loads the payments again. */
  refresh: () => void;
  /** Tells another legal person what to do on his own phone. */
  download: RefObject<DownloadAppPopupRef | null>;
}

/** Takes a payment through its checks to the bank's page, and then asks for the result. */
export function usePaying({ id, purchase, refresh, download }: Paying) {
  const { staff } = useLaunch();
  const router = useRouter();
  const retailer = staff.retailer;
  const org_code = retailer.code;
  /** Ends the explanation of the first loan, and tells whether the payment goes on. */
  const [explained, setExplained] = useState<((goesOn: boolean) => void) | null>(null);
  const [isAskingResult, setAskingResult] = useState(false);
  /** The page of a payment was opened from here. */
  const [hasPaid, setPaid] = useState(false);

  /** Leads to the contract, or to the review of the credit line. Other legal persons do it on their own phones. */
  function leadToSigning(payment: PurchaseOrderPayment, isReview: boolean) {
    const { owner_name: nick_name, owner_phone: phone, financial_credit_account } = payment;
    if (phone !== staff.phone) {
      download.current?.show({ nick_name, phone, txt: isReview ? REVIEW_DUE : undefined });
    } else {
      router.open(paymentCueScene, {
        id,
        is_annual_verification: isReview ? '1' : '0',
        financial_credit_account_id: financial_credit_account.id,
      });
    }
    return null;
  }

  /** Gives the payment with its present amount. Where it can't be paid now, the user is told why. */
  async function check(payment: PurchaseOrderPayment): Promise<PurchaseOrderPayment | null> {
    const { owner_name: name, owner_phone: phone, financial_credit_account } = payment;
    const { id: account } = financial_credit_account;
    if (!account) throw { message: '付款单不完整，请刷新后再试' };
    const user = { org_code, phone: staff.phone };
    const [settlement, person] = await Promise.all([
      BusinessContractApi.getOwnerSettleState({ org_code, name, phone }).catch(
        orSay('获取支付信息失败，请稍后重试'),
      ),
      BusinessContractApi.getOwnerName(user).catch(orSay('获取登录信息失败，请稍后重试')),
    ]);
    if (settlement.state) {
      alertCooperationEnds(name);
      return null;
    }

    const failure = orSay('获取信息失败，请稍后重试');
    const contract = await BusinessContractApi.getHavePayedRecords({
      ...user,
      name: person.name,
      financial_credit_account_id: account,
    }).catch(failure);
    if (!contract.result) return leadToSigning(payment, false);
    const line = await BusinessContractApi.getIsAnnualVerification({ id: account }).catch(failure);
    if (line.is_annual_verification === '1') return leadToSigning(payment, true);

    // Asked last: it may have been paid elsewhere meanwhile.
    const present = await PurchaseOrderApi.payment({ id, payment_id: payment.id, retailer });
    if (present.state === 'locked') return { ...payment, amount: present.amount ?? payment.amount };
    refresh();
    return null;
  }

  async function explain(buzType?: string): Promise<boolean> {
    if (!(await isFirstLoan(buzType))) return true;
    const goesOn = await new Promise<boolean>((answer) => setExplained(() => answer));
    setExplained(null);
    return goesOn;
  }

  const ifStillHere = useStillHere(id);
  const [pay, isBusy] = useAsyncAction(async (shown: PurchaseOrderPayment) => {
    const payment = await ifStillHere(withLoadingToast(() => check(shown)));
    if (!payment) return;
    const goods = await ifStillHere(purchase());
    const question = questionWithDetails(
      paymentQuestion(goods, payment.amount),
      `付款人：${payment.financial_credit_account.person_name}`,
    );
    if (!(await Notification.confirm(question))) return;
    if (!(await ifStillHere(explain(goods.buz_type)))) return;
    Page.jump(loanPage({ orgCode: org_code, orderId: id, payment }), () => {
      setPaid(true);
      setAskingResult(true);
    });
  });

  /** Whatever the user answers, the loaded payments tell the result. */
  const showResult = () => {
    setAskingResult(false);
    refresh();
  };

  return { pay, isBusy, explained, isAskingResult, showResult, hasPaid };
}
