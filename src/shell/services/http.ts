import { Platform } from 'react-native';
import { Url } from '../common/url';
import { Context } from '../context';
import { callNative } from './plugin';

/** The error of a failed request, with all fields that the server has sent. */
export interface RequestError {
  /** A message for the user. */
  message: string;
  /** 302, as a number or a text, if the server has redirected the request. */
  code?: string | number;
  /** The HTTP status, if the host reports it. */
  status?: string | number;
  /** Whether the result is unknown, because the answer was lost. Otherwise the server has refused the request. */
  isUnknown?: boolean;
  /** Whether the phone had no connection, so that the request was never sent. */
  isOffline?: boolean;
  /** On iOS this holds the server's record. Its fields are moved into this record, as on Android. */
  userInfo?: never;
  [field: string]: unknown;
}

/** Turns any thrown value into a `RequestError`. */
export function asRequestError(error: unknown): RequestError {
  if (typeof error === 'string') return { message: error };
  if (error instanceof TypeError) {
    console.error(error);
    // A message about missing fields in an answer is shown. Other type errors are bugs, and their text doesn't help
    // users.
    const isIncomplete = (error as { isUnknown?: boolean }).isUnknown === false;
    return classified({ message: isIncomplete ? error.message : '' }, isIncomplete);
  }
  return { ...(error as object), message: (error as RequestError)?.message ?? '' };
}

const within = (from: number, to: number) => (value: unknown) =>
  Number(value) >= from && Number(value) <= to;

/** The back-end writes its messages in Chinese. Other languages come from the phone's HTTP client. */
const CHINESE = /[\u4e00-\u9fff]/;
/** Matches messages about a request, connection or server that failed, but not about an expired sign-in or order. */
const LOST = new RegExp(
  [
    'time-?d?[ _-]?out|server error|bad gateway|service unavailable',
    '^超时|(请求|连接|网络|响应|服务|服务器|接口|网关|操作|处理|读取|访问|调用|系统)(已|发生)?超时',
    '网络(连接|不给力|异常|错误|中断)|与互联网的连接|连接(到)?服务器|指定主机名|服务器(内部)?(错误|异常)',
  ].join('|'),
  'i',
);
/** A missing sign-in or permission is always a refusal, whatever the message says. */
const isForbidden = (code: unknown) => [401, 403].includes(Number(code));
/** Whether a code means a time-out, a server error, or a connection error of iOS. */
const isLost = (code: unknown) =>
  Number(code) === 408 || within(500, 599)(code) || within(-3999, -900)(code);

/** On iOS the code shows that there was no connection, on Android the message. */
const UNCONNECTED_CODES = [-1003, -1004, -1006, -1009, -1018, -1020];
const UNCONNECTED = /unable to resolve host|failed to connect to|network is unreachable/i;

/** Whether there was no connection. Errors sent by the server are about its own connections, and don't count. */
const isUnconnected = (text: string, ...codes: unknown[]) =>
  !codes.some(within(100, 599)) &&
  (codes.some((code) => UNCONNECTED_CODES.includes(Number(code))) || UNCONNECTED.test(text));

/**
 * Whether the server has refused the request. Hosts don't always report the status. Without it, a message of the
 * server itself is a refusal, unless it is about a time-out or a server error.
 */
function isRefusal(record: Partial<RequestError> | undefined, hostCode: unknown): boolean {
  const codes = [record?.status, record?.code, hostCode];
  if (codes.some(isForbidden)) return true;
  if (codes.some(isLost) || LOST.test([record?.message, record?.code].join(' '))) return false;
  // A redirect, for instance to the sign-in, is a refusal too.
  return (
    codes.some(within(300, 499)) || record?.success === false || CHINESE.test(record?.message ?? '')
  );
}

/** Adds the status to the server's record, if the host reports it separately. */
const withStatus = (record: Partial<RequestError> = {}, hostCode?: string | number) =>
  record.status == null && within(400, 599)(hostCode) ? { ...record, status: hostCode } : record;

const SERVER_FAULT = /server error|bad gateway|service unavailable/i;

/** Whether the server may still be working on a request whose answer was lost. */
export function mayBePending({ isUnknown, isOffline, status, code, message }: RequestError) {
  const hasFailed = [status, code].some((one) => within(500, 599)(one) && Number(one) !== 504);
  return !!isUnknown && !isOffline && !hasFailed && !SERVER_FAULT.test(message);
}

/** Marks errors that are no refusal as `isUnknown`. */
const classified = (error: RequestError, isRefused: boolean, isOffline = false): RequestError =>
  isRefused ? error : { ...error, isUnknown: true, ...(isOffline && { isOffline }) };

type Params = Record<string, unknown>;

export const UNREADABLE = '获取数据失败，请截屏反馈技术支持。';

/**
 * The reason why a request to save something failed. `UNREADABLE` is left out, because it is a message about
 * loading.
 */
export function errorMessage(error: unknown): string {
  const { message } = asRequestError(error);
  return message === UNREADABLE ? '' : message;
}

export const Http = {
  /** Sends a request. Relative paths go to the main host. */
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
  /** The server's record, on iOS. */
  userInfo?: Partial<RequestError>;
}

async function requestOnIos(...request: unknown[]) {
  try {
    return await callNative('RNManager', 'requestJson', ...request);
  } catch (cause) {
    const error = cause as HostError;
    const { message, userInfo } = error;
    // The code of the error comes from the host, the code in `userInfo` from the server.
    const code = userInfo?.code ?? error.code;
    const isOfServer = ['message', 'code', 'status'].some((name) => userInfo?.[name] != null);
    throw classified(
      {
        ...(isOfServer ? withStatus(userInfo, error.code) : userInfo),
        message: message?.includes('JSON could not be') ? UNREADABLE : (message ?? ''),
        code: code === '302' ? 302 : code,
      },
      isRefusal(isOfServer ? { message, ...userInfo } : undefined, error.code),
      isUnconnected('', userInfo?.status, code, error.code),
    );
  }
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
    throw { message: UNREADABLE, isUnknown: true } satisfies RequestError;
  }
}

function androidError({ message = '', code }: HostError): RequestError {
  const record = parseRecord(message);
  const isRefused = isRefusal(record, code);
  const isOffline = isUnconnected(message, record?.status, record?.code, code);
  if (!record) {
    const text = String(code) === '302' ? message : UNREADABLE;
    return classified({ message: text, code }, isRefused, isOffline);
  }
  const text = record.message === 'timeout' ? '网络不给力' : record.message;
  return classified({ ...withStatus(record, code), message: text ?? '' }, isRefused, isOffline);
}

function parseRecord(text: string): Partial<RequestError> | undefined {
  try {
    const value = JSON.parse(text);
    return value && typeof value === 'object' ? value : undefined;
  } catch {
    return undefined;
  }
}
