import { Utils } from '#shell/common/utils.ts';
import { kinds, PurchaseOrderConstants, refundGroups, refunds } from './constants';
import type { OrderLine, ProductRow, PurchaseOrder } from './records';

export interface RefundGroup<Line = OrderLine> {
  label: string;
  code: string;
  checked: boolean;
  products: Line[];
}

const sum = <T>(rows: T[], amount: (row: T) => number) =>
  rows.reduce((total, row) => total + amount(row), 0);

const lineFee = ({ report_count = 0, price = 0 }: OrderLine) => report_count * price;

const isDisplay = (kind?: string) => kind === kinds.DISPLAY || kind === 'display_supplement';

/** Whether the distributor has paid for the goods in advance. Lines of a saved return tell it by their `type`. */
const isNeedPay = ({ need_pay, type }: OrderLine) => (need_pay || type) === 'need_pay';

/** Calculations for purchase orders and returns. Amounts are in fen, quantities in pieces. */
export const PurchaseOrderHelpers = {
  CalTotalFee: (lines: OrderLine[] = []) => sum(lines, lineFee),

  IsDisplayPurchase: isDisplay,

  IsTieInGift: (lines: OrderLine[] = []) =>
    lines.some(({ type }) => type === PurchaseOrderConstants.PRODUCT_FREE),

  /** The percentage of the order's amount that the retailer has paid back. */
  DistributionChargedProgress({
    charged_retailer_amount = 0,
    amount,
  }: Partial<Pick<PurchaseOrder, 'charged_retailer_amount' | 'amount'>>): number {
    return amount ? Utils.toFixed((charged_retailer_amount / amount) * 100, 2) : 0;
  },

  /** The amount for each day, to five decimals. `inPercent` gives 100 times as much, to three decimals. */
  DayFeeRatio(amount: number, days: number, inPercent = false): number {
    return Math.round((amount / days) * 100_000) / (inPercent ? 1000 : 100_000);
  },

  /** The limits for the quantity of a product. `limitNum` is the quantity that is already on its way. */
  CalProductDistributeLimit(kind: string | undefined, product: Pick<ProductRow, 'shipping_qty'>) {
    const countsShipping = !isDisplay(kind) && kind !== kinds.GIFT;
    return { max: 999, min: 0, limitNum: countsShipping ? (product.shipping_qty ?? 0) : 0 };
  },

  /** The day that was chosen for an order. Regular orders have a choice of their own. */
  SelectedDay: <Day>(kind: string, regular?: { day: Day }, other?: { day: Day }) =>
    (kind === kinds.REGULAR ? regular : other)?.day,

  IsNeedPayProduct: isNeedPay,

  /** Groups returnable goods: first those that the distributor has paid for in advance, then the others. */
  PackProducts<Line extends OrderLine>(lines: Line[] = []): RefundGroup<Line>[] {
    const group = (label: string, code: string, products: Line[]) => ({
      label,
      code,
      checked: products.every(({ checked }) => checked),
      products,
    });
    return [
      group('垫资商品', refundGroups.REFUND_NEED_PAY_PRODUCT, lines.filter(isNeedPay)),
      group(
        '非垫资商品',
        refundGroups.REFUND_NOT_NEED_PAY_PRODUCT,
        lines.filter((line) => !isNeedPay(line)),
      ),
    ].filter(({ products }) => products.length > 0);
  },

  /** Prepares lines for a new return, or for editing the given `refund`. */
  CheckedProducts<Line extends OrderLine>(
    lines: Line[] = [],
    mode?: string,
    refund?: { details?: { product_code?: string; type?: string; qty?: number }[] } | null,
  ): Line[] {
    return lines.map((line) => {
      // `remain_qty` is raised below. `open_qty` keeps the back-end's value, in case the lines are prepared again.
      const open_qty = line.open_qty ?? line.remain_qty ?? 0;
      // The lines of a return keep the value of `need_pay` as their type.
      const refundLine = refund?.details?.find(
        ({ product_code, type }) => product_code === line.product_code && type === line.need_pay,
      );
      const refundQty = refundLine?.qty ?? 0;
      const max = open_qty + refundQty;
      return {
        ...line,
        open_qty,
        remain_qty: max,
        max,
        report_count: refund ? refundQty : max,
        checked: refund ? !!refundLine : mode === refunds.REFUND_FLUSH_ALL || line.checked,
      };
    });
  },

  CalRefundTotalAmount(groups: RefundGroup[] = []) {
    const groupTotal = ({ products }: RefundGroup) => {
      const checkedLines = products.filter(({ checked }) => checked);
      return sum(checkedLines, lineFee);
    };
    const needPayGroups = groups.filter(
      ({ code }) => code === refundGroups.REFUND_NEED_PAY_PRODUCT,
    );
    return {
      refundTotal: sum(groups, groupTotal),
      needPayRefundTotal: sum(needPayGroups, groupTotal),
    };
  },

  /** The lines that the return includes, as they are saved: with the value of `need_pay` as their type. */
  ParseProductGroup<Line extends OrderLine>(groups: RefundGroup<Line>[] = []): Line[] {
    return groups
      .flatMap(({ products }) => products)
      .filter(({ checked, report_count = 0 }) => checked && report_count > 0)
      .map((line) => ({ ...line, type: line.need_pay }));
  },

  /** Splits the amount of a return over the orders that the goods came with. */
  RefundOrderRelations(lines: OrderLine[] = [], mode?: string) {
    const amounts = new Map<number | string, number>();
    for (const { refund_detail_relations = [], report_count = 0, price = 0 } of lines) {
      refund_detail_relations.forEach(({ purchase_order_id, qty }, index) => {
        // In a batch return, the entered quantity replaces the quantity of the first order.
        const returnedQty =
          mode === refunds.REFUND_BATCH && index === 0 ? report_count : Number(qty);
        const amount = amounts.get(purchase_order_id) ?? 0;
        amounts.set(purchase_order_id, amount + returnedQty * price);
      });
    }
    return Array.from(amounts, ([purchase_order_id, amount]) => ({ purchase_order_id, amount }));
  },
};
