import { GuideStoreActions } from '../../../../guide/guide_actions';
import type { StorePart } from '../../../../store/create_store';
import { endpoint } from '../../../../store/endpoint';
import { requestWorker } from '../../../../store/requests';
import { recordSlice } from '../../../../store/slices';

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
