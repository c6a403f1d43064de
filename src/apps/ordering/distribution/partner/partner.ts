import { CommerceBackendApiPath } from '#shell/common/api_paths.ts';
import { failureText } from '#shell/failure_text.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Answer, flag, type Id, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** A distributor as the platform knows it. */
const partnerInfo = record({
  properties: record({
    /** The platform has closed its consignment business. */
    disable_purchase: flag,
  }),
});
export type PartnerInfo = Answer<typeof partnerInfo>;

interface PartnerQuery {
  partner: { id?: Id };
  /** Called with the answer. */
  callback?: (partner: PartnerInfo) => void;
}

export const DistributionPartnerApi = {
  get: endpoint<PartnerQuery>(CommerceBackendApiPath, 'GET partners/{partner.id}.json').answers(
    partnerInfo,
  ),
};

/** Looks a distributor up before it begins something: `dispatch(partner.load({ partner, callback }))`. */
export const partner = loadsRecord('Partner', DistributionPartnerApi.get, {
  toast: '用户信息查询中...',
  onSuccess: (answer, { callback }) => callback?.(answer),
  onFailure: ({ message }) => Notification.alert({ message: failureText(message), okText: '确认' }),
});
