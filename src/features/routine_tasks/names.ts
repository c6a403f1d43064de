/** People are told apart by the end of their names. */
export const shortName = (name = '') => (name.length > 3 ? `...${name.slice(-3)}` : name);
