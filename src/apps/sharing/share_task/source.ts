/** Names of pages in the usage analytics, by the launch parameter `page`. */
const sources: Record<string, string | undefined> = {
  ZurUzeraZovar: 'duda',
  ZidezUvaz: 'zedi',
  VovavIdorere: 'roraz',
  DezovOdarI2: 'vure',
  Popup: '首页弹框',
};

/** Returns the name of the page from which the user has opened the mini app. */
export const getSourceEventKey = (page = '') => sources[page] ?? '工作台';
