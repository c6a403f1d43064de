import { companyKey, type Launch, userKey } from './launch';

let launch: Launch | undefined;

/**
 * The launch of the mini app that was opened last, for workers, services and stored data. Components use
 * `useLaunch`.
 */
export const currentLaunch = () => launch;

export function setCurrentLaunch(next: Launch) {
  launch = next;
}

/** Identifies the user of that mini app. Stored data is kept under this key. */
export const currentUserKey = () => (launch ? userKey(launch) : '');

/**
 * Identifies the retailer or partner that the user works for. Data that belongs to the whole company, such as an
 * open order, is kept under this key.
 */
export const currentCompanyKey = () => (launch ? companyKey(launch) : '');
