/*
 * Bundles the distributor's loaders with the captcha requests into one store part, and keeps the
 * progress of both captcha requests together in the slice `captcha`.
 */
import type { StorePart } from '#store/create_store.ts';
import { slice, trackProgress } from '#store/slices.ts';
import { checkCaptcha, getCaptcha } from './captcha';
import { partnerLookup } from './partner';
import { partnerEmployees, partnerRetailers } from './partner_account';

/**
 * The names stand for running, finished and error, in this order. Swapping them would mix up the
 * flags that readers of the slice rely on.
 */
const captchaProgress = trackProgress({
  GET_CAPTCHA: ['getting', 'getted', 'getError'],
  CHECK_CAPTCHA: ['checking', 'checked', 'checkError', 'checkResult'],
});
// `slice` takes the handlers by action type.
const captchaHandlers = Object.fromEntries(
  captchaProgress.handlers.map(({ type, change }) => [type, change]),
);

export const partnerPart: StorePart = {
  parts: [partnerLookup, partnerRetailers, partnerEmployees, getCaptcha, checkCaptcha],
  reducers: { captcha: slice({}, captchaProgress.initialFields, captchaHandlers) },
};
