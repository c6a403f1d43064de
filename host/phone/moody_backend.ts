import { chance } from '../backend/chance.ts';
import { type Backend, type BackendAnswer, createBackend } from '../backend/index.ts';

const refused = (body: unknown): BackendAnswer => ({ status: 400, body });
const answered = (body: unknown): BackendAnswer => ({ status: 200, body });

/** What a real back-end sometimes answers, by the name under which a finding tells it. */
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

/** The same answer with another first row in each of its lists. */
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

/** The sample back-end, which now and then fails or answers carelessly, and tells so. */
export function moodyBackend(seed: string, share: number, tell: (what: string) => void): Backend {
  const backend = createBackend({});
  const { next, pick } = chance(seed);
  return {
    ...backend,
    async request(wanted) {
      const isMoody = next() < share;
      const mood = pick(Object.keys(moods));
      const answer = await backend.request(wanted);
      if (!isMoody) return answer;
      tell(`${wanted.method} ${wanted.path} ${mood}`);
      return moods[mood]!(answer.body);
    },
  };
}
