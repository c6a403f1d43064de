/** A mark for each mini app that is drawn; the last one is in front. */
export const openMiniApps: object[] = [];
