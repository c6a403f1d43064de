import { urlAppend } from '#shell/common/url.ts';
import { Http, type RequestError } from '#shell/services/http.ts';
import type { Answer as AnswerOf, Shape } from './answer';

type Fields<Params> = readonly (keyof Params & string)[] | ((params: Params) => object | null);
type PathBuilder = (path: string) => string;

export interface EndpointOptions<Params> {
  /** What goes into the query: names of fields, or a function that gives them. */
  query?: Fields<Params>;
  /** What goes into the body, given in the same way. */
  body?: Fields<Params>;
}

/** The intersection helps TypeScript to infer the types where `answers` stands within another call. */
type Call<Params, Answer> = ((params: Params) => Promise<Answer>) & { readonly name: string };

export interface Endpoint<Params> {
  /** For a call whose answer nobody reads. An answer with `success` false is a failure. */
  (params: Params): Promise<unknown>;
  /** Describes the answer in the words of `answer.ts`. */
  answers: <Described extends Shape>(answer: Described) => Call<Params, AnswerOf<Described>>;
}

/**
 * Declares one call of the back-end: `endpoint<OfOrg>(GbjPath, 'GET /sms/{org.code}.json').answers(page(message))`.
 * The fields in braces come from the call's record; every inserted value is percent-encoded. One that may be missing or
 * empty has a question mark: `'/contests/{shopId?}'`. Without a path builder (null) the path goes out as it stands.
 */
export function endpoint<Params = unknown>(
  builder: PathBuilder | null,
  call: `${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`,
  options?: EndpointOptions<Params>,
): Endpoint<Params> {
  const [method = 'GET', template = ''] = call.split(' ');
  const addressOf = (params: Params) => {
    const path = template.replace(/\{([\w.]+)(\??)\}/g, (_, field, mayBeEmpty) =>
      encodeURIComponent(valueAt(params, field, !!mayBeEmpty)),
    );
    return builder ? builder(path) : path;
  };
  return calls(method, addressOf, options);
}

/** Declares a call whose whole address comes from elsewhere, such as from a record of the back-end. */
export const endpointAt = <Params>(
  addressOf: (params: Params) => string,
  options?: Pick<EndpointOptions<Params>, 'query'>,
): Endpoint<Params> => calls('GET', addressOf, options);

function calls<Params>(
  method: string,
  addressOf: (params: Params) => string,
  { query, body }: EndpointOptions<Params> = {},
): Endpoint<Params> {
  const send = async (params: Params) => {
    const url = urlAppend(addressOf(params), query && pick(params, query));
    const answer: unknown = await Http.requestJson(url, method, body && pick(params, body));
    if (isRefused(answer)) throw failureOf(answer);
    return answer;
  };
  const answers =
    <Described extends Shape>(described: Described) =>
    async (params: Params) => {
      const answer = await send(params);
      const result = described.read(answer);
      if (result === undefined) throw failureOf(answer);
      return result as AnswerOf<Described>;
    };
  return Object.assign(send, { answers });
}

type Sent = Record<string, unknown>;
const isRecord = (value: unknown): value is Sent =>
  !!value && typeof value === 'object' && !Array.isArray(value);
const isRefused = (answer: unknown) => isRecord(answer) && answer.success === false;

/** The failure of an answer that says so itself, or that lacks a needed field. */
function failureOf(answer: unknown): RequestError {
  const fields: Sent = isRecord(answer) ? answer : {};
  const message = typeof fields.message === 'string' ? fields.message : '';
  return { ...(isRefused(answer) && fields), message, isUnknown: !isRefused(answer) };
}

function pick<Params>(params: Params, wanted: Fields<Params>): Sent {
  if (typeof wanted === 'function') return wanted(params) as Sent;
  return Object.fromEntries(wanted.map((name) => [name, params?.[name]]));
}

/** Gives a value for the path. A missing one, "." or ".." would address something else, and is refused. */
function valueAt(params: unknown, field: string, mayBeEmpty: boolean): string {
  const value = field
    .split('.')
    .reduce((record, name) => (record as Sent | undefined)?.[name], params);
  if (mayBeEmpty && (value == null || value === '')) return '';
  if (!['string', 'number'].includes(typeof value) || ['', '.', '..'].includes(String(value))) {
    const error = new TypeError('数据不完整，请刷新后再试');
    throw Object.assign(error, { lacks: field, isUnknown: false });
  }
  return String(value);
}
