import { type Answer, id, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const guideRecord = record({ id: required(id), name: text, phone: required(text) });
export type GuideRecord = Answer<typeof guideRecord>;

/** Loads the signed-in guide, whose phone number may have changed since the sign-in. */
export const findOwnGuide = endpoint<void>(null, 'GET /guides/find_guide_by_user_id.json').answers(
  guideRecord,
);
