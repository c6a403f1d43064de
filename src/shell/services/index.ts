export * from './members';
/** Everything that is asked of the host app. */
export * as HostServices from './members';
