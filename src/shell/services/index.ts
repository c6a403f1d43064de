export * from './host_services';
/** The same services as one record. */
export * as HostServices from './host_services';
