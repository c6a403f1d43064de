/*
 * Loads the proposed payers of an order and lets the user keep the proposal or choose otherwise
 * before paying. The screen owns the query and the loading, the form owns the choice, and the
 * button works out from both what has to be saved. One query object serves to load the payers and
 * later to save them, so both concern the same order, partner and retailer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { smartPaymentScene } from '#apps/ordering/credit_payment/SmartPaymentScreen.tsx';
import { TotalBand } from '#apps/ordering/credit_payment/TotalBand.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import type { OwnersQuery } from '#features/purchase_orders/api.ts';
import type { PayerAllocation } from '#features/purchase_orders/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { type PayerChoice, readChoice } from '../store/payer_choice';
import { createPayment, owners } from '../store/payers';
import { type AllocationProps, PayerOptions } from './PayerOptions';

interface ChoosePayerProps {
  /** Id of the order. */
  id: Id;
  /** Code of the partner that collects the money. */
  partner_code: string;
  /**
   * Is only passed on to the band with the total, and has no part in loading or saving.
   */
  buz_type?: string;
}

/** Lets the retailer choose who pays an order: several legal persons as proposed, or a single one. */
function ChoosePayerScreen({ id, partner_code, buz_type }: ChoosePayerProps) {
  // The retailer comes from the signed-in staff, not from the properties of the scene.
  const org_code = useLaunch().staff.retailer.code;
  const query = { partner_code, id, org_code };
  const store = useLoaded(owners, query);
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store}>
        {(allocation: PayerAllocation) => (
          // The key resets the user's choice when the payers have changed on the server.
          <PayerForm
            key={JSON.stringify(allocation)}
            {...{ allocation, query, buz_type }}
            refreshControl={pullToRefresh(store)}
          />
        )}
      </LoadedView>
    </View>
  );
}

interface PayerFormProps {
  buz_type?: string;
  allocation: PayerAllocation;
  query: OwnersQuery;
  refreshControl: ReturnType<typeof pullToRefresh>;
}

/**
 * Holds the choice below the loading view, where the key can discard it. Kept in the screen
 * itself, it would outlive a change of the payers.
 */
function PayerForm({ allocation, query, buz_type, refreshControl }: PayerFormProps) {
  // Empty until the user chooses something. `readChoice` interprets it together with the
  // allocation.
  const [choice, setChoice] = useState<PayerChoice>({});
  return (
    <>
      <ScrollView refreshControl={refreshControl}>
        <TotalBand amount={allocation.total_amount} buzType={buz_type} />
        <PayerOptions allocation={allocation} choice={choice} onChoose={setChoice} />
      </ScrollView>
      <PayButton {...{ query, allocation, choice }} />
    </>
  );
}

interface PayButtonProps extends AllocationProps {
  query: OwnersQuery;
}

/**
 * Decides between three ways to pay: go on without saving, save the proposal, or save the user's
 * own selection.
 */
function PayButton({ query, allocation, choice }: PayButtonProps) {
  const router = useRouter();
  // `createPayment` saves the choice, and then opens the screen to pay on.
  const [savePayer, isSaving] = useSaving(createPayment, { stay: true });
  // Derived anew at each render, so the button can't lag behind the choice or the loaded
  // allocation.
  const { takesProposal, selected, isUnchanged, canPay } = readChoice(allocation, choice);
  const { id } = query;
  const { total_amount } = allocation;
  const pay = () => {
    // Nothing has to be saved if the choice is what the server already has, so the payment screen
    // is opened directly.
    if (isUnchanged) return router.open(smartPaymentScene, { id });
    const order = { id, total_amount };
    // `choose` is sent only when the user departs from the proposal. Its absence is what tells the
    // two cases apart in the request.
    const params = takesProposal ? order : { ...order, choose: selected };
    // The query supplies the order, partner and retailer again, beside the `params` to be saved.
    return savePayer({ ...query, params });
  };
  // The button is also disabled while saving, so a second press can't send the choice twice. Its
  // color follows `canPay` alone and doesn't change during that time.
  return (
    <View style={[local.foot, styles.safeAreaInsetBottom]}>
      <Button
        text="去支付"
        color={canPay ? Theme.CORVAN_DEPUTY_COLOR : Theme.GRAY_5}
        disabled={!canPay || isSaving}
        style={local.pay}
        onPress={pay}
      />
    </View>
  );
}

export const choosePayerScene = scene({
  key: 'choosePayment',
  title: '选择付款人',
  screen: ChoosePayerScreen,
  navBarStyle: styles.newNavBarStyle,
});

/**
 * The white background belongs to the foot, not the button, so it also fills the safe area below
 * it.
 */
const local = StyleSheet.create({
  foot: { backgroundColor: Theme.WHITE },
  pay: { margin: Theme.PADDING_MD },
});
