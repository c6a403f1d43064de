/** Flags that the whole runtime shares. */
export const RuntimeSettings = { isInSimulator: false };
