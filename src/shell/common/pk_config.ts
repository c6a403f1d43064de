export const PkConfig = { urlPrefix: '' };
