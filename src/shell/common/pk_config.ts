export const PkConfig = { urlPrefix: '' };

/** A path of the contests' back-end. */
export const contestPath = (path: string) =>
  `${PkConfig.urlPrefix}/api/pk-shop/mobileActivity${path}`;
