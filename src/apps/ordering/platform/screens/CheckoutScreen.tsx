/*
 * Turns lines of the cart into an order. `CheckoutScreen` loads the draft, the credit accounts and
 * the addresses and refreshes them, while `CheckoutForm` holds what the buyer chose. The form
 * stores only the raw choices and works out the address and the payment method from them and the
 * latest data at each render, so a refresh can replace the data without resetting the form.
 * `submit` checks the input, creates the order and then moves to its detail screen.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AmountField } from '#components/form/AmountField.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { SceneVisibleContext, useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { CheckoutBar } from '../checkout/CheckoutBar';
import { CheckoutItems } from '../checkout/CheckoutItems';
import { ConsigneeCell } from '../checkout/ConsigneeCell';
import { PaymentMethodChooser } from '../checkout/PaymentMethodChooser';
import { checkoutInfo, instalmentsOf, methodOf } from '../checkout/payment_methods';
import type { Consignee, CreditAccount, OrderDraft, PaymentMethod } from '../order_records';
import { RepaymentPlanPopup, type RepaymentPlanPopupRef } from '../orders/RepaymentPlanPopup';
import { addresses } from '../store/addresses';
import { checkout } from '../store/checkout';
import { createOrder } from '../store/new_order';
import { useEvery } from '../use_every';
import { addressListScene } from './AddressListScreen';
import { helperScene } from './HelperScreen';
import { orderDetailScene } from './OrderDetailScreen';

interface CheckoutProps {
  /** Ids of the cart lines to order: "1,2,3". */
  cartItemIds: string;
  /** Whether the buyer can use a part of the new order's loan to pay back earlier loans. */
  offersDeferral: boolean;
}

const REFRESH_INTERVAL = 30_000;

/** The checkout. Prices, credit and addresses are refreshed every 30 seconds, and the buyer's choices stay. */
function CheckoutScreen({ cartItemIds, offersDeferral }: CheckoutProps) {
  const store = useLoaded(checkout, { cartItemIds });
  const addressStore = useLoaded(addresses, {});
  const isVisible = useContext(SceneVisibleContext);
  // Draft and addresses are refreshed together, both by the timer and on the return to this scene,
  // for instance after a visit to the address list.
  const refresh = () => {
    store.refresh();
    addressStore.refresh();
  };
  useSceneReturn(refresh);
  useEvery(REFRESH_INTERVAL, isVisible, refresh);
  // Only the checkout store is given to the view, so the form has to cope with an address list
  // that is still empty. `useAddress` then gives no address, and `submit` refuses to go on.
  return (
    <LoadedView store={store}>
      {({ draft, accounts }) => (
        <CheckoutForm
          draft={draft}
          accounts={accounts}
          savedAddresses={addressStore.result}
          offersDeferral={offersDeferral}
          refreshControl={pullToRefresh(store, addressStore)}
        />
      )}
    </LoadedView>
  );
}

interface CheckoutFormProps {
  draft: OrderDraft;
  accounts: CreditAccount[];
  savedAddresses: Consignee[];
  offersDeferral: boolean;
  refreshControl: ReturnType<typeof pullToRefresh>;
}

function CheckoutForm({
  draft,
  accounts,
  savedAddresses,
  offersDeferral,
  refreshControl,
}: CheckoutFormProps) {
  const router = useRouter();
  const [create, isCreating] = useSaving(createOrder, { stay: true });
  const repaymentPopup = useRef<RepaymentPlanPopupRef>(null);
  const [address, chooseAddress] = useAddress(savedAddresses);
  // Stays undefined until the buyer picks a method. The choice is never used directly: `methodOf`
  // combines it with the current `info`, and that result is what is shown, used for the
  // instalments and sent.
  const [chosenMethod, chooseMethod] = useState<PaymentMethod>();
  const [deferAmount, setDeferAmount] = useState<number | null>(null);
  const info = checkoutInfo(draft, accounts, offersDeferral);
  const paymentMethod = methodOf(chosenMethod, info);

  // `Number(null)` is 0, so an empty deferred amount passes the first check, and it is sent as
  // `null`. With a total of 50000, an amount of 50000 is accepted and 50001 is refused. If
  // `create` brings no answer, the buyer stays on the form with all choices intact.
  async function submit() {
    if (Number(deferAmount) > draft.total_amount) {
      return void Notification.alert('贴息展期金额不能大于订单总金额');
    }
    if (!address) return void Notification.alert('请先选择收货地址');
    const outcome = await create({ draft, address, paymentMethod, defer_amount: deferAmount });
    // The new order is shown in place of the checkout.
    if (outcome?.answer) router.backTo(orderDetailScene, { id: outcome.answer.id });
  }

  return (
    <>
      <ScrollView
        style={styles.fill}
        contentContainerStyle={local.page}
        refreshControl={refreshControl}
      >
        <ConsigneeCell
          value={address}
          onPress={() => router.open(addressListScene, { onChoose: chooseAddress })}
        />
        <CheckoutItems draft={draft} />
        {offersDeferral && (
          <CellGroup inset>
            <Cell
              title="月结展期设置"
              rightIcon={<SvgIcon.HelpCircle size={18} />}
              onPress={() => router.open(helperScene)}
            />
            <AmountField
              label="贴息展期金额"
              placeholder="0.00"
              inputAlign="right"
              value={deferAmount}
              onChange={setDeferAmount}
            />
          </CellGroup>
        )}
        <PaymentMethodChooser
          info={info}
          offersDeferral={offersDeferral}
          value={paymentMethod}
          onChange={chooseMethod}
        />
      </ScrollView>
      <CheckoutBar
        total={draft.total_amount}
        period={instalmentsOf(draft, paymentMethod)}
        isChanging={!!draft.isChanging}
        isCreating={isCreating}
        onSubmit={submit}
        onShowRepayment={() => repaymentPopup.current?.show({ plans: draft.repayment_plans })}
      />
      <RepaymentPlanPopup ref={repaymentPopup} />
    </>
  );
}

/**
 * The chosen address. At first this is the first address in the list. It stays chosen when a refresh puts another one
 * first.
 */
function useAddress(
  savedAddresses: Consignee[],
): [address: Consignee | undefined, choose: (id?: Id) => void] {
  // Holds an id and not the address itself, so that a refreshed list supplies the current data of
  // the chosen address.
  const [chosenId, choose] = useState<Id>();
  const [first] = savedAddresses;
  // Fixes the first address as the choice as soon as there is one. With the list A, B the choice
  // becomes A, and it is still A when a refresh brings B, A. While the list is empty the id stays
  // undefined, and the effect runs again when `first` changes. Calling `choose` without an id
  // starts this over with the address that is first by then.
  useEffect(() => {
    if (chosenId === undefined) choose(first?.id);
  }, [chosenId, first]);
  // The fallback serves the render before the effect has run, and also a chosen address that is no
  // longer in the list. In the second case the old id is kept, so that address is chosen again if
  // it comes back.
  return [savedAddresses.find(({ id }) => isSameId(id, chosenId)) ?? first, choose];
}

export const checkoutScene = scene({ key: 'checkout', title: '确认订单', screen: CheckoutScreen });

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, paddingBottom: Theme.PADDING_LG },
});
