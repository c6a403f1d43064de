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
import { asRequestError, failureReason } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { markFirstLoan } from './first_loans';
import { paymentCueScene } from './PaymentCueScreen';
import { loanPageUrl, type Purchase, paymentQuestion } from './purchase';

/** The text after the legal person's name. */
const REVIEW_DUE =
  '的额度已享有一年，银行要求进行额度年审，在未完成年审前，将无法支付货款。银行年审会参考法人过往金融使用情况进行调额，请法人完成操作后留意查收银行短信。';

/** For `catch`: throws the error again, with the text `failure` if it has no message. */
const withMessage =
  (failure: string) =>
  (cause: unknown): never => {
    const error = asRequestError(cause);
    throw { ...error, message: failureReason(error) || failure };
  };

/** The step guide that explains the first loan before the payment goes on. */
interface StepGuide {
  /** Goes on with the payment. */
  finish: () => void;
  /** Gives up the payment. */
  cancel: () => void;
}

interface PayingOptions {
  /** Id of the order. */
  id: Id;
  loadPurchase: () => Promise<Purchase>;
  /** Loads the payments again. */
  refresh: () => void;
  /** Shows what another legal person has to do on their own phone. */
  downloadPopup: RefObject<DownloadAppPopupRef | null>;
}

/** Checks a payment, opens the page for its loan, and then asks the user for the result. */
export function usePaying({ id, loadPurchase, refresh, downloadPopup }: PayingOptions) {
  const { staff } = useLaunch();
  const router = useRouter();
  const retailer = staff.retailer;
  const org_code = retailer.code;
  const [stepGuide, setStepGuide] = useState<StepGuide | null>(null);
  const [asksUserForResult, setAsksUserForResult] = useState(false);
  const [hasOpenedLoanPage, setOpenedLoanPage] = useState(false);

  /**
   * Opens the scene where the user signs the contract, or has the credit line reviewed. Another legal person has to do
   * so on their own phone.
   */
  function askLegalPersonTo(step: 'sign' | 'review', payment: PurchaseOrderPayment) {
    const isReview = step === 'review';
    const { owner_name: nick_name, owner_phone: phone, financial_credit_account } = payment;
    if (phone !== staff.phone) {
      downloadPopup.current?.show({ nick_name, phone, txt: isReview ? REVIEW_DUE : undefined });
      return;
    }
    router.open(paymentCueScene, {
      id,
      is_annual_verification: isReview ? '1' : '0',
      financial_credit_account_id: financial_credit_account.id,
    });
  }

  /** Whether the legal person can use the credit line. If not, the user is told what to do. */
  async function checkCredit(payment: PurchaseOrderPayment): Promise<boolean> {
    const { owner_name: name, owner_phone: phone, financial_credit_account } = payment;
    const { id: account } = financial_credit_account;
    if (!account) throw { message: '付款单不完整，请刷新后再试' };
    const user = { org_code, phone: staff.phone };
    const [{ state: hasAskedToEnd }, userAsLegalPerson] = await Promise.all([
      BusinessContractApi.getOwnerSettleState({ org_code, name, phone }).catch(
        withMessage('获取支付信息失败，请稍后重试'),
      ),
      BusinessContractApi.getOwnerName(user).catch(withMessage('获取登录信息失败，请稍后重试')),
    ]);
    if (hasAskedToEnd) {
      alertCooperationEnds(name);
      return false;
    }

    // `getHavePayedRecords` tells whether the contract is signed.
    const contract = await BusinessContractApi.getHavePayedRecords({
      ...user,
      name: userAsLegalPerson.name,
      financial_credit_account_id: account,
    }).catch(withMessage('获取信息失败，请稍后重试'));
    if (!contract.result) {
      askLegalPersonTo('sign', payment);
      return false;
    }

    const creditLine = await BusinessContractApi.getIsAnnualVerification({ id: account }).catch(
      withMessage('获取信息失败，请稍后重试'),
    );
    if (creditLine.is_annual_verification === '1') {
      askLegalPersonTo('review', payment);
      return false;
    }
    return true;
  }

  /** Returns the payment with its present amount, or null if it can't be paid now. */
  async function checkPayment(payment: PurchaseOrderPayment): Promise<PurchaseOrderPayment | null> {
    if (!(await checkCredit(payment))) return null;
    const present = await PurchaseOrderApi.payment({ id, payment_id: payment.id, retailer });
    // A payment is "locked" until it is paid.
    if (present.state === 'locked') return { ...payment, amount: present.amount ?? payment.amount };
    // The payment may have been made on another phone.
    refresh();
    return null;
  }

  /** Explains a loan if it is the first of its kind on this phone. Returns whether the payment goes on. */
  async function explainFirstLoan(buzType?: string): Promise<boolean> {
    const isFirstLoan = await markFirstLoan(buzType);
    if (!isFirstLoan) return true;
    const goesOn = await new Promise<boolean>((resolve) =>
      setStepGuide({ finish: () => resolve(true), cancel: () => resolve(false) }),
    );
    setStepGuide(null);
    return goesOn;
  }

  const ifStillHere = useStillHere(id);
  const [pay, isBusy] = useAsyncAction(async (shown: PurchaseOrderPayment) => {
    const payment = await ifStillHere(withLoadingToast(() => checkPayment(shown)));
    if (!payment) return;
    const purchase = await ifStillHere(loadPurchase());
    const question = questionWithDetails(
      paymentQuestion(purchase, payment.amount),
      `付款人：${payment.financial_credit_account.person_name}`,
    );
    if (!(await Notification.confirm(question))) return;
    if (!(await ifStillHere(explainFirstLoan(purchase.buz_type)))) return;
    Page.jump(loanPageUrl({ orgCode: org_code, orderId: id, payment }), () => {
      setOpenedLoanPage(true);
      setAsksUserForResult(true);
    });
  });

  /** Loads the payments again. Their states show the result, whatever the user has answered. */
  const showResult = () => {
    setAsksUserForResult(false);
    refresh();
  };

  return { pay, isBusy, stepGuide, asksUserForResult, showResult, hasOpenedLoanPage };
}
