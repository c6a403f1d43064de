import type { Id } from '#store/answer.ts';

/** The params that open a document. `path` records where the reader came from. */
export const articleParams = (type: string | undefined, place: string, id?: Id) => ({
  id,
  currentTab: type,
  path: `${type}/${place}/${id}`,
});

/** Opens a document that another one recommends. */
export type OpenRelated = (id: Id, type?: string) => void;
