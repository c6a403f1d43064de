import { type Answer, id, needed, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const guideRecord = record({ id: needed(id), name: text, phone: needed(text) });
export type GuideRecord = Answer<typeof guideRecord>;

/** The signed-in guide as he is by now: he may have another phone than the one that he signed in with. */
export const findOwnGuide = endpoint<void>(null, 'GET /guides/find_guide_by_user_id.json').answers(
  guideRecord,
);
