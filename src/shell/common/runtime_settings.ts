/** Flags for the whole program. */
export const RuntimeSettings = { isInSimulator: false };
