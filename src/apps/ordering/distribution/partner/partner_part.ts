import type { StorePart } from '#store/create_store.ts';
import { slice, trackProgress } from '#store/slices.ts';
import { checkCaptcha, getCaptcha } from './captcha';
import { partnerRetailers } from './PartnerFilters';
import { partner } from './partner';
import { partnerEmployees } from './partner_account';

const codes = trackProgress({
  GET_CAPTCHA: ['getting', 'getted', 'getError'],
  CHECK_CAPTCHA: ['checking', 'checked', 'checkError', 'checkResult'],
});

const changes = codes.handlers.map(({ type, change }) => [type, change] as const);

export const partnerPart: StorePart = {
  parts: [partner, partnerRetailers, partnerEmployees, getCaptcha, checkCaptcha],
  reducers: { captcha: slice({}, codes.more, Object.fromEntries(changes)) },
};
