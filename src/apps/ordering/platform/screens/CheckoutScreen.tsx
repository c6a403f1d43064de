import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AmountField } from '#components/form/AmountField.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { ShownContext, useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { type Asking, useLoaded, useSlice } from '#store/hooks.ts';
import type { RecordSlice } from '#store/slices.ts';
import { useSaving } from '#store/use_saving.ts';
import { CheckoutBar } from '../checkout/CheckoutBar';
import { CheckoutItems } from '../checkout/CheckoutItems';
import { ConsigneeCell } from '../checkout/ConsigneeCell';
import { PaymentMethodChooser } from '../checkout/PaymentMethodChooser';
import { changedDraft, checkoutInfo, instalmentsOf, keptMethod } from '../checkout/ways_to_pay';
import { RepaymentPlanPopup, type RepaymentPlanPopupRef } from '../orders/RepaymentPlanPopup';
import type { QuantityChange } from '../quantity/quantity_change';
import {
  type Consignee,
  type CreditAccount,
  deferralOf,
  type OrderDraft,
  type PaymentMethod,
  PaymentTypes,
} from '../records';
import { addresses } from '../store/addresses';
import { changesIn } from '../store/changes';
import { checkout, checkoutChanges } from '../store/checkout';
import { createOrder } from '../store/new_order';
import { useEvery } from '../use_every';
import { addressListScene } from './AddressListScreen';
import { helperScene } from './HelperScreen';
import { orderDetailScene } from './OrderDetailScreen';

interface CheckoutProps {
  /** Of the lines to order, with commas between them. */
  cartItemIds: string;
  /** Goods of earlier orders are deferred with this one. */
  isDefer: boolean;
}

const RELOAD_AFTER = 30_000;
const NO_PLACES = '收货地址加载失败';

/** Prices, credit and addresses change elsewhere. What the buyer has chosen stays. */
function CheckoutScreen({ cartItemIds, isDefer }: CheckoutProps) {
  const store = useLoaded(checkout, { cartItemIds });
  const places = useLoaded(addresses, {});
  const refresh = () => {
    store.refresh();
    places.refresh();
  };
  const pull = drawRefresh(store, places);
  useSceneReturn(refresh);
  return (
    <LoadedView store={store}>
      {({ draft, accounts }) => (
        <Checkout {...{ draft, accounts, places, isDefer, refresh, pull }} />
      )}
    </LoadedView>
  );
}

type Places = RecordSlice<Consignee[]> & Asking;

interface CheckoutFormProps {
  draft: OrderDraft;
  accounts: CreditAccount[];
  places: Places;
  isDefer: boolean;
  refresh: () => void;
  pull: ReturnType<typeof drawRefresh>;
}

function Checkout({ isDefer, refresh, pull, ...known }: CheckoutFormProps) {
  const router = useRouter();
  const [create, isCreating] = useSaving(createOrder, { stay: true });
  useEvery(RELOAD_AFTER, useContext(ShownContext) && !isCreating, refresh);
  const plans = useRef<RepaymentPlanPopupRef>(null);
  const changes = changesIn(useSlice(checkoutChanges));
  // What is ordered stays in sight, though an earlier question for the newest prices may still be answered.
  const ordered = useRef(known);
  if (!isCreating) ordered.current = known;
  const { accounts, places } = ordered.current;
  const draft = changedDraft(ordered.current.draft, changes);
  const info = checkoutInfo(draft, accounts, isDefer);
  // What stood there first counts as chosen: a later default never takes its place.
  const [chosen, choose] = useState(info.defaultMethod);
  const method = keptMethod(chosen, info);
  const goods = useKnownGoods(draft, changes, method);
  const [address, chooseAddress, hasMoved] = useAddress(places.result);
  const isMissing = !address && !!places.error;
  const [deferAmount, setDeferAmount] = useState<number | null>(null);

  async function submit() {
    const defer_amount = isDefer ? deferAmount : null;
    const complaint =
      (Number(defer_amount) > draft.total_amount && '贴息展期金额不能大于订单总金额') ||
      (isMissing && NO_PLACES) ||
      (!address && '请先选择收货地址') ||
      (hasMoved() && '收货地址刚刚被他人修改，请核对后再提交') ||
      goods.changed() ||
      (!method && '所选支付方式不可用，请重新选择');
    if (complaint) return void Notification.alert(complaint);
    const ending = await create({
      draft,
      address: address!,
      paymentMethod: method!,
      defer_amount,
    });
    // The refusal has told what has changed.
    if (ending?.error?.isOutdated) goods.forget();
    if (!ending?.answer) return;
    const { answer } = ending;
    router.backTo(orderDetailScene, { id: answer.id, isNew: true });
    if (!answer.isOther) return;
    const deferral = deferralOf(answer);
    const deferred =
      defer_amount || deferral !== 0 ? `贴息展期金额为${formatMoney(deferral)}，` : '';
    void Notification.alert(
      `这些商品此前已下单成功，${deferred}请核对订单的商品数量、地址和支付方式`,
    );
  }

  return (
    <>
      <ScrollView style={styles.fill} contentContainerStyle={local.page} refreshControl={pull}>
        <ConsigneeCell
          value={address}
          placeholder={isMissing ? `${NO_PLACES}，点此重新加载` : undefined}
          onPress={() =>
            isMissing ? places.reload() : router.open(addressListScene, { onChoose: chooseAddress })
          }
        />
        <CheckoutItems draft={draft} />
        {isDefer && (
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
        <PaymentMethodChooser info={info} isDefer={isDefer} value={method} onChange={choose} />
      </ScrollView>
      <CheckoutBar
        total={draft.total_amount}
        period={instalmentsOf(draft, method)}
        isChanging={changes.length > 0}
        isCreating={isCreating}
        onSubmit={submit}
        onShowRepayment={() => plans.current?.show({ plans: draft.repayment_plans })}
      />
      <RepaymentPlanPopup ref={plans} />
    </>
  );
}

interface Seen {
  quantity?: number;
  /** Over how many instalments it could be paid. */
  period: number;
  /** Unknown while the buyer's own quantity is on its way: it may change the price. */
  price?: number;
}

/**
 * A colleague fills the same cart, and the distributor sets its prices and instalments: what has changed since the
 * buyer came here is told before it is ordered.
 */
function useKnownGoods(
  { items }: OrderDraft,
  changes: QuantityChange[],
  method: PaymentMethod | null,
) {
  const known = useRef<Map<string, Seen> | null>(new Map());
  const all = known.current;
  for (const { id, quantity, deal_price, period } of items) {
    const { price = deal_price, ...seen } = all?.get(String(id)) ?? { quantity, period };
    all?.set(String(id), { ...seen, price });
  }
  for (const { id, quantity } of changes) {
    const { period = 0 } = all?.get(String(id)) ?? {};
    all?.set(String(id), { quantity, period });
  }
  return {
    /** Says what has, once. */
    changed() {
      const before = known.current;
      const present = new Map(
        items.map(({ id, quantity, deal_price: price, period }) => [
          String(id),
          { quantity, price, period },
        ]),
      );
      known.current = present;
      const differs = (name: keyof Seen) =>
        [...present].some(([id, seen]) => before && before.get(id)?.[name] !== seen[name]);
      return (
        (differs('quantity') && '商品数量有变动，请核对后再提交') ||
        (differs('price') && '商品价格有变动，请核对后再提交') ||
        (method?.type === PaymentTypes.FINANCE_PAY &&
          differs('period') &&
          '分期期数有变动，请核对后再提交')
      );
    },
    forget() {
      known.current = null;
    },
  };
}

const placeOf = ({ name, phone, area, address }: Consignee) =>
  [name, phone, area, address].join().replace(/\s/g, '');

/**
 * The first address until the buyer chooses another; one that was removed has no successor. The last function tells,
 * once, whether a colleague has written something else into it since the buyer came here.
 */
function useAddress(
  places: Consignee[],
): [Consignee | undefined, choose: (id?: Id) => void, hasMoved: () => boolean] {
  const [chosenId, choose] = useState<Id>();
  const first = places[0]?.id;
  useEffect(() => {
    if (chosenId === undefined && first !== undefined) choose(first);
  }, [chosenId, first]);
  const address = places.find(({ id }) => isSameId(id, chosenId ?? first));
  const known = useRef<Consignee>(undefined);
  known.current ??= address;
  const see = useEffectEvent(() => {
    known.current = address;
  });
  const isShown = useContext(ShownContext);
  // In the list he has seen them all, and may have changed them himself. Under another mini app they are asked for anew.
  useEffect(() => {
    if (isShown) see();
  }, [isShown]);
  function hasMoved() {
    const before = known.current;
    known.current = address;
    return !!before && !!address && placeOf(before) !== placeOf(address);
  }
  return [address, choose, hasMoved];
}

export const checkoutScene = scene({ key: 'checkout', title: '确认订单', screen: CheckoutScreen });

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, paddingBottom: Theme.PADDING_LG },
});
