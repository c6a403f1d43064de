import type { Id } from '#store/answer.ts';

/** What the detail needs to know of a document. The path notes where the reader came from. */
export const articleParams = (type: string | undefined, place: string, id?: Id) => ({
  id,
  currentTab: type,
  path: `${type}/${place}/${id}`,
});

/** Opens a document that belongs to another. */
export type OpenRelated = (id: Id, type?: string) => void;
