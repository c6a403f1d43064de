/*
 * Shows a bill as one paged list, with the totals in the header and the loans and repayments as
 * rows. The caller owns both stores and the chosen bill: a new choice goes up through `onChoose`
 * and comes back as changed props. A tap on a description opens the repayment popup once its texts
 * are loaded, or the loan popup at once. Both popups sit beside the list and are opened through
 * refs.
 */
import { type ReactNode, useCallback, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import type { Reloads } from '#store/hooks.ts';
import type { ListSlice, RecordSlice } from '#store/loaded_slices.ts';
import { BillDetailLine } from './BillDetailLine';
import { BillOverviewCard } from './BillOverviewCard';
import {
  LoanPopup,
  type LoanPopupRef,
  RepaymentPopup,
  type RepaymentPopupRef,
} from './bill_popups';
import { type BillChoice, type CycleBill, type CycleBillDetail, isRepayment } from './records';

interface BillDetailViewProps {
  debtor: 'company' | 'owner';
  overview: RecordSlice<CycleBill> & Reloads;
  lines: ListSlice<CycleBillDetail> & Reloads;
  /** The bills that can be chosen in the header. */
  bills: CycleBill[];
  current: BillChoice;
  onChoose: (choice: BillChoice) => void;
  /** Loads the texts that describe the repayment in a line. */
  getRepaymentTexts: (lineId: Id) => Promise<{ repay_description: string }[]>;
  /** Opens the goods that were bought with a loan on a company's bill. */
  onOpenGoods?: (item: CycleBillDetail) => void;
  /** Shown above the lines. */
  children?: ReactNode;
}

/** The totals of a bill, and its lines. */
export function BillDetailView({
  debtor,
  overview,
  lines,
  bills,
  current,
  onChoose,
  getRepaymentTexts,
  onOpenGoods,
  children,
}: BillDetailViewProps) {
  const repaymentPopup = useRef<RepaymentPopupRef>(null);
  const loanPopup = useRef<LoanPopupRef>(null);
  const ifStillHere = useStillHere(current);
  const [showRepayments] = useAsyncAction(async ({ id, title, description }: CycleBillDetail) => {
    // The popup is opened only after this wait, so a rejected load never reaches `show` and no
    // half-filled popup appears.
    const details = await ifStillHere(withLoadingToast(() => getRepaymentTexts(id)));
    // The ref is null if the popup was unmounted during the wait, and then nothing is shown.
    repaymentPopup.current?.show({ title, description, details });
  }, '加载失败');
  // The repayment test comes first, so a repayment that also has a `purchase_order` still opens
  // the repayment popup. A loan without an order opens nothing.
  const showPopup = useLatestCallback((item: CycleBillDetail) => {
    if (isRepayment(item)) void showRepayments(item);
    else if (item.purchase_order) {
      loanPopup.current?.show({ order: item.purchase_order, type: item.type });
    }
  });
  const openGoods = useLatestCallback((item: CycleBillDetail) => onOpenGoods?.(item));
  // Only `debtor` is a dependency, which relies on `showPopup` and `openGoods` keeping their
  // identity between renders. If either became a plain closure, the rows would go on calling an
  // outdated one.
  const drawLine = useCallback(
    ({ item }: { item: CycleBillDetail }) => (
      <BillDetailLine item={item} scene={debtor} showPopup={showPopup} onOpenGoods={openGoods} />
    ),
    [debtor],
  );
  // Rows and totals come from separate stores, so both must be reloaded or they could disagree.
  // The list and the card's two choices share this function.
  const refresh = () => {
    lines.refresh();
    overview.refresh();
  };
  // A row's key is its `source_id`, and its `id` only if that is missing: `source_id` 7 with `id`
  // 3 gives "7", and without a `source_id` it gives "3".
  return (
    <>
      <SimplePagedList
        store={lines}
        refresh={refresh}
        keyExtractor={({ source_id, id }) => String(source_id ?? id)}
        itemView={drawLine}
        onEndReachedThreshold={2}
        empty="暂无账单数据~"
        ListHeaderComponent={
          <>
            <LoadedView store={overview} style={local.waiting}>
              {(bill) => (
                <BillOverviewCard
                  overviewData={bill}
                  bills={bills}
                  current={current}
                  onChoose={onChoose}
                  refresh={refresh}
                />
              )}
            </LoadedView>
            {children}
          </>
        }
      />
      <RepaymentPopup ref={repaymentPopup} />
      <LoanPopup ref={loanPopup} />
    </>
  );
}

const local = StyleSheet.create({ waiting: { height: 180 } });
