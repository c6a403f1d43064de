import { interceptRequests, playHost, timedOut } from '#host/testing.tsx';

type Mood = 'lost' | 'late' | 'refused';

/**
 * Plays the host with a back-end that loses, delays or refuses some requests: `faultOf` gets each as "METHOD path".
 * `sendLateAnswers` answers the late ones, the newest first.
 */
export function playUnreliableHost(
  faultOf: (asked: string) => Mood | undefined,
  play?: Parameters<typeof playHost>[0],
) {
  const played = playHost(play);
  const { backend } = played;
  const late: (() => void)[] = [];
  interceptRequests(backend, /^/, async (ask, { method, path }) => {
    const mood = faultOf(`${method} ${path}`);
    if (mood === 'refused') return { status: 422, body: { message: '银行系统维护中' } };
    const answer = await ask();
    if (mood === 'late') await new Promise<void>((done) => late.unshift(done));
    return mood === 'lost' ? timedOut : answer;
  });
  const sendLateAnswers = () => {
    for (const answer of late.splice(0)) answer();
  };
  return { ...played, sendLateAnswers };
}

export const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
