import { urlAppend } from '#shell/common/url.ts';
import { Page } from '#shell/services/page.ts';

/** Opens the form in which the cooperation with a distributor is signed. */
export function openPartnerContractForm(partnerCode: string) {
  const form = urlAppend('/form', {
    // The page expects the same code in both parameters.
    partnerCode,
    partnerId: partnerCode,
    banCrossWalk: true,
    type: 'retailer',
    showNavBar: false,
    keepDefaultUA: true,
  });
  Page.jump(`/h5-vue-redirect/contract.html#${form}`);
}
