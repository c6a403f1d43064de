/** What the detail needs to know of a document. The path notes where the reader came from. */
export const articleParams = (type: string | undefined, place: string, id?: number | string) => ({
  id,
  currentTab: type,
  path: `${type}/${place}/${id}`,
});

/** Opens a document that belongs to another. */
export type OpenRelated = (id: number | string, type?: string) => void;
