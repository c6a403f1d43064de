import { GuideStoreActions } from '#features/guide_data/guide_actions.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorker } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';

const { MemberLabelAction } = GuideStoreActions;

const countMembers = endpoint<unknown, Record<string, number>>(
  null,
  'GET /api/rodoz_areru/member_tags_page',
  { query: () => ({ date_type: 'today' }), needs: [] },
);

/** How many of the guide's members carry each label. */
export const memberLabel = recordSlice(MemberLabelAction, 'MemberLabel', {
  field: 'data',
  read: ({ data }): Record<string, number> => data,
  empty: {},
  keepOnLoad: true,
});

export const memberLabelPart: StorePart = {
  reducers: { memberLabel },
  listeners: [requestWorker(MemberLabelAction, 'loadMemberLabel', { call: countMembers })],
};
