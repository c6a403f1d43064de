import { vi } from 'vitest';
import { Http } from '#shell/services/http.ts';

/** Advances a fake clock by some seconds. Vitest's own function waits for the browser after each timer. */
export async function seconds(count: number) {
  for (let step = 0; step < 2 * count; step++) {
    vi.advanceTimersByTime(500);
    for (let turn = 0; turn < 12; turn++) await null;
  }
}

export const wait = (count: number) => new Promise((done) => setTimeout(done, count * 1000));

export type Answer = object | 'lost' | 'offline';

/**
 * Simulates a platform that gives these answers. They are found by the end of the request's path, or by that and
 * the trade's number. The last answer is repeated. Returns the list of requests.
 */
export function script(answers: Record<string, Answer[]>) {
  const asked: string[] = [];
  vi.spyOn(Http, 'requestJson').mockImplementation(async (address, _, body = {}) => {
    const path = address.split('/').at(-1)!.replace('.json', '');
    asked.push(path);
    await wait(0.1);
    const queue = answers[`${path} ${(body as { trade_no?: string }).trade_no}`] ?? answers[path]!;
    const answer = queue.length > 1 ? queue.shift()! : queue[0]!;
    if (typeof answer === 'string') {
      throw { message: '网络不给力', isUnknown: true, isOffline: answer === 'offline' };
    }
    if ('status' in answer) throw answer;
    return answer as never;
  });
  return asked;
}
