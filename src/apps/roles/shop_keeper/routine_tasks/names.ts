/** Shortens a long name to its last three characters. */
export const shortName = (name?: string | null) =>
  name && name.length > 3 ? `...${name.slice(-3)}` : (name ?? '');
