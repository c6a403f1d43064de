export * from './members';
/** All functions of the host app. */
export * as HostServices from './members';
