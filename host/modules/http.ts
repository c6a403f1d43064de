import type { BackendAnswer } from '../backend/index.ts';
import type { HostOptions, NativeModule } from './index.ts';
import { describeCall } from './log.ts';
import type { LocalFiles } from './plugins.ts';

function failure(message: string, code: string): Error {
  return Object.assign(new Error(message), { code });
}

const succeeded = ({ status }: BackendAnswer) => status >= 200 && status < 300;

/** The error of an Android host. Its `message` is the server's answer as a text, even if that is JSON. */
function androidFailure({ status, body }: BackendAnswer): Error {
  if (body === 'timeout' && !status) return failure('{"message":"timeout"}', '-1');
  if (!status) return failure('Unable to resolve host "velora.sample.test"', '-1');
  return failure(typeof body === 'string' ? body : JSON.stringify(body), String(status));
}

function iosFailure({ status, body }: BackendAnswer): Error {
  if (!status) {
    return body === 'timeout'
      ? failure('请求超时。', '-1001')
      : failure('似乎已断开与互联网的连接。', '-1009');
  }
  if (typeof body !== 'string') {
    const record = body as { message?: string } | null;
    const message = record?.message ?? '';
    return Object.assign(failure(message, String(status)), { userInfo: record ?? {} });
  }
  // The host only passes on a text that isn't JSON if the status is 302.
  return failure(status === 302 ? body : 'JSON could not be serialized', String(status));
}

/** The HTTP client of the host: `get`, `post`, `put` and `delete` on Android, `requestJson` on iOS. */
export function httpModule(
  { platform, backend, log }: HostOptions,
  files: LocalFiles,
): NativeModule {
  /** Replaces the path of a picture on the phone by its data. */
  function withPicture(body?: any) {
    const { type, file } = body?.content ?? {};
    if (type !== 'binary') return body;
    return { content: { type: 'base64', file: files.get(file), fileType: 'jpg' } };
  }

  async function send(method: string, path: string, body?: any) {
    const answer = await backend.request({ method, path, body: withPicture(body) });
    const reason = succeeded(answer) ? '' : ` ${(answer.body as any)?.message ?? answer.body}`;
    log?.(describeCall(`${method} ${path}`, body, answer.status + reason));
    return answer;
  }

  if (platform === 'ios') {
    return {
      async requestJson(path: string, method: string, body: unknown) {
        const answer = await send(method, path, method === 'GET' ? undefined : body);
        if (!succeeded(answer)) throw iosFailure(answer);
        return answer.body;
      },
    };
  }
  const requestText = (method: string) => async (path: string, body?: string) => {
    const answer = await send(method, path, body === undefined ? body : JSON.parse(body));
    if (!succeeded(answer)) throw androidFailure(answer);
    return JSON.stringify(answer.body);
  };
  return {
    get: requestText('GET'),
    delete: requestText('DELETE'),
    post: requestText('POST'),
    put: requestText('PUT'),
  };
}
