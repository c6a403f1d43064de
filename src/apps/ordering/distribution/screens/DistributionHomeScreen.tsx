/*
 * Lists the orders of one viewing side in tabs, with filters above the list and a help popup
 * behind a button in the navigation bar. `Orders` holds the tab, the state, the retailer and the
 * submitter, and builds the parameters of the list request from them, so a new choice asks for
 * other orders. A retailer also has a summary tab, fed by a second store. Until the list's first
 * answer only a loading view is shown, and an unsigned contract takes the place of tabs and
 * filters.
 */
import { type Ref, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { PurchaseOrder } from '#features/purchase_orders/records.ts';
import { distributions } from '#features/purchase_orders/requests.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar, useSceneReturn } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { OrderStarter, type OrderStarterRef } from '../partner/OrderStarter';
import { PartnerFilters } from '../partner/PartnerFilters';
import type { Choice } from '../partner/RetailerOrEmployeePicker';
import { UnsignedContract } from '../partner/UnsignedContract';
import { summary } from '../store/distribution_part';
import { type OrderView, useOrderSide } from '../store/order_side';
import { DistributionListItem } from './DistributionListItem';
import { DistributionStatePicker, type StateChoice } from './DistributionStatePicker';
import { DistributionSummary } from './DistributionSummary';

/** The tab that shows totals in place of orders. The list of orders is requested all the same, with this state. */
const SUMMARY = 'overall';

/**
 * The first entry of a view is the tab that is open at the start, so the order matters. Each
 * `index` is sent to the request as the state. `Orders` also compares it by its text with
 * 'retailer_ongoing', 'ongoing' and `SUMMARY`, so a renamed index has to be changed there too.
 */
const tabs: Record<OrderView, { label: string; index: string }[]> = {
  retailer: [
    { label: '待处理', index: 'retailer_ongoing' },
    { label: '回款中', index: 'all_recycling' },
    { label: '已完成', index: 'finished' },
    { label: '汇总', index: SUMMARY },
  ],
  distribution: [
    { label: '待处理', index: 'ongoing' },
    { label: '回款中', index: 'all_recycling' },
    { label: '已完成', index: 'finished' },
    { label: '已关闭', index: 'closed' },
  ],
  review: [
    { label: '待处理', index: 'auditing' },
    { label: '已处理', index: 'processed' },
  ],
};

/** The state filter of the first tab. */
const stateChoices: Partial<Record<OrderView, StateChoice[]>> = {
  retailer: PurchaseOrderConstants.PURCHASE_ORDER_RETAILER_ONGOING_STATES,
  distribution: PurchaseOrderConstants.PURCHASE_ORDER_ONGOING_STATES,
};

/**
 * Having no `value`, it lets the request fall back to the index of the open tab.
 */
const ALL_STATES: StateChoice = { label: '全部状态' };

const helpTexts: Record<OrderView, string> = {
  retailer:
    '经销商铺货到店后，请核对货品并确认采购。按约定还款方式付款后，订单进入“回款中”；全部还清后进入“已完成”。“汇总”显示各法人的铺货金额、保证金和待结算金额。',
  distribution:
    '这里是您在各商户的铺货单。审核通过并发货后，由商户确认采购并付款，订单进入“回款中”；全部还清后进入“已完成”。',
  review:
    '提交的铺货单在这里审核。审核通过需要有足够的保证金和服务费；审核不通过时请填写原因，可在铺货详情中查看。',
};

interface HomeProps {
  /** Who looks at the orders. */
  scene: OrderView;
  /** Starts a new order, or a return of goods. No mini app passes it at present. */
  starter?: Ref<OrderStarterRef>;
}

/** The orders with which distributors place goods in retailers' shops, in tabs by state. */
function DistributionHomeScreen({ scene: view, starter }: HomeProps) {
  const help = useRef<AlertPopupRef>(null);
  const showHelp = () =>
    help.current?.show({
      content: helpTexts[view],
      confirm: '确定',
      confirmFn: () => help.current?.hide(),
    });
  // The button is set from within the component, because its handler needs the popup's ref and the
  // help text of the current view.
  useSceneBar({
    right: (
      <NavBarButton accessibilityLabel="帮助" onPress={showHelp}>
        <Glyph name="help-circle-outline" size={22} />
      </NavBarButton>
    ),
  });
  return (
    <View style={styles.fullScreen}>
      <Orders view={view} />
      <AlertPopup ref={help} />
      {view !== 'retailer' && <OrderStarter ref={starter} />}
    </View>
  );
}

/**
 * Keeps the tab and the filters in a component of its own, so that changing them doesn't redraw
 * the help popup or the order starter beside it.
 */
function Orders({ view }: { view: OrderView }) {
  const side = useOrderSide(view);
  // The assertion holds because every view in `tabs` has at least one entry.
  const [tab, setTab] = useState(tabs[view][0]!.index);
  const [state, setState] = useState(ALL_STATES);
  const [retailer, setRetailer] = useState<Choice | null>(null);
  // Only the review view can set it. The other views get no setter in `PartnerFilters`, so it
  // stays null there.
  const [submitter, setSubmitter] = useState<Choice | null>(null);
  // A chosen state replaces the tab's index: in the tab 'ongoing' the request carries 'ongoing'
  // until a choice with a value takes its place. The chosen retailer counts only if the side has
  // no `orgCode` of its own. Without a submitter the spread adds nothing, so the parameters have
  // no `handler` key at all.
  const list = useLoaded(distributions, {
    ...side,
    orgCode: side.orgCode ?? retailer?.code,
    state: state.value ?? tab,
    ...(submitter && { handler: submitter }),
  });
  // Only a retailer has the summary tab, so the other views pass `false` in place of parameters.
  // The assertion relies on the retailer's side having an `orgCode`.
  const totals = useLoaded(
    summary,
    view === 'retailer' && { scene: view, retailer: { code: side.orgCode! } },
  );
  // An order may have been paid or confirmed meanwhile.
  useSceneReturn(list.refreshInPlace);

  // Names the first tabs of the retailer and the distributor. The first tab of the review view,
  // 'auditing', isn't one of them, so its cards show the columns of amounts and it has no state
  // filter.
  const isOngoing = tab === 'retailer_ongoing' || tab === 'ongoing';
  // The function stays the same until the view or the kind of tab changes, so choosing a filter
  // doesn't hand the list a new way to draw its items.
  const drawOrder = useCallback(
    ({ item }: { item: PurchaseOrder }) => (
      <DistributionListItem item={item} scene={view} isOngoing={isOngoing} />
    ),
    [view, isOngoing],
  );

  // The tabs appear with the first answer, and stay while other orders load.
  const wasAnswered = useRef(false);
  // Once true, the flag stays true, so later loads leave the tabs in place. An error counts as an
  // answer too, because a failed first request would otherwise leave the user with the loading
  // view. A ref is enough, as the value is set and read within the same render.
  wasAnswered.current ||= list.loaded || !!list.error;
  // Hooks must stay above this return, because React needs the same ones in the same order at
  // every render.
  if (!wasAnswered.current) return <LoadingView />;
  // The strict comparison leaves an answer without a contract status on the normal path.
  if (list.loaded && list.contractStatus === false) {
    // Once the contract is signed, the user pulls the empty list down to load the orders.
    return <SimplePagedList store={list} itemView={drawOrder} empty={<UnsignedContract />} />;
  }
  // Undefined hides the state picker, which is the case in later tabs and for the review view.
  const choices = isOngoing ? stateChoices[view] : undefined;
  const openTab = (next: string) => {
    // A state left over from the first tab would win over the index of the new tab in the request,
    // and the tab would show the wrong orders.
    setState(ALL_STATES);
    setTab(next);
  };
  // Choosing the same retailer or submitter again reloads the orders.
  const chooseRetailer = (next: Choice | null) =>
    next?.code === retailer?.code ? list.reload() : setRetailer(next);
  // Two empty choices count as the same: clearing a filter that is already null compares undefined
  // with undefined and reloads.
  const chooseSubmitter = (next: Choice | null) =>
    next?.code === submitter?.code ? list.reload() : setSubmitter(next);
  return (
    <>
      <NavigationTabs tabs={tabs[view]} currentTab={tab} toggleTab={openTab} />
      <View style={local.filters}>
        {view !== 'retailer' && (
          <PartnerFilters
            retailer={retailer}
            setRetailer={chooseRetailer}
            submitter={submitter}
            setSubmitter={view === 'review' ? chooseSubmitter : undefined}
          />
        )}
        {choices && (
          <DistributionStatePicker choices={choices} selected={state} onSelect={setState} />
        )}
      </View>
      {tab === SUMMARY ? (
        <DistributionSummary summary={totals} />
      ) : (
        <SimplePagedList store={list} itemView={drawOrder} />
      )}
    </>
  );
}

export const distributionHomeScene: Scene = {
  key: 'home',
  title: '铺货管理',
  screen: DistributionHomeScreen,
  navBarStyle: styles.newNavBarStyle,
};

/**
 * The row has no height of its own, so it takes up no space in tabs that show no filter.
 */
const local = StyleSheet.create({
  filters: { flexDirection: 'row', backgroundColor: Theme.WHITE },
});
