import { companyKey, type Launch, userKey } from './launch';

let launch: Launch | undefined;

/** The launch of the mini app that was opened last. Components use `useLaunch` instead. */
export const currentLaunch = () => launch;

export function setCurrentLaunch(next: Launch) {
  launch = next;
}

/** Identifies the signed-in user. Data on the phone is stored under this key. */
export const currentUserKey = () => (launch ? userKey(launch) : '');

/**
 * Identifies the retailer or partner that the user works for. Data of the whole company, such as an open order, is
 * stored under this key.
 */
export const currentCompanyKey = () => (launch ? companyKey(launch) : '');
