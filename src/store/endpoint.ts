import { urlAppend } from '../shell/common/url';
import { Http, type RequestError } from '../shell/services/http';
import type { Answer as AnswerOf, Word } from './answer';

type Fields<Params> = readonly (keyof Params & string)[] | ((params: Params) => object | null);
type PathBuilder = (path: string) => string;

export interface EndpointOptions<Params> {
  /** What goes into the query: names of fields, or a function that gives them. */
  query?: Fields<Params>;
  /** The same for the body. */
  body?: Fields<Params>;
  /**
   * What its users rely on: fields that the answered record must have ([]: any record), or a bare list. Another
   * answer is a failure, and so is, whatever is needed, a record that says so itself (`success` false).
   */
  needs?: 'list' | string[];
}

export interface Endpoint<Params, Answer> {
  (params: Params): Promise<Answer>;
  /** The same with an answer that is described in the words of `answer.ts`, and read so. */
  answers: <Described extends Word>(
    answer: Described,
  ) => (params: Params) => Promise<AnswerOf<Described>>;
}

/**
 * Declares one call of the back-end: `endpoint<OfOrg>(GbjPath, 'GET /sms/{org.code}.json').answers(page(message))`.
 * The fields in braces come from the call's record; every inserted value is percent-encoded.
 */
export function endpoint<Params = unknown, Answer = unknown>(
  builder: PathBuilder | null,
  call: `${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`,
  { query, body, needs }: EndpointOptions<Params> = {},
): Endpoint<Params, Answer> {
  const [method = 'GET', template = ''] = call.split(' ');
  const ask = (params: Params) => {
    const path = template.replace(/\{([\w.]+)\}/g, (_, field) =>
      encodeURIComponent(valueAt(params, field)),
    );
    const url = urlAppend(builder ? builder(path) : path, query && pick(params, query));
    return Http.requestJson(url, method, body && pick(params, body));
  };
  const answers =
    <Described extends Word>(described: Described) =>
    async (params: Params) => {
      const answer: any = await ask(params);
      const told = answer?.success === false ? undefined : described.read(answer);
      if (told === undefined) throw failureOf(answer);
      return told as AnswerOf<Described>;
    };
  return Object.assign(async (params: Params) => checked(withoutGaps(await ask(params)), needs), {
    answers,
  });
}

/**
 * Leaves out the empty rows of a record's lists. In a list of figures a gap has its place, and so it may in a
 * list that is the answer itself: there `needs` decides.
 */
function withoutGaps(value: any): any {
  if (Array.isArray(value)) return value.map(withoutGaps);
  if (!value || typeof value !== 'object') return value;
  const fields = Object.entries(value).map(([name, field]) => {
    const hasRows = Array.isArray(field) && field.every((row) => typeof row === 'object');
    return [name, withoutGaps(hasRows ? field.filter((row) => row !== null) : field)];
  });
  return Object.fromEntries(fields);
}

function checked(answer: any, needs?: 'list' | string[]): any {
  if (needs === 'list') {
    if (Array.isArray(answer)) return answer.filter((row) => row != null);
  } else if (answer?.success !== false && (!needs || isWhole(answer, needs))) {
    return answer;
  }
  throw failureOf(answer);
}

/** Why an answer can't be used: it says so itself, or it lacks what is needed. */
function failureOf(answer: any): RequestError {
  const isRefused = answer?.success === false;
  const message = typeof answer?.message === 'string' ? answer.message : '';
  return { ...(isRefused && answer), message, isUnknown: !isRefused };
}

const isWhole = (answer: any, needs: string[]) =>
  !!answer &&
  typeof answer === 'object' &&
  !Array.isArray(answer) &&
  needs.every((field) => answer[field] != null);

function pick<Params>(params: Params, wanted: Fields<Params>): Record<string, unknown> {
  if (typeof wanted === 'function') return wanted(params) as Record<string, unknown>;
  return Object.fromEntries(wanted.map((name) => [name, params?.[name]]));
}

/** A missing or unfit value would address something else, and so would a dot or two: encoded they stay as they are. */
function valueAt(params: any, field: string): string {
  const value = field.split('.').reduce((record, name) => record?.[name], params);
  if (!['string', 'number'].includes(typeof value) || value === '.' || value === '..') {
    const error = new TypeError('数据不完整，请刷新后再试');
    throw Object.assign(error, { lacks: field, isUnknown: false });
  }
  return String(value);
}
