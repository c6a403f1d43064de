import { CommerceBackendApiPath } from '#shell/common/api_paths.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Answer, flag, type Id, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

const partnerInfo = record({
  properties: record({
    /** Whether the platform keeps the distributor from creating orders. */
    disable_purchase: flag,
  }),
});
export type PartnerInfo = Answer<typeof partnerInfo>;

interface PartnerQuery {
  partner: { id?: Id };
  /** Called with the loaded distributor. */
  callback?: (partner: PartnerInfo) => void;
}

export const DistributionPartnerApi = {
  get: endpoint<PartnerQuery>(CommerceBackendApiPath, 'GET partners/{partner.id}.json').answers(
    partnerInfo,
  ),
};

/** Loads what the platform allows a distributor: `dispatch(partnerLookup.load({ partner, callback }))`. */
export const partnerLookup = loadsRecord('Partner', DistributionPartnerApi.get, {
  toast: '用户信息查询中...',
  onSuccess: (answer, { callback }) => callback?.(answer),
  onFailure: ({ message }) =>
    Notification.alert({ message: failureOrDefault(message), okText: '确认' }),
});
