const sources: Record<string, string> = {
  ZurUzeraZovar: 'duda',
  ZidezUvaz: 'zedi',
  VovavIdorere: 'roraz',
  DezovOdarI2: 'vure',
  Popup: '首页弹框',
};

/** The name in the usage analytics of the place that opened the mini app, given in the page parameter `page`. */
export const getSourceEventKey = (page?: string): string =>
  (page && Object.hasOwn(sources, page) && sources[page]) || '工作台';
