import { noop } from '#shell/common/noop.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from './answer';
import { journal } from './journal';

interface ReportOptions<Done> {
  /** Under this name the phone keeps what hasn't arrived. */
  name: string;
  send: (done: Done) => Promise<unknown>;
  /** Says that it didn't arrive. */
  failure: string;
}

const isRefused = ({ isUnknown, message }: RequestError) => !isUnknown && !!message;

/**
 * Reports what the user has done outside the app, such as a share, and what counts for nothing unreported. It ends once the
 * report has arrived or the user has read why not. The phone may end the program while he is in WeChat, so what hasn't
 * arrived stays there until `sendLeft`, which tells whether anything counts now that didn't before.
 */
export function reportsDone<Done extends { id: Id }>({ name, send, failure }: ReportOptions<Done>) {
  const left = () => journal<Done & { at: number }>(name);
  const underWay = new Set<Id>();

  async function report(done: Done, kept = left()) {
    const cause = await send(done).then(noop, asRequestError);
    if (!cause || isRefused(cause)) await kept.forget(done.id);
    if (cause) throw cause;
  }

  async function tell(done: Done, kept: ReturnType<typeof left>): Promise<void> {
    try {
      await report(done, kept).catch(() => report(done, kept));
    } catch (cause) {
      const error = cause as RequestError;
      if (isRefused(error)) await Notification.alert(error.message!);
      else if (await Notification.confirm({ message: failure, okText: '重试' })) {
        await tell(done, kept);
      }
    }
  }

  return Object.assign(
    async (done: Done) => {
      const kept = left();
      underWay.add(done.id);
      await kept.hold(done.id, { ...done, at: Date.now() });
      await tell(done, kept);
      underWay.delete(done.id);
    },
    {
      async sendLeft(): Promise<boolean> {
        const all = await left()
          .list()
          .catch(() => []);
        const earlier = all.filter(({ id }) => !underWay.has(id));
        const arrived = earlier.map((done) =>
          report(done).then(
            () => true,
            () => false,
          ),
        );
        return (await Promise.all(arrived)).includes(true);
      },
    },
  );
}
