import { formatLedger } from '#shell/common/money.ts';
import { presentRetailer } from '#shell/present_launch.ts';
import type { Id } from '#store/answer.ts';
import { createsOnce } from '#store/creates_once.ts';
import { isSame, sendMerged } from '#store/old_merged.ts';
import { once } from '#store/old_once.ts';
import type { OneOrder, OrderQuery } from './api';

/** What an order and a return have in common. */
interface Written {
  id: Id;
  org_code?: string;
  type?: string;
  amount?: number;
  retailer?: { name: string };
  created_at?: string;
  updated_at?: string;
}

type Request<Field extends string> = { partner: { code: string } } & { [F in Field]: object };

type Change<Field extends string> = Request<Field> & {
  /** The record that the form has opened with. */
  before: object;
};

interface Requests<Field extends string> {
  query: (query: OrderQuery) => Promise<{ records: Written[] }>;
  get: (query: OneOrder) => Promise<Written>;
  save(request: Request<Field>): Promise<unknown>;
  /** The record has its id. */
  update(request: Request<Field>): Promise<unknown>;
}

const marks = ['org_code', 'type', 'amount'] as const;

const nameOf = ({ created_at, updated_at = created_at, retailer, org_code, amount }: Written) =>
  [updated_at, retailer?.name || org_code, formatLedger(amount, '￥')].filter(Boolean).join(' ');

/** Adds and changes orders or returns, each once. `field` holds the one that is sent. */
export function writesOnce<const Field extends string>(
  field: Field,
  { query, get, save, update }: Requests<Field>,
) {
  const shared = {
    keep({ partner, [field]: order }: Request<Field>) {
      const { id = '', org_code, type, amount } = order as Partial<Written>;
      return { partner: { code: partner.code }, order: { id, org_code, type, amount } };
    },
    ownerOf: presentRetailer,
  };
  const requestOf = (partner: { code: string }, order: object) =>
    ({ partner, [field]: order }) as Request<Field>;
  const present = (request: Request<Field>) => {
    const { partner, order } = shared.keep(request);
    return get({ partner, id: order.id });
  };

  /** Lines and their sum fit together only as a whole: what others have changed in it meanwhile isn't overwritten. */
  function sendChange(change: Change<Field>) {
    const { before, partner } = change;
    const order: object = change[field];
    // A record also tells what has become of it.
    const sentOf = (record: object) =>
      Object.fromEntries(Object.keys(order).map((name) => [name, record[name as never]]));
    return sendMerged({
      before: sentOf(before),
      mine: order,
      read: async () => sentOf(await present(change)),
      send: () => update(requestOf(partner, order)),
      isWhole: true,
    });
  }

  return {
    add: createsOnce({
      ...shared,
      name: `new_${field}`,
      send: save,
      async list({ partner, order }) {
        // Of this retailer alone: a distributor's orders soon fill a page.
        const { records } = await query({ partner, orgCode: order.org_code, page: 1, limit: 20 });
        // The back-end may reckon the amount itself. What its list leaves out can't tell two apart: the user does.
        const agrees = (row: Written, mark: (typeof marks)[number]) =>
          row[mark] == null || order[mark] == null || isSame(row[mark], order[mark]);
        return records.filter((row) => marks.every((mark) => agrees(row, mark)));
      },
      nameOf,
      nameNew: (request: Request<Field>) => nameOf(request[field] as Written),
      edit: ({ id, partner, [field]: order }: Request<Field> & { id: Written['id'] }) =>
        update(requestOf(partner, { ...(order as object), id })),
    }),
    change: once({
      ...shared,
      name: `changed_${field}`,
      send: sendChange,
      keyOf: (request) => shared.keep(request).order.id,
      before: async (request: Change<Field>) => (await present(request)).updated_at,
      async find({ request: { partner, order }, before }, isHis) {
        const found = await get({ partner, id: order.id });
        const { updated_at = '' } = found;
        const isChanged = updated_at !== (before ?? '');
        return isChanged && (await isHis(updated_at, nameOf(found))) ? found : undefined;
      },
      arrived: (found, _, request) => sendChange({ ...request, before: found as Written }),
      recordOf: (found) => (found as Written).id,
    }),
  };
}
