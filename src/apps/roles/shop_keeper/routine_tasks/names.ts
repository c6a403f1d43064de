/** People are told apart by the end of their names. */
export const shortName = (name?: string | null) =>
  name && name.length > 3 ? `...${name.slice(-3)}` : (name ?? '');
