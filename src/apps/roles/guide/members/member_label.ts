import { actionGroup, failure, noFields } from '#store/actions.ts';
import { allowEmpty, figuresByName } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

const MemberLabelAction = actionGroup({
  loadMemberLabel: noFields,
  loadMemberLabelDone: (data: Record<string, number>) => ({ data }),
  loadMemberLabelFail: failure,
});

const countMembers = endpoint(null, 'GET /api/rodoz_areru/member_tags_page', {
  query: () => ({ date_type: 'today' }),
}).answers(allowEmpty(figuresByName, {}));

/** The number of the guide's members with each tag, by the `key` of the tag. */
export const memberLabel = loadsRecord(MemberLabelAction, 'MemberLabel', countMembers, {
  field: 'data',
  empty: {},
  keepOnLoad: true,
});
