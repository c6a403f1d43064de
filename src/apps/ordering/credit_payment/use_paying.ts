import { type RefObject, useState } from 'react';
import { useOnce } from '#components/buttons/use_once.ts';
import type { DownloadAppPopupRef } from '#features/legal_persons/DownloadAppPopup.tsx';
import { BusinessContractApi, tellLeaving } from '#features/legal_persons/legal_persons.ts';
import { PurchaseOrderApi, type PurchaseOrderPayment } from '#features/purchase_orders/api.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/rules.ts';
import { questionAbout } from '#shell/common/question_about.ts';
import { useLaunch } from '#shell/launch.ts';
import { useHold, useRouter } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { asRequestError, reasonOf } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast, whileLoading } from '#shell/services/toast.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { isFirstLoan } from './first_loans';
import { paymentCueScene } from './PaymentCueScreen';
import { loanPage, type Purchase, paymentQuestion, UNKNOWN_AMOUNT } from './purchase';
import { platformLoans, sentLoans } from './sent_loans';

const REVIEW_DUE =
  '的额度已享有一年，银行要求进行额度年审，在未完成年审前，将无法支付货款。银行年审会参考法人过往金融使用情况进行调额，请法人完成操作后留意查收银行短信。';

/** For a request whose failure may have no message of its own. */
const orSay =
  (failure: string) =>
  (cause: unknown): never => {
    const error = asRequestError(cause);
    throw { ...error, message: reasonOf(error) || failure };
  };

/** It is known how much is to be borrowed. */
type DuePayment = PurchaseOrderPayment & { amount: number };

interface Paying {
  id: Id;
  payments: PurchaseOrderPayment[];
  /** What is bought; asked for when it is needed. */
  purchase: () => Promise<Purchase>;
  /** Asks for the payments anew. */
  refresh: () => void;
  /** Tells legal persons other than the user what to do. */
  download: RefObject<DownloadAppPopupRef | null>;
}

/** Leads a payment from its checks to the bank's page, and asks how it went there. */
export function usePaying({ id, payments, purchase, refresh, download }: Paying) {
  const { staff } = useLaunch();
  const router = useRouter();
  const retailer = staff.retailer;
  const org_code = retailer.code;
  const loans = sentLoans(org_code, id);
  /** Answers whether the payment goes on, once the first loan is explained. */
  const [explained, setExplained] = useState<((goesOn: boolean) => void) | null>(null);
  /** The payment whose page was opened. */
  const [opened, setOpened] = useState<PurchaseOrderPayment | null>(null);
  const [hasPaid, setPaid] = useState(false);

  /** The payment as it stands, if it can be paid now; otherwise the user learns what is in the way. */
  async function check(payment: PurchaseOrderPayment): Promise<DuePayment | null> {
    const { owner_name: name, owner_phone: phone, financial_credit_account } = payment;
    const { id: account } = financial_credit_account;
    if (!payment.id || !account) throw { message: '付款单不完整，请刷新后再试' };
    const { state: isEnding } = await BusinessContractApi.getOwnerSettleState({
      org_code,
      name,
      phone,
    }).catch(orSay('获取支付信息失败，请稍后重试'));
    if (isEnding) {
      tellLeaving(name);
      return null;
    }

    const leadToSigning = (isReview: boolean) => {
      if (phone !== staff.phone) {
        download.current?.show({ nick_name: name, phone, txt: isReview ? REVIEW_DUE : undefined });
      } else {
        router.open(paymentCueScene, {
          id,
          is_annual_verification: isReview ? '1' : '0',
          financial_credit_account_id: account,
        });
      }
      return null;
    };
    const user = { org_code, phone: staff.phone };
    const person = await BusinessContractApi.getOwnerName(user).catch(
      orSay('获取登录信息失败，请稍后重试'),
    );
    const failure = orSay('获取信息失败，请稍后重试');
    const contract = await BusinessContractApi.getHavePayedRecords({
      ...user,
      name: person.name,
      financial_credit_account_id: account,
    }).catch(failure);
    if (!contract.result) return leadToSigning(false);
    const line = await BusinessContractApi.getIsAnnualVerification({ id: account }).catch(failure);
    if (line.is_annual_verification === '1') return leadToSigning(true);

    // Asked last: it may have been paid elsewhere meanwhile.
    return findDue(payment);
  }

  /** The payment as it stands; nothing where nobody can pay it any more. */
  async function findDue(payment: PurchaseOrderPayment): Promise<DuePayment | null> {
    const present = await PurchaseOrderApi.payment({ id, payment_id: payment.id, retailer });
    const { state, financial_credit_account: payer } = present;
    const amount = present.amount ?? payment.amount;
    if (payer && !isSameId(payer.id, payment.financial_credit_account.id)) {
      refresh();
      throw { message: '付款人刚刚有变动，请核对后再支付' };
    }
    if (state !== 'locked') {
      await loans.forget(payment);
      refresh();
      return null;
    }
    await loans.refuseSecond(payment, payments);
    if (!amount || amount < 0) throw { message: UNKNOWN_AMOUNT };
    // The payers may have been chosen anew.
    if (amount !== payment.amount) refresh();
    return { ...payment, amount };
  }

  async function prepare(shown: PurchaseOrderPayment) {
    const goods = await purchase();
    const payment = await check(shown);
    if (!payment) return null;
    const total = payments.reduce((sum, { amount }) => sum + Number(amount), 0);
    const platform =
      goods.buz_type === PurchaseOrderConstants.EOS_LOAN && platformLoans(org_code, total);
    const warning =
      (await loans.warningOf(payment, payments)) ||
      (platform && (await platform.warningOf('采货台'))) ||
      '';
    return { goods, payment, platform, warning };
  }

  async function explain(buzType?: string): Promise<boolean> {
    if (!(await isFirstLoan(buzType))) return true;
    const goesOn = await new Promise<boolean>((answer) => setExplained(() => answer));
    setExplained(null);
    return goesOn;
  }

  const here = useHere(id);
  const [pay, isBusy] = useOnce(async (shown: PurchaseOrderPayment) => {
    const ready = await here(whileLoading(() => prepare(shown)));
    if (!ready) return;
    const { goods, payment, platform, warning } = ready;
    const question = questionAbout(
      warning + paymentQuestion(goods, payment.amount),
      `付款人：${payment.financial_credit_account.person_name}`,
    );
    if (!(await Notification.confirm(question))) return;
    if (!(await here(explain(goods.buz_type)))) return;
    // The question and the explanation may have stood for long.
    const due = await here(findDue(payment));
    if (due?.amount !== payment.amount) return Toast.info('付款单已变化，请核对后再支付');
    await loans.open(payment, loanPage({ orgCode: org_code, orderId: id, payment }), () => {
      setPaid(true);
      setOpened(payment);
      if (platform) void platform.note('铺货管理');
    });
  });

  useHold(isBusy);

  const [answer] = useOnce(async () => {
    if (!opened) return;
    setOpened(null);
    await loans.returned(opened);
    refresh();
  });

  return { pay, isBusy, explained, isOpened: !!opened, answer, hasPaid };
}
