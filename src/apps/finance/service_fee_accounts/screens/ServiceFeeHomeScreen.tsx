/*
 * Loads the owner's account and runs the flows that start from it. A recharge creates an order,
 * opens the payment sheet with it and then puts a question behind the sheet; the answer reloads
 * the account. A withdrawal looks up the bank cards and opens the form with the first of them. The
 * sheet and the form are opened through refs and sit outside `LoadedView`, so they don't depend on
 * what it draws while the account loads.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Recharge, type RechargeRef } from '#components/payment/Recharge.tsx';
import { fenToYuanText } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { useLoaded } from '#store/hooks.ts';
import { createRecharge, feeAccount } from '../store/service_fees';
import { findSettlementCards } from '../store/withdrawals';
import { useAccountOwner } from '../use_account_owner';
import { PaymentQuestion } from './PaymentQuestion';
import { ServiceFeeAccountCard } from './ServiceFeeAccountCard';
import { serviceFeeHelpScene } from './ServiceFeeHelpScreen';
import { UsageNotes } from './UsageNotes';
import { WithdrawForm, type WithdrawFormRef } from './WithdrawForm';

/** Milliseconds until the payment sheet covers the screen. `PaymentQuestion` then opens behind the sheet. */
const SHEET_OPENING_TIME = 1000;

/** The account, with buttons to recharge and to withdraw. */
export function ServiceFeeHomeScreen() {
  const { mainHost } = useLaunch();
  const owner = useAccountOwner();
  const router = useRouter();
  const account = useLoaded(feeAccount, owner);
  const paymentSheet = useRef<RechargeRef>(null);
  const withdrawForm = useRef<WithdrawFormRef>(null);
  const [isQuestionOpen, setQuestionOpen] = useState(false);
  // A ref, because the id of the timer has to survive renders but must not cause one.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Runs when the screen unmounts. Without it, a pending timer would still try to open the
  // question on a screen that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  useSceneBar({
    right: <NavBarButton text="常见问题" onPress={() => router.open(serviceFeeHelpScene)} />,
  });

  // Both actions pass their request through this before they open anything over the screen.
  const ifStillHere = useStillHere();
  const [recharge, isRecharging] = useAsyncAction(async () => {
    // Only a suggestion: the user can change the amount in the payment sheet.
    const overdraft = Math.max(0, -account.result.available_amount);
    // With -2500 fen available, the overdraft is 2500: the order is created with 2500, and the
    // sheet starts with the text for 25 yuan. With 300 available, the overdraft is 0 and the sheet
    // starts without an amount.
    const order = await ifStillHere(createRecharge({ ...owner, amount: overdraft }));
    paymentSheet.current?._show({
      money: overdraft ? fenToYuanText(overdraft) : '',
      payRequestParams: {
        ...order,
        source: owner.role === 'retailer' ? 'velora' : 'corvan',
        account_code: owner.code,
        account_type: owner.role,
      },
      scene: 'service_fee',
      modifiable: true,
    });
    // Comes after the awaited order, so if creating it fails, neither the sheet nor the question
    // appears.
    timer.current = setTimeout(() => setQuestionOpen(true), SHEET_OPENING_TIME);
  }, '充值失败');
  const [openWithdrawForm, isLoadingCards] = useAsyncAction(async () => {
    const { id, available_amount } = account.result;
    // Takes the first card as the default. An empty list leaves `card` undefined, and the form
    // then starts with blank fields.
    const [card] = await ifStillHere(
      findSettlementCards({ id }).catch(() => {
        // Replaces the error of the request with a message that says which step failed. The form
        // isn't opened in that case.
        throw { message: '查询默认账户失败' };
      }),
    );
    // An overdrawn account offers 0, not a negative amount: -2500 becomes 0.
    withdrawForm.current?.show({ id, card, available: Math.max(0, available_amount) });
  });
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={account}>
        {(result) => (
          <ScrollView contentContainerStyle={local.content} refreshControl={pullToRefresh(account)}>
            <ServiceFeeAccountCard
              account={result}
              recharge={{ onPress: recharge, loading: isRecharging }}
              withdraw={{ onPress: openWithdrawForm, loading: isLoadingCards }}
            />
            <UsageNotes />
          </ScrollView>
        )}
      </LoadedView>
      {isQuestionOpen && (
        <PaymentQuestion
          onClose={(hasProblem) => {
            setQuestionOpen(false);
            // Reloads for either answer, because the balance may have changed whatever the user
            // reports.
            account.reload();
            if (hasProblem) router.open(serviceFeeHelpScene);
          }}
        />
      )}
      <WithdrawForm ref={withdrawForm} />
      <Recharge ref={paymentSheet} main_host={mainHost} hasResultScenes={false} />
    </View>
  );
}

const local = StyleSheet.create({
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
});
