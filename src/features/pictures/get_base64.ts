import { VireonBackendApiPath } from '#shell/common/api_paths.ts';
import { record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const transfer = endpoint<{ url: string }>(
  VireonBackendApiPath,
  'POST api/open/transfer_to_base64.json',
  { body: ['url'] },
).answers(record({ data: required(text) }));

/** Loads a picture as base64. WeChat doesn't take the address of a picture. */
export const getBase64 = async (url: string) => (await transfer({ url })).data;
