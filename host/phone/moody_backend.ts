import { type Backend, type BackendAnswer, createBackend } from '../backend/index.ts';
import { seededRandom } from '../backend/random.ts';

const refused = (body: unknown): BackendAnswer => ({ status: 400, body });
const answered = (body: unknown): BackendAnswer => ({ status: 200, body });

/** Unusual answers that real back-ends send at times. The name appears in the findings. */
const moods: Record<string, (body: any) => BackendAnswer> = {
  'refused with a message': () => refused({ code: 400, message: '系统繁忙，请稍后再试' }),
  'refused without a message': () => refused({}),
  'timed out': () => ({ status: 0, body: 'timeout' }),
  'answered null': () => answered(null),
  'answered {}': () => answered({}),
  'answered []': () => answered([]),
  'answered with a null row': (body) => answered(withRow(body, () => null)),
  'answered with a bare row': (body) => answered(withRow(body, ({ id }) => ({ id }))),
  'answered with a row of nulls': (body) =>
    answered(
      withRow(body, (row) => ({
        ...Object.fromEntries(Object.keys(row).map((name) => [name, null])),
        id: row.id,
      })),
    ),
};

/** Changes the first row of each list in an answer. */
function withRow(value: any, change: (row: any) => unknown): any {
  if (Array.isArray(value)) {
    const [first, ...rest] = value;
    return first && typeof first === 'object' ? [change(first), ...rest] : value;
  }
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, withRow(field, change)]),
  );
}

/** The paths of all lists and records in an answer, such as "records.*.shop". */
function partsOf(value: any, path: string[] = []): string[] {
  if (!value || typeof value !== 'object') return [];
  const own = path.length && path.at(-1) !== '*' ? [path.join('.')] : [];
  const inner = Array.isArray(value)
    ? value.slice(0, 3).flatMap((row) => partsOf(row, [...path, '*']))
    : Object.entries(value).flatMap(([name, field]) => partsOf(field, [...path, name]));
  return [...new Set([...own, ...inner])];
}

/** Replaces a part of an answer by null. */
function without(value: any, [name, ...rest]: string[]): any {
  if (!name) return null;
  if (!value || typeof value !== 'object') return value;
  return name === '*'
    ? value.map((row: unknown) => without(row, rest))
    : { ...value, [name]: without(value[name], rest) };
}

/** Makes the names in an answer longer, and its amounts thirty times larger. */
function stretched(value: any, name = ''): any {
  if (Array.isArray(value)) return value.map((one) => stretched(one, name));
  if (value && typeof value === 'object') {
    return Object.fromEntries(
      Object.entries(value).map(([key, field]) => [key, stretched(field, key)]),
    );
  }
  if (typeof value === 'number' && /amount|price|sales|num$/.test(name)) return value * 30;
  if (!/name|title/.test(name) || !/\p{Script=Han}/u.test(value)) return value;
  return value + (value.length < 5 ? '阳娜' : '（万达广场体验中心）');
}

/** A sample back-end that fails or answers carelessly at times. `tell` is called for each such answer. */
export function moodyBackend(
  seed: string,
  { moody: share, isLong }: { moody: number; isLong?: boolean },
  tell: (what: string) => void,
): Backend {
  const backend = createBackend({});
  const { next, pick } = seededRandom(seed);
  return {
    ...backend,
    async request(wanted) {
      const isMoody = next() < share;
      const mood = pick(Object.keys(moods));
      const place = next();
      const plain = await backend.request(wanted);
      const answer = isLong ? { ...plain, body: stretched(plain.body) } : plain;
      if (!isMoody) return answer;
      const parts = partsOf(answer.body);
      // In half of the cases a single part is missing, as in most careless answers.
      const part = place < 0.5 && parts[Math.floor(place * 2 * parts.length)];
      if (part) {
        tell(`${wanted.method} ${wanted.path} answered without ${part}`);
        return answered(without(answer.body, part.split('.')));
      }
      tell(`${wanted.method} ${wanted.path} ${mood}`);
      return moods[mood]!(answer.body);
    },
  };
}
