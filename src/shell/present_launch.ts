import { companyOf, type Launch, ownerOf } from './launch';

let launch: Launch | undefined;

/**
 * What the mini app that was opened last was opened with: for workers, services and what is kept on the device.
 * Components ask `useLaunch`.
 */
export const presentLaunch = () => launch;

export function setPresentLaunch(next: Launch) {
  launch = next;
}

/** Whose data that mini app shows. What outlives a screen is kept under this. */
export const presentOwner = () => (launch ? ownerOf(launch) : '');

/**
 * The retailer, or the partner, whom that user works for: what belongs to all its people, such as an open order, is
 * kept under this.
 */
export const presentRetailer = () => (launch ? companyOf(launch) : '');
