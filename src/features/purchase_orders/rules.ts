import { Utils } from '#shell/common/utils.ts';
import { DISPLAY_SUPPLEMENT, kinds, NEED_PAY, PurchaseOrderConstants, refunds } from './constants';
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

const isDisplay = (kind?: string) => kind === kinds.DISPLAY || kind === DISPLAY_SUPPLEMENT;

const isNeedPay = ({ need_pay, type }: OrderLine) => (need_pay || type) === NEED_PAY;

/** The rules of consignment orders. Amounts are in fen, quantities in pieces. */
export const PurchaseOrderHelpers = {
  CalTotalFee: (lines: OrderLine[] = []) => sum(lines, lineFee),

  IsDisplayPurchase: isDisplay,

  IsTieInGift: (lines: OrderLine[] = []) =>
    lines.some(({ type }) => type === PurchaseOrderConstants.PRODUCT_FREE),

  /** How much of the order the retailer has paid back, in per cent. */
  DistributionChargedProgress({
    charged_retailer_amount = 0,
    amount,
  }: Partial<Pick<PurchaseOrder, 'charged_retailer_amount' | 'amount'>>): number {
    return amount ? Utils.toFixed((charged_retailer_amount / amount) * 100, 2) : 0;
  },

  DayFeeRatio(amount: number, days: number, inPercent = false): number {
    return Math.round((amount / days) * 100_000) / (inPercent ? 1000 : 100_000);
  },

  /** How many pieces of a product an order may hold. */
  CalProductDistributeLimit(
    kind: string | undefined,
    product: Pick<ProductRow, 'shipping_qty'>,
    _days?: number,
  ) {
    const counts = !isDisplay(kind) && kind !== kinds.GIFT;
    return { max: 999, min: 0, limitNum: counts ? (product.shipping_qty ?? 0) : 0 };
  },

  SelectedDay: <Day>(kind: string, regular?: { day: Day }, other?: { day: Day }) =>
    (kind === kinds.REGULAR ? regular : other)?.day,

  IsNeedPayProduct: isNeedPay,

  /** Returnable goods, those that the distributor advanced first. */
  PackProducts<Line extends OrderLine>(lines: Line[] = []): RefundGroup<Line>[] {
    const group = (label: string, code: string, products: Line[]) => ({
      label,
      code,
      checked: products.every(({ checked }) => checked),
      products,
    });
    return [
      group('垫资商品', refunds.REFUND_NEED_PAY_PRODUCT, lines.filter(isNeedPay)),
      group(
        '非垫资商品',
        refunds.REFUND_NOT_NEED_PAY_PRODUCT,
        lines.filter((line) => !isNeedPay(line)),
      ),
    ].filter(({ products }) => products.length > 0);
  },

  /** Prepares lines for a return, or for editing the given one. */
  CheckedProducts<Line extends OrderLine>(
    lines: Line[] = [],
    mode?: string,
    refund?: { details?: { product_code?: string; type?: string; qty?: number }[] } | null,
  ): Line[] {
    return lines.map((line) => {
      // Lines that were prepared before already count what the return holds.
      const open_qty = line.open_qty ?? line.remain_qty ?? 0;
      const held = refund?.details?.find(
        ({ product_code, type }) => product_code === line.product_code && type === line.need_pay,
      );
      const held_qty = held?.qty ?? 0;
      const max = open_qty + held_qty;
      return {
        ...line,
        open_qty,
        remain_qty: max,
        max,
        report_count: refund ? held_qty : max,
        checked: refund ? !!held : mode === refunds.REFUND_FLUSH_ALL || line.checked,
      };
    });
  },

  CalRefundTotalAmount(groups: RefundGroup[] = []) {
    const total = (some: RefundGroup[]) =>
      sum(some, ({ products }) =>
        sum(
          products.filter(({ checked }) => checked),
          lineFee,
        ),
      );
    return {
      refundTotal: total(groups),
      needPayRefundTotal: total(
        groups.filter(({ code }) => code === refunds.REFUND_NEED_PAY_PRODUCT),
      ),
    };
  },

  /** The lines that a return takes back. */
  ParseProductGroup<Line extends OrderLine>(groups: RefundGroup<Line>[] = []): Line[] {
    return groups
      .flatMap(({ products }) => products)
      .filter(({ checked, report_count = 0 }) => checked && report_count > 0)
      .map((line) => ({ ...line, type: line.need_pay }));
  },

  /** What a return is worth for each of the orders that the goods came with. */
  RefundOrderRelations(lines: OrderLine[] = [], mode?: string) {
    const amounts = new Map<number | string, number>();
    for (const { refund_detail_relations = [], report_count = 0, price = 0 } of lines) {
      refund_detail_relations.forEach(({ purchase_order_id, qty }, index) => {
        const returned = mode === refunds.REFUND_BATCH && index === 0 ? report_count : Number(qty);
        amounts.set(purchase_order_id, (amounts.get(purchase_order_id) ?? 0) + returned * price);
      });
    }
    return Array.from(amounts, ([purchase_order_id, amount]) => ({ purchase_order_id, amount }));
  },
};
