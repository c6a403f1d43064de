import { Platform } from 'react-native';
import { Url } from '../common/url';
import { Context } from '../context';
import { callNative } from './plugin';

/** What a failed request rejects with: the server's error with all its fields, where it sent one. */
export interface RequestError {
  /** For the user. */
  message: string;
  /** 302, as a number or a text, where the server sent the request elsewhere. */
  code?: string | number;
  /** The HTTP status, where the host tells it. */
  status?: string | number;
  /** Nobody knows whether the server has done it. Without this mark it has not. */
  isUnknown?: boolean;
  /** The phone got no connection: nothing is under way any more. */
  isOffline?: boolean;
  /** Somebody else has changed it since it was read: nothing was sent. */
  isOutdated?: boolean;
  /** The user was asked whether he wants it once more, and doesn't: nothing was sent. */
  isDeclined?: boolean;
  /** What iOS hosts put there stands in this record itself, as on Android. */
  userInfo?: never;
  [field: string]: unknown;
}

/** Whatever was thrown on the way to an answer, as a failed request. */
export function asRequestError(error: unknown): RequestError {
  if (typeof error === 'string') return { message: error };
  if (error instanceof TypeError) {
    console.error(error);
    // What a record lacks is told. Any other fault is ours, and its text tells users nothing.
    const isIncomplete = (error as { isUnknown?: boolean }).isUnknown === false;
    return judged({ message: isIncomplete ? error.message : '' }, isIncomplete);
  }
  return { ...(error as object), message: (error as RequestError)?.message ?? '' };
}

const within = (from: number, to: number) => (value: unknown) =>
  Number(value) >= from && Number(value) <= to;

/** The back-end's own texts are Chinese. Without any, it was the phone's HTTP client that wrote. */
const CHINESE = /[\u4e00-\u9fff]/;
/** A request, a connection or a server that gave up; not a sign-in or an order whose time is over. */
const LOST = new RegExp(
  [
    'time-?d?[ _-]?out|server error|bad gateway|service unavailable',
    '^超时|(请求|连接|网络|响应|服务|服务器|接口|网关|操作|处理|读取|访问|调用|系统)(已|发生)?超时',
    '网络(连接|不给力|异常|错误|中断)|与互联网的连接|连接(到)?服务器|指定主机名|服务器(内部)?(错误|异常)',
  ].join('|'),
  'i',
);
/** Who isn't signed in, or may not do it, was refused, whatever the text says. */
const isForbidden = (code: unknown) => [401, 403].includes(Number(code));
/** A time-out, a fault of the server, or what iOS says of a connection. */
const isLost = (code: unknown) =>
  Number(code) === 408 || within(500, 599)(code) || within(-3999, -900)(code);

/** iOS says by its codes that no connection came about, Android in the words of its HTTP client. */
const UNCONNECTED_CODES = [-1003, -1004, -1006, -1009, -1018, -1020];
const UNCONNECTED = /unable to resolve host|failed to connect to|network is unreachable/i;

/** What the server tells of a connection is one of its own. */
const isUnconnected = (text: string, ...codes: unknown[]) =>
  !codes.some(within(100, 599)) &&
  (codes.some((code) => UNCONNECTED_CODES.includes(Number(code))) || UNCONNECTED.test(text));

/**
 * Whether the server has refused what it was asked for. Hosts tell the status only at times, in the record or
 * beside it: then what the server itself wrote is a refusal, unless it speaks of a time-out or of a fault of its own.
 */
function isRefusal(record: Partial<RequestError> | undefined, hostCode: unknown): boolean {
  const codes = [record?.status, record?.code, hostCode];
  if (codes.some(isForbidden)) return true;
  if (codes.some(isLost) || LOST.test([record?.message, record?.code].join(' '))) return false;
  // Who is sent elsewhere, such as to sign in, was refused too.
  return (
    codes.some(within(300, 499)) || record?.success === false || CHINESE.test(record?.message ?? '')
  );
}

/** The status stands in the record, or beside it. */
const withStatus = (record: Partial<RequestError> = {}, hostCode?: string | number) =>
  record.status == null && within(400, 599)(hostCode) ? { ...record, status: hostCode } : record;

const SERVER_FAULT = /server error|bad gateway|service unavailable/i;

/** Whether the server may still be working on a request without an answer: it hasn't failed there, and got through. */
export function mayStillArrive({ isUnknown, isOffline, status, code, message }: RequestError) {
  const hasFailed = [status, code].some((one) => within(500, 599)(one) && Number(one) !== 504);
  return !!isUnknown && !isOffline && !hasFailed && !SERVER_FAULT.test(message);
}

/** Marks a failure that leaves open what has happened. */
const judged = (error: RequestError, isRefused: boolean, isOffline = false): RequestError =>
  isRefused ? error : { ...error, isUnknown: true, ...(isOffline && { isOffline }) };

type Params = Record<string, unknown>;

export const UNREADABLE = '获取数据失败，请截屏反馈技术支持。';

/** Why something that was sent failed. That nothing could be read is no reason, and speaks of loading. */
export function reasonOf(error: unknown): string {
  const { message } = asRequestError(error);
  return message === UNREADABLE ? '' : message;
}

export const Http = {
  /** Relative paths go to the main host. */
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
  /** On iOS the server's record. */
  userInfo?: Partial<RequestError>;
}

async function requestOnIos(...request: unknown[]) {
  try {
    return await callNative('RNManager', 'requestJson', ...request);
  } catch (cause) {
    const error = cause as HostError;
    const { message, userInfo } = error;
    // The error's own code is the host's; the server's stands in `userInfo`.
    const code = userInfo?.code ?? error.code;
    const isOfServer = ['message', 'code', 'status'].some((name) => userInfo?.[name] != null);
    throw judged(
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
    return judged({ message: text, code }, isRefused, isOffline);
  }
  const text = record.message === 'timeout' ? '网络不给力' : record.message;
  return judged({ ...withStatus(record, code), message: text ?? '' }, isRefused, isOffline);
}

function parseRecord(text: string): Partial<RequestError> | undefined {
  try {
    const value = JSON.parse(text);
    return value && typeof value === 'object' ? value : undefined;
  } catch {
    return undefined;
  }
}
