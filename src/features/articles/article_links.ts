import type { Id } from '#store/answer.ts';

/**
 * The params that open a document. `path` tells the back-end from which screen the reader came. A listed document may
 * lack its `id`: its screen then shows an error.
 */
export const articleParams = (type: string | undefined, origin: string, id?: Id) => ({
  id,
  currentTab: type,
  path: `${type}/${origin}/${id}`,
});

/** Opens a recommended document. */
export type OpenRelated = (id: Id, type?: string) => void;
