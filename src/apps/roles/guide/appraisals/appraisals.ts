import { AppraiseAction } from '../../../../guide/guide_actions';
import type { StorePart } from '../../../../store/create_store';
import { listSlice } from '../../../../store/slices';

/** What customers wrote about the guide. */
export const appraise = listSlice(AppraiseAction, 'Appraises');

export const appraisalsPart: StorePart = { reducers: { appraise }, listeners: [] };
