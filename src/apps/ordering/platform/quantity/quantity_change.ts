import type { Id } from '#store/answer.ts';

export interface Counted {
  id: Id;
  quantity?: number;
}

export interface QuantityChange extends Counted {
  key: string;
  quantity: number;
  /** The line as the back-end told it when the user changed it. */
  before?: Counted;
}

/** Lines that are drawn with another quantity than the back-end knows, and what it knows. */
const known = new WeakMap<Counted, Counted>();

/** The next change goes on from what the first one has seen: the line may have come anew under it. */
export function withQuantity<Line extends Counted>(
  line: Line,
  { quantity, before = line }: QuantityChange,
): Line {
  const changed = { ...line, quantity };
  known.set(changed, before);
  return changed;
}

export const quantityChange = (line: Counted, quantity: number): QuantityChange => ({
  key: `quantity ${line.id}`,
  id: line.id,
  quantity,
  before: known.get(line) ?? line,
});
