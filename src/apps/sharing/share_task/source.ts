/** Names in the usage analytics, by the page that opened the mini app. */
const sources: Record<string, string> = {
  ZurUzeraZovar: 'duda',
  ZidezUvaz: 'zedi',
  VovavIdorere: 'roraz',
  DezovOdarI2: 'vure',
  Popup: '首页弹框',
};

/** Names the page that opened the mini app for the usage analytics. The page parameter `page` tells which it was. */
export const getSourceEventKey = (page?: string): string =>
  (page && Object.hasOwn(sources, page) && sources[page]) || '工作台';
