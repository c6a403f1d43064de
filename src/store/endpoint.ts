import { urlAppend } from '#shell/common/url.ts';
import { Http, type RequestError } from '#shell/services/http.ts';
import type { Answer, Shape } from './answer';

type Fields<Params> = readonly (keyof Params & string)[] | ((params: Params) => object | null);
type PathBuilder = (path: string) => string;

export interface EndpointOptions<Params> {
  /** The fields of the query: their names, or a function that returns a record. */
  query?: Fields<Params>;
  /** The fields of the body, written in the same way. */
  body?: Fields<Params>;
}

export interface Endpoint<Params> {
  /** Sends the request, and returns the answer as received. An answer with `success` false is a failure. */
  (params: Params): Promise<unknown>;
  /** Returns a call that also reads the answer, by a description from `answer.ts`. */
  answers: <Described extends Shape>(
    answer: Described,
  ) => (params: Params) => Promise<Answer<Described>>;
}

/**
 * Declares a call of the back-end:
 *
 *     const getMemo = endpoint<{ id: Id }>(GbjPath, 'GET /memos/{id}.json').answers(memo);
 *     await getMemo({ id: 7 });
 *
 * Fields in braces are replaced by the percent-encoded values of the parameters. A question mark allows a missing or
 * empty value: `'/contests/{shopId?}'`. `:orgCode` stands for the code of the user's organisation.
 *
 * `addPrefix` adds the prefix of a back-end. It is null for paths without a prefix.
 */
export function endpoint<Params = unknown>(
  addPrefix: PathBuilder | null,
  call: `${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`,
  options?: EndpointOptions<Params>,
): Endpoint<Params> {
  const [method = 'GET', template = ''] = call.split(' ');
  const addressOf = (params: Params) => {
    const path = template.replace(/\{([\w.]+)(\??)\}/g, (_, field, mark) =>
      encodeURIComponent(pathValue(params, field, mark === '?')),
    );
    return addPrefix ? addPrefix(path) : path;
  };
  return endpointOf(method, addressOf, options);
}

/** Declares a GET call whose address is not fixed, such as an address in a record of the back-end. */
export const endpointAt = <Params>(
  addressOf: (params: Params) => string,
  options?: Pick<EndpointOptions<Params>, 'query'>,
): Endpoint<Params> => endpointOf('GET', addressOf, options);

function endpointOf<Params>(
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
      return result as Answer<Described>;
    };
  return Object.assign(send, { answers });
}

type Json = Record<string, unknown>;
const isRecord = (value: unknown): value is Json =>
  !!value && typeof value === 'object' && !Array.isArray(value);
const isRefused = (answer: unknown) => isRecord(answer) && answer.success === false;

/** The error for an answer that reports a failure, or that lacks a required field. */
function failureOf(answer: unknown): RequestError {
  const fields: Json = isRecord(answer) ? answer : {};
  const message = typeof fields.message === 'string' ? fields.message : '';
  return isRefused(answer)
    ? { ...fields, message, isOutcomeUnknown: false }
    : { message, isOutcomeUnknown: true };
}

function pick<Params>(params: Params, fields: Fields<Params>): Json {
  if (typeof fields === 'function') return fields(params) as Json;
  return Object.fromEntries(fields.map((name) => [name, params?.[name]]));
}

/**
 * Reads a value for the path. Throws if it is missing, "." or "..", because the path would then lead somewhere else.
 */
function pathValue(params: unknown, field: string, mayBeEmpty: boolean): string {
  const value = field
    .split('.')
    .reduce((record, name) => (record as Json | undefined)?.[name], params);
  if (mayBeEmpty && (value == null || value === '')) return '';
  if (!['string', 'number'].includes(typeof value) || ['', '.', '..'].includes(String(value))) {
    const error = new TypeError('数据不完整，请刷新后再试');
    // `missingField` is for the log.
    throw Object.assign(error, { missingField: field, isOutcomeUnknown: false });
  }
  return String(value);
}
