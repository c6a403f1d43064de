export * from './host_services';
/** All functions of the host app. */
export * as HostServices from './host_services';
