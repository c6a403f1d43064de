/** The names for the usage analytics, by the page parameter `page`. */
const sources: Record<string, string> = {
  ZurUzeraZovar: 'duda',
  ZidezUvaz: 'zedi',
  VovavIdorere: 'roraz',
  DezovOdarI2: 'vure',
  Popup: '首页弹框',
};

/** Tells the usage analytics from where the user has opened the mini app. */
export const getSourceEventKey = (page?: string): string =>
  (page && Object.hasOwn(sources, page) && sources[page]) || '工作台';
