import { StyleSheet, View } from 'react-native';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { ContractCue } from './ContractCue';
import { Cue } from './Cue';
import { QuestionDialog } from './QuestionDialog';
import { ownContract } from './signing';
import { useReturnToPayments, useSigningPage } from './use_signing_page';

interface PaymentCueProps {
  /** Id of the order that is being paid. */
  id?: Id;
  /** "1" if the bank has to review the credit line before the payment. */
  is_annual_verification?: string | number;
  financial_credit_account_id?: Id;
  /** Whether a link has opened the screen. The mini app then closes once the contract is signed. */
  isLinked?: boolean;
}

/** Asks a legal person to sign the contract, or to have the credit line reviewed, before a payment. */
function PaymentCueScreen(props: PaymentCueProps) {
  const { staff } = useLaunch();
  const { id, isLinked, is_annual_verification, financial_credit_account_id } = props;
  const isReviewDue = String(is_annual_verification) === '1';
  const store = useLoaded(ownContract, {
    org_code: staff.org.code,
    phone: staff.phone,
    financial_credit_account_id,
  });
  return (
    <View style={local.page}>
      <LoadedView store={store}>
        {({ name, isSigned }) => {
          if (!isSigned) return <ContractCue id={isLinked ? undefined : id} name={name} />;
          // The screen stays empty if the user has nothing left to do.
          return isReviewDue && <ReviewCue id={id} />;
        }}
      </LoadedView>
    </View>
  );
}

/** Asks the user to have the credit line reviewed by the bank. */
function ReviewCue({ id }: { id?: Id }) {
  const { nick_name, org } = useLaunch().staff;
  const router = useRouter();
  const returnToPayments = useReturnToPayments(id);
  const { sign: startReview, asksUserForResult } = useSigningPage(() =>
    urlAppend('/api/finance_account_dwm/api/dwm/dwm_credit', {
      org_code: org.code,
      is_annual_verification: true,
      owner_name: nick_name,
      showNavBar: true,
      keepDefaultUA: true,
      banCrossWalk: true,
      web_redirect_url: 'DistributionManagementApp',
    }),
  );
  return (
    <>
      <Cue
        message={`当前法人：${nick_name}，因您额度已享有一年，银行要求进行额度年审，在未完成年审前，将无法支付货款。银行年审会参考您过往金融使用情况进行调额，请您完成操作后留意查收银行短信。`}
        okText="进行年审"
        onOk={startReview}
        cancelText="返回"
        cancelButtonType="ghost"
        onCancel={router.back}
      />
      <QuestionDialog
        visible={asksUserForResult}
        title="确认年审结果"
        // Both answers lead back to the payments. Each payment checks whether a review is still due.
        no={{ text: '未完成', onPress: returnToPayments }}
        yes={{ text: '已完成', onPress: returnToPayments }}
      />
    </>
  );
}

export const paymentCueScene: Scene<PaymentCueProps> = {
  key: 'cue',
  title: '提示',
  screen: PaymentCueScreen,
  navBarStyle: styles.newNavBarStyle,
};

/** Creates the scene `cue`. If a link starts the mini app with this scene, the scene gets the link's parameters. */
export function linkedCueScene({ params }: Launch): Scene<PaymentCueProps> {
  const { initialScene, title, id, is_annual_verification, financial_credit_account_id } = params;
  if (initialScene !== 'cue') return paymentCueScene;
  return {
    ...paymentCueScene,
    initial: true,
    title: title ?? paymentCueScene.title,
    props: { id, is_annual_verification, financial_credit_account_id, isLinked: true },
  };
}

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
