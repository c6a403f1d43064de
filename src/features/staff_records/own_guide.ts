import { type Answer, id, needed, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const guideRecord = record({ id: needed(id), name: text, phone: needed(text) });
export type GuideRecord = Answer<typeof guideRecord>;

/** Loads the signed-in guide. The phone may have changed since the sign-in. */
export const findOwnGuide = endpoint<void>(null, 'GET /guides/find_guide_by_user_id.json').answers(
  guideRecord,
);
