/** `urlPrefix` comes before all paths of the contests' back-end. While it is empty, they lead to the main host. */
export const PkConfig = { urlPrefix: '' };

/** Creates a path of the contests' back-end. */
export const contestPath = (path: string) =>
  `${PkConfig.urlPrefix}/api/pk-shop/mobileActivity${path}`;
