/** Mini apps that the host apps bring themselves. */
export const ofHosts = ['MarginApp', 'DistributionApp', 'PartnerServiceFeeAccounts'];
