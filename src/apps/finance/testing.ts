import { type HostSettings, interceptRequests, playHost, timedOut } from '#host/testing.tsx';

type Fault = 'lost' | 'late' | 'refused';

/**
 * Plays the host with a back-end whose answers may be lost, late or a refusal. `faultOf` chooses the fault of each
 * request, such as "GET /memos.json". `sendLateAnswers` sends the late answers, the newest first, so that an outdated
 * answer arrives last.
 */
export function playUnreliableHost(
  faultOf: (request: string) => Fault | undefined,
  hostSettings?: HostSettings,
) {
  const host = playHost(hostSettings);
  const { backend } = host;
  const lateAnswers: (() => void)[] = [];
  interceptRequests(backend, /.*/, async (ask, { method, path }) => {
    const fault = faultOf(`${method} ${path}`);
    if (fault === 'refused') return { status: 422, body: { message: '银行系统维护中' } };
    const answer = await ask();
    if (fault === 'late') await new Promise<void>((send) => lateAnswers.unshift(send));
    return fault === 'lost' ? timedOut : answer;
  });
  const sendLateAnswers = () => {
    for (const send of lateAnswers.splice(0)) send();
  };
  return { ...host, sendLateAnswers };
}
