import { type Backend, type BackendAnswer, createBackend } from '../backend/index.ts';
import { seededRandom } from '../backend/random.ts';

const refusal = (body: unknown): BackendAnswer => ({ status: 400, body });
const success = (body: unknown): BackendAnswer => ({ status: 200, body });

/** Unusual answers that real back-ends send at times, by the name under which they are reported. */
const unusualAnswers: Record<string, (body: any) => BackendAnswer> = {
  'refused with a message': () => refusal({ code: 400, message: '系统繁忙，请稍后再试' }),
  'refused without a message': () => refusal({}),
  'timed out': () => ({ status: 0, body: 'timeout' }),
  'answered null': () => success(null),
  'answered {}': () => success({}),
  'answered []': () => success([]),
  'answered with a null row': (body) => success(changeFirstRows(body, () => null)),
  'answered with a bare row': (body) => success(changeFirstRows(body, ({ id }) => ({ id }))),
  'answered with a row of nulls': (body) =>
    success(changeFirstRows(body, (row) => ({ ...withNulls(row), id: row.id }))),
};

const withNulls = (row: object) => Object.fromEntries(Object.keys(row).map((name) => [name, null]));

/** Changes the first row of each list in an answer. */
function changeFirstRows(value: any, change: (row: any) => unknown): any {
  if (Array.isArray(value)) {
    const [first, ...rest] = value;
    return first && typeof first === 'object' ? [change(first), ...rest] : value;
  }
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, changeFirstRows(field, change)]),
  );
}

/** The paths of all lists and records in an answer, such as "records.*.shop". */
function partsOf(value: any, path: string[] = []): string[] {
  if (!value || typeof value !== 'object') return [];
  const isRow = path.at(-1) === '*';
  const ownPath = path.length && !isRow ? [path.join('.')] : [];
  // The first rows of a list usually have all its fields.
  const innerPaths = Array.isArray(value)
    ? value.slice(0, 3).flatMap((row) => partsOf(row, [...path, '*']))
    : Object.entries(value).flatMap(([name, field]) => partsOf(field, [...path, name]));
  return [...new Set([...ownPath, ...innerPaths])];
}

/** Replaces the part at a path by null. */
function without(value: any, [name, ...rest]: string[]): any {
  if (!name) return null;
  if (!value || typeof value !== 'object') return value;
  return name === '*'
    ? value.map((row: unknown) => without(row, rest))
    : { ...value, [name]: without(value[name], rest) };
}

/** Makes the names in an answer longer, and its amounts thirty times larger. `name` tells which field has the value. */
function enlarged(value: any, name = ''): any {
  if (Array.isArray(value)) return value.map((row) => enlarged(row, name));
  if (value && typeof value === 'object') {
    return Object.fromEntries(
      Object.entries(value).map(([key, field]) => [key, enlarged(field, key)]),
    );
  }
  if (typeof value === 'number' && /amount|price|sales|num$/.test(name)) return value * 30;
  if (!/name|title/.test(name) || !/\p{Script=Han}/u.test(value)) return value;
  const isPerson = value.length < 5;
  return value + (isPerson ? '阳娜' : '（万达广场体验中心）');
}

export interface UnreliableOptions {
  /** Share of requests with an unusual answer, from 0 to 1. */
  unusualShare: number;
  /** Whether the answers have long names and large amounts. */
  hasLongValues?: boolean;
}

/** A sample back-end that sends some unusual answers. Each one is reported to `onUnusual`. */
export function unreliableBackend(
  seed: string,
  { unusualShare, hasLongValues }: UnreliableOptions,
  onUnusual: (what: string) => void,
): Backend {
  const backend = createBackend({});
  const { next, pick } = seededRandom(seed);
  return {
    ...backend,
    async request(request) {
      // All random values are drawn before the wait, so that the same seed gives the same answers.
      const isUnusual = next() < unusualShare;
      const kind = pick(Object.keys(unusualAnswers));
      // Half of the unusual answers only lack a single part.
      const lacksPart = next() < 0.5;
      const partPosition = next();
      const sample = await backend.request(request);
      const answer = hasLongValues ? { ...sample, body: enlarged(sample.body) } : sample;
      if (!isUnusual) return answer;
      const parts = partsOf(answer.body);
      const missingPart = lacksPart && parts[Math.floor(partPosition * parts.length)];
      if (missingPart) {
        onUnusual(`${request.method} ${request.path} answered without ${missingPart}`);
        return success(without(answer.body, missingPart.split('.')));
      }
      onUnusual(`${request.method} ${request.path} ${kind}`);
      return unusualAnswers[kind]!(answer.body);
    },
  };
}
