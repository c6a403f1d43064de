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
export function createsOnce<Request extends object>({
  list,
  send,
  edit,
  ...options
}: CreatesOnceOptions<Request>): (request: Request) => Promise<void> {
  const create = once({
    ...options,
    send: async (request: Request): Promise<{ request: Request; id?: Id }> => {
      await send(request);
      return { request };
    },
    before: async (request) => (await list(request)).map(({ id }) => id),
    find: async ({ request, before }) => {
      const made = (await list(request)).find(({ id }) => !before.includes(id));
      return made && { request, id: made.id };
    },
    patience: LONGEST_WORK,
  });
  return async (request) => {
    const made = await create(request);
    if (made.id != null && !sameContent(made.request, request)) {
      await edit({ ...request, id: made.id });
    }
  };
}
