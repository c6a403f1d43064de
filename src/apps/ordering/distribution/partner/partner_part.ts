import type { StorePart } from '#store/create_store.ts';
import { checkCaptcha, getCaptcha } from './captcha';
import { partnerRetailers } from './PartnerFilters';
import { partner } from './partner';
import { partnerEmployees } from './partner_account';

export const partnerPart: StorePart = {
  parts: [partner, partnerRetailers, partnerEmployees, getCaptcha, checkCaptcha],
};
