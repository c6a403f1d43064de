import type { StorePart } from '#store/create_store.ts';
import { checkCaptcha, getCaptcha } from './captcha';
import { partnerRetailers } from './PartnerFilters';
import { partnerEmployees } from './partner_account';

export const partnerPart: StorePart = {
  parts: [partnerRetailers, partnerEmployees, getCaptcha, checkCaptcha],
};
