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
  /** What iOS hosts put there stands in this record itself, as on Android. */
  userInfo?: never;
  [field: string]: any;
}

/** Whatever was thrown on the way to an answer, as a failed request. */
export function asRequestError(error: unknown): RequestError {
  if (typeof error === 'string') return { message: error };
  if (error instanceof TypeError) {
    // A fault of ours: its text tells users nothing.
    console.error(error);
    return { message: '' };
  }
  return { ...(error as object), message: (error as RequestError)?.message ?? '' };
}

/** The server did not do it. After a time-out or a fault of its own it may have. */
export const isRefusal = ({ status, code, success }: RequestError): boolean =>
  success === false || [status, code].some((value) => Number(value) >= 400 && Number(value) < 500);

type Params = Record<string, any>;

const UNREADABLE = '获取数据失败，请截屏反馈技术支持。';

export const Http = {
  /** Relative paths go to the main host. */
  async requestJson<T = any>(
    path: string,
    method = 'GET',
    body: unknown = {},
    headers: Record<string, string> = { 'Content-Type': 'application/json' },
  ): Promise<T> {
    const address = Context.formatUrl(path);
    return Platform.OS === 'ios'
      ? requestOnIos(address, method, body, headers)
      : requestOnAndroid(address, method.toLowerCase(), body);
  },

  getJson: <T = any>(path: string, params?: Params) =>
    Http.requestJson<T>(Url.urlAppend(path, params)),
  postJson: <T = any>(path: string, params?: Params, body?: unknown) =>
    Http.requestJson<T>(Url.urlAppend(path, params), 'POST', body),
  putJson: <T = any>(path: string, params?: Params, body?: unknown) =>
    Http.requestJson<T>(Url.urlAppend(path, params), 'PUT', body),
  deleteJson: <T = any>(path: string, params?: Params, body?: unknown) =>
    Http.requestJson<T>(Url.urlAppend(path, params), 'DELETE', body),
};

async function requestOnIos(...request: unknown[]) {
  try {
    return await callNative('RNManager', 'requestJson', ...request);
  } catch (error: any) {
    const { message, userInfo } = error;
    // The error's own code is the host's; the server's stands in `userInfo`.
    const code = userInfo?.code ?? error.code;
    throw {
      ...userInfo,
      message: message?.includes('JSON could not be') ? UNREADABLE : (message ?? ''),
      code: code === '302' ? 302 : code,
    } satisfies RequestError;
  }
}

async function requestOnAndroid(address: string, operation: string, body: unknown) {
  const content = operation === 'get' || operation === 'delete' ? [] : [JSON.stringify(body)];
  let answer: string;
  try {
    answer = await callNative('HttpClient', operation, address, ...content);
  } catch (error) {
    throw androidError(error);
  }
  try {
    return JSON.parse(answer);
  } catch {
    throw { message: UNREADABLE } satisfies RequestError;
  }
}

function androidError({ message, code }: any): RequestError {
  const record = parseRecord(message);
  if (!record) return { message: String(code) === '302' ? message : UNREADABLE, code };
  const text = record.message === 'timeout' ? '网络不给力' : record.message;
  return { ...record, message: text ?? '' };
}

function parseRecord(text: string): Record<string, any> | undefined {
  try {
    const value = JSON.parse(text);
    return value && typeof value === 'object' ? value : undefined;
  } catch {
    return undefined;
  }
}
