import { noop } from '#shell/common/noop.ts';
import { type Id, isSameId } from './answer';
import { type Declined, once } from './old_once';

interface CreatesOnceOptions<Request, Row, Answer, Kept> {
  /** Under this name the phone keeps what has no answer yet. */
  name: string;
  send: (request: Request) => Promise<Answer>;
  /**
   * All records that could be the new one, not only those of the first page: alike in all that tells two apart, such as
   * person, account, goods, amount, text and who did it.
   */
  list: (request: Kept) => Promise<Row[]>;
  /** Otherwise by their `id`. */
  idOf?: (row: Row) => Id;
  /** Names a record to the user: "6月3日 09:12 王海燕 ¥500.00". */
  nameOf: (row: Row) => string;
  /** Names what is sent likewise: who is asked about another record reads both. */
  nameNew?: (request: Request) => string | Promise<string>;
  /**
   * Whether nobody else can have made such a record, as with a number that is given once. Otherwise the user is
   * asked whether it is his: `({ creator }, { by }) => isSameId(creator?.id, by)` spares him that, with his `staff.id`.
   */
  isOnly?: boolean | ((row: Row, request: Kept) => boolean);
  /** What `send` would have answered; otherwise the record itself. */
  answerOf?: (row: Row) => Answer;
  /**
   * Puts right what was corrected in the form after a lost answer: `first` is what it had sent, for `sendMerged`.
   * Without it the user is told that the first one stands, and says whether he wants another.
   */
  edit?: (request: Request & { id: Id }, first: Request) => Promise<unknown>;
  /** What of the request `list` and `isOnly` need: the phone keeps no more. */
  keep?: (request: Request) => Kept;
  /**
   * Where records are added to several things, such as remarks to memos: which of them it is. Whatever else differs in
   * another opening of the form, the shop too, may have been corrected there, so the user is asked about the first.
   */
  subjectOf?: (request: Request) => unknown;
  /** Whose it is, where not the signed-in user's: `presentRetailer`. */
  ownerOf?: (request: Request) => string;
}

/**
 * `once` for what adds a record: what is new since the press is looked for among those that are alike. One opening of
 * a form adds one, whatever is corrected in it after a lost answer; another opening adds one more only for who wants it.
 */
export function createsOnce<Request extends object, Row, Answer = Row, Kept = Request>({
  send,
  list,
  idOf = (row) => (row as { id: Id }).id,
  nameOf,
  isOnly = false,
  answerOf = (row) => row as unknown as Answer,
  edit,
  subjectOf = noop,
  ...options
}: CreatesOnceOptions<Request, Row, Answer, Kept>) {
  interface Made {
    answer: Answer;
    /** Where it was found. */
    row?: Row;
  }
  const isCertain = typeof isOnly === 'function' ? isOnly : () => isOnly;
  const create = once<Request, Made, Id[], Kept>({
    ...options,
    subjectOf,
    keyOf: subjectOf,
    send: async (request) => ({ answer: await send(request) }),
    before: async (request) =>
      (await list(options.keep?.(request) ?? (request as never))).map(idOf),
    async find({ request, before, corrected }, isHis) {
      for (const wanted of corrected ? [...corrected.requests, request] : []) {
        const row = (await list(wanted)).find((one) => isSameId(idOf(one), corrected!.record));
        if (row) return { answer: answerOf(row), row };
      }
      const rows = (await list(request)).filter((row) => !before.includes(idOf(row)));
      // Nobody is asked about a colleague's record where his own stands beside it.
      let found = rows.find((row) => isCertain(row, request));
      for (const row of found ? [] : rows) {
        if (await isHis(idOf(row), nameOf(row))) {
          found = row;
          break;
        }
      }
      return found && { answer: answerOf(found), row: found };
    },
    arrived:
      edit &&
      (async (made, _, request, first) => {
        // One opening of a form doesn't outlive the program.
        await edit({ ...request, id: idOf(made.row!) }, first!);
        return made;
      }),
    recordOf: ({ row }) => idOf(row!),
    nameOf: ({ row }) => nameOf(row!),
  });
  return Object.assign(
    async (request: Request, opening?: string) => {
      const made = await create(request, opening).catch((cause) => {
        const { answer } = cause as Partial<Declined<Made>>;
        throw answer ? { ...cause, answer: answer.answer } : cause;
      });
      return made.answer;
    },
    { settle: create.settle },
  );
}
