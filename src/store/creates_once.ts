import { sameContent } from '#shell/common/same_content.ts';
import { LONGEST_WORK, once } from './once';

type Id = number | string;

interface CreatesOnceOptions<Request> {
  /** Under this name the phone keeps what has no answer yet. */
  name: string;
  send: (request: Request) => Promise<unknown>;
  /** What stands for the new record, also when something else is corrected before the next try. */
  keyOf: (request: Request) => unknown;
  /** The records that could be the new one, by that key. */
  list: (request: Request) => Promise<{ id?: Id }[]>;
  edit: (request: Request & { id: Id }) => Promise<unknown>;
}

/**
 * `once` for a form that adds a record: found after a lost answer, it gets what was corrected in the form meanwhile.
 */
export const createsOnce = <Request extends object>({
  list,
  send,
  edit,
  ...options
}: CreatesOnceOptions<Request>) =>
  once<Request, { id?: Id }, (Id | undefined)[]>({
    ...options,
    send: async (request) => {
      await send(request);
      return {};
    },
    before: async (request) => (await list(request)).map(({ id }) => id),
    find: async ({ request, before }) =>
      (await list(request)).find(({ id }) => !before.includes(id)),
    async arrived(made, earlier, request) {
      if (made.id != null && !sameContent(earlier, request)) {
        await edit({ ...request, id: made.id });
      }
      return made;
    },
    patience: LONGEST_WORK,
  });
