import type { StaffRecord } from '#shell/launch.ts';

/** In whose name the lists are asked for. */
export type ListUser = Pick<StaffRecord, 'id' | 'org'>;

// What asks for members or orders at the address that the screen gives: payloads of an action group.

export const listAt = (url: string, params: object = {}, user?: ListUser) => ({
  url,
  params,
  user,
});
export const refreshedAt = (
  url: string,
  params: object = {},
  user?: ListUser,
  resetParams = false,
) => ({ url, params, user, resetParams });
export const nextPageAt = (url: string, page: number, params: object = {}, user?: ListUser) => ({
  url,
  page,
  params,
  user,
});
