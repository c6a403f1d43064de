import { Platform } from 'react-native';
import { Url } from '../common/url';
import { Context } from '../context';
import { callNative } from './plugin';

/** The error of a failed request. It also has all fields of the server's error record. */
export interface RequestError {
  /** A message for the user. */
  message: string;
  /** The server's or the host's error code. 302, as a number or a text, stands for a redirect. */
  code?: string | number;
  /** The HTTP status, if the host reports it. */
  status?: string | number;
  /** Whether the answer was lost, unreadable or a server error. Otherwise the request was refused. */
  isOutcomeUnknown?: boolean;
  /** Whether the phone had no connection, so that the request was never sent. `isOutcomeUnknown` is true then too. */
  isOffline?: boolean;
  [field: string]: unknown;
}

/** Turns any thrown value into a `RequestError`. */
export function asRequestError(error: unknown): RequestError {
  if (typeof error === 'string') return { message: error };
  if (error instanceof TypeError) {
    console.error(error);
    // `endpoint` sets `isOutcomeUnknown` to false in the type error that it throws for the user. All other type errors
    // are bugs, and their messages don't help the user.
    const isForUser = (error as { isOutcomeUnknown?: boolean }).isOutcomeUnknown === false;
    return isForUser ? { message: error.message } : { message: '', isOutcomeUnknown: true };
  }
  return { ...(error as object), message: (error as RequestError)?.message ?? '' };
}

/** Returns a function that checks whether a code is a number in this range. */
const within = (from: number, to: number) => (value: unknown) =>
  Number(value) >= from && Number(value) <= to;

/** Matches the messages of the back-end. On Android, messages of the phone itself are in English. */
const CHINESE = /[\u4e00-\u9fff]/;
/**
 * Matches messages about time-outs, broken connections and server errors, but not about an expired sign-in or order.
 */
const LOST_ANSWER = new RegExp(
  [
    'time-?d?[ _-]?out|server error|bad gateway|service unavailable',
    '^超时|(请求|连接|网络|响应|服务|服务器|接口|网关|操作|处理|读取|访问|调用|系统)(已|发生)?超时',
    '网络(连接|不给力|异常|错误|中断)|与互联网的连接|连接(到)?服务器|指定主机名|服务器(内部)?(错误|异常)',
  ].join('|'),
  'i',
);
/** Whether a code means that the sign-in or a permission is missing. This is always a refusal. */
const isForbiddenCode = (code: unknown) => [401, 403].includes(Number(code));
/** Whether a code means a time-out, a server error, or a connection error of iOS. */
const isLostCode = (code: unknown) =>
  Number(code) === 408 || within(500, 599)(code) || within(-3999, -900)(code);

/** The codes of iOS for a request without a connection. Android only has a message. */
const OFFLINE_CODES = [-1003, -1004, -1006, -1009, -1018, -1020];
const OFFLINE_MESSAGE = /unable to resolve host|failed to connect to|network is unreachable/i;

/** Whether the phone had no connection. An error with an HTTP status came from the server, so the phone was online. */
const wasOffline = (text: string, ...codes: unknown[]) =>
  !codes.some(within(100, 599)) &&
  (codes.some((code) => OFFLINE_CODES.includes(Number(code))) || OFFLINE_MESSAGE.test(text));

/**
 * Whether the server has refused the request. Some hosts don't report the HTTP status. Without a status, any message of
 * the server counts as a refusal, unless the message is about a time-out or a server error.
 */
function isRefusal(record: Partial<RequestError> | undefined, hostCode: unknown): boolean {
  const codes = [record?.status, record?.code, hostCode];
  if (codes.some(isForbiddenCode)) return true;
  if (codes.some(isLostCode) || LOST_ANSWER.test([record?.message, record?.code].join(' ')))
    return false;
  // A redirect, for instance to the sign-in, is a refusal too.
  return (
    codes.some(within(300, 499)) || record?.success === false || CHINESE.test(record?.message ?? '')
  );
}

/** Adds the HTTP status to the server's record if only the host has reported it. */
const withStatus = (record: Partial<RequestError> = {}, hostCode?: string | number) =>
  record.status == null && within(400, 599)(hostCode) ? { ...record, status: hostCode } : record;

const SERVER_FAULT = /server error|bad gateway|service unavailable/i;

/** Whether the server may still be working on a request whose answer was lost. */
export function mayBePending({ isOutcomeUnknown, isOffline, status, code, message }: RequestError) {
  // After a time-out of the gateway (504) the server may still be working.
  const hasFailed = [status, code].some(
    (value) => within(500, 599)(value) && Number(value) !== 504,
  );
  return !!isOutcomeUnknown && !isOffline && !hasFailed && !SERVER_FAULT.test(message);
}

/** Marks an error as `isOutcomeUnknown` if the server hasn't refused the request. */
const withUnknownFlag = (
  error: RequestError,
  isRefused: boolean,
  isOffline: boolean,
): RequestError =>
  isRefused ? error : { ...error, isOutcomeUnknown: true, ...(isOffline && { isOffline }) };

type Params = Record<string, unknown>;

export const UNREADABLE = '获取数据失败，请截屏反馈技术支持。';

/** Returns why something has failed. The text is empty if the error only says that an answer was unreadable. */
export function failureReason(error: unknown): string {
  const { message } = asRequestError(error);
  return message === UNREADABLE ? '' : message;
}

export const Http = {
  /** Sends a request. Relative paths go to the main host. Only iOS sends the headers. */
  async requestJson<T = unknown>(
    path: string,
    method = 'GET',
    body: unknown = {},
    headers: Record<string, string> = { 'Content-Type': 'application/json' },
  ): Promise<T> {
    const address = Context.formatUrl(path);
    const answer = await (Platform.OS === 'ios'
      ? requestOnIos(address, method, body, headers)
      : requestOnAndroid(address, method.toLowerCase(), body));
    return answer as T;
  },

  getJson: <T = unknown>(path: string, params?: Params) =>
    Http.requestJson<T>(Url.urlAppend(path, params)),
  postJson: <T = unknown>(path: string, params?: Params, body?: unknown) =>
    Http.requestJson<T>(Url.urlAppend(path, params), 'POST', body),
  putJson: <T = unknown>(path: string, params?: Params, body?: unknown) =>
    Http.requestJson<T>(Url.urlAppend(path, params), 'PUT', body),
  deleteJson: <T = unknown>(path: string, params?: Params, body?: unknown) =>
    Http.requestJson<T>(Url.urlAppend(path, params), 'DELETE', body),
};

interface HostError {
  message?: string;
  code?: string | number;
  /** On iOS: the server's record, or other details if there is none. */
  userInfo?: Partial<RequestError>;
}

async function requestOnIos(...request: unknown[]) {
  try {
    return await callNative('RNManager', 'requestJson', ...request);
  } catch (error) {
    throw iosError(error as HostError);
  }
}

function iosError({ message = '', code: hostCode, userInfo }: HostError): RequestError {
  const isServerRecord = ['message', 'code', 'status'].some((name) => userInfo?.[name] != null);
  const record = isServerRecord ? userInfo : undefined;
  const code = record?.code ?? hostCode;
  const isRefused = isRefusal(record && { message, ...record }, hostCode);
  const isOffline = wasOffline('', record?.status, code, hostCode);
  const error = {
    ...(record ? withStatus(record, hostCode) : userInfo),
    message: message.includes('JSON could not be') ? UNREADABLE : message,
    code: code === '302' ? 302 : code,
  };
  return withUnknownFlag(error, isRefused, isOffline);
}

async function requestOnAndroid(address: string, operation: string, body: unknown) {
  const content = operation === 'get' || operation === 'delete' ? [] : [JSON.stringify(body)];
  let answer: unknown;
  try {
    answer = await callNative('HttpClient', operation, address, ...content);
  } catch (error) {
    throw androidError(error as HostError);
  }
  try {
    return JSON.parse(answer as string);
  } catch {
    throw { message: UNREADABLE, isOutcomeUnknown: true } satisfies RequestError;
  }
}

function androidError({ message = '', code }: HostError): RequestError {
  const record = parseRecord(message);
  const isRefused = isRefusal(record, code);
  const isOffline = wasOffline(message, record?.status, record?.code, code);
  if (!record) {
    // Only the text of a redirect is for the user, such as "请重新登录".
    const text = String(code) === '302' ? message : UNREADABLE;
    return withUnknownFlag({ message: text, code }, isRefused, isOffline);
  }
  const text = record.message === 'timeout' ? '网络不给力' : record.message;
  return withUnknownFlag(
    { ...withStatus(record, code), message: text ?? '' },
    isRefused,
    isOffline,
  );
}

function parseRecord(text: string): Partial<RequestError> | undefined {
  try {
    const value = JSON.parse(text);
    return value && typeof value === 'object' ? value : undefined;
  } catch {
    return undefined;
  }
}
