import { vi } from 'vitest';
import { Http } from '#shell/services/http.ts';

/**
 * Advances the fake clock. Vitest's own `advanceTimersByTimeAsync` is too slow for long payments, because it waits for
 * the browser after each timer.
 */
export async function advanceSeconds(seconds: number) {
  for (let halfSecond = 0; halfSecond < 2 * seconds; halfSecond++) {
    vi.advanceTimersByTime(500);
    // Enough turns to settle the promises that were waiting for the timers.
    for (let turn = 0; turn < 12; turn++) await null;
  }
}

export const wait = (seconds: number) => new Promise((done) => setTimeout(done, seconds * 1000));

/**
 * An answer of the payment platform. An object with a `status` is a refusal. 'lost' means that no answer arrived, and
 * 'offline' that the phone had no connection.
 */
export type Answer = object | 'lost' | 'offline';

/**
 * Simulates a payment platform that gives these answers one after the other, and repeats the last one:
 * `{ pay: [created], 'status T1': [waiting, paid] }`. A key is the last part of the request's path, if needed with the
 * number of the trade. Returns the paths that were requested.
 */
export function playAnswers(answers: Record<string, Answer[]>) {
  const requestedPaths: string[] = [];
  vi.spyOn(Http, 'requestJson').mockImplementation(async (address, _, body = {}) => {
    const path = address.split('/').at(-1)!.replace('.json', '');
    const { trade_no } = body as { trade_no?: string };
    requestedPaths.push(path);
    await wait(0.1);
    const queue = answers[`${path} ${trade_no}`] ?? answers[path]!;
    const answer = queue.length > 1 ? queue.shift()! : queue[0]!;
    if (typeof answer === 'string') {
      throw { message: '网络不给力', isOutcomeUnknown: true, isOffline: answer === 'offline' };
    }
    if ('status' in answer) throw answer;
    return answer as never;
  });
  return requestedPaths;
}
