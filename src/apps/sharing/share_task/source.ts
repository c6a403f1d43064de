const sources: Record<string, string> = {
  ZurUzeraZovar: 'duda',
  ZidezUvaz: 'zedi',
  VovavIdorere: 'roraz',
  DezovOdarI2: 'vure',
  Popup: '首页弹框',
};

/** What the usage analytics call the place that the mini app was opened from: its page parameter `page`. */
export const getSourceEventKey = (page?: string): string =>
  (page && Object.hasOwn(sources, page) && sources[page]) || '工作台';
