/*
 * Opens mini apps one after the other through `updateContext` and reads the shared context after
 * each. The launch is kept in a module variable that nothing here resets, so the test of the empty
 * context has to run first. Later tests set their own launch before they read.
 */
import { Platform } from 'react-native';
import { expect, test } from 'vitest';
import { Context } from './context';

// On Android the staff record is read from `info` of the memo, and the main host from the props.
// The launches below are built that way.
Object.assign(Platform, { OS: 'android' });

const staffMemo = JSON.stringify({ info: { user: { id: 7 }, org: { code: 'R/1' } } });
const partnerMemo = JSON.stringify({ user: { partner_id: 3, partner_code: 'P1' } });

test('the context is empty before the first launch', () => {
  expect(Context.getContext()).toEqual({ domains: {} });
});

test('the context describes the mini app that was opened last', () => {
  Context.updateContext({
    _sharedMemo: staffMemo,
    main_host: 'https://main',
    content_host: 'https://content',
    json_params: '{"page":"home"}',
  });
  const { domains } = Context.getContext();
  expect(Context.isVelora()).toBe(true);
  expect(Context.getUser()).toMatchObject({ id: 7, retailer: { code: 'R/1' } });
  expect(Context.getOrg()).toEqual({ code: 'R/1' });
  expect(Context.getParams()).toEqual({ page: 'home' });
  expect(domains).toEqual({ app: 'https://main', content: 'https://content' });

  // This launch has neither parameters nor a content host. The parameters become an empty record,
  // while the content domain stays undefined, because it is read from the original props without
  // the default of the settings.
  Context.updateContext({ _sharedMemo: partnerMemo, main_host: 'https://p', appType: 'corvan' });
  expect(Context.isCorvan()).toBe(true);
  expect(Context.getUser()).toMatchObject({ id: 3, type: 'tp' });
  expect(Context.getOrg()).toBeUndefined();
  expect(Context.getParams()).toEqual({});
  expect(Context.getDomain('content')).toBeUndefined();
  // `domains` was read earlier, but describes the current mini app.
  expect(domains).toEqual({ app: 'https://p' });

  // For other host apps, the user is taken from the memo unchanged.
  Context.updateContext({ _sharedMemo: staffMemo, appType: 'other' });
  expect(Context.getUser()).toEqual({ id: 7 });
});

test('the first `:orgCode` of a path is replaced', () => {
  Context.updateContext({ _sharedMemo: staffMemo });
  // The slash in "R/1" is encoded, so that the code remains a single part of the path.
  expect(Context.formatUrl('/:orgCode/a/:orgCode')).toBe('/R%2F1/a/:orgCode');
  expect(Context.formatUrl('/plain')).toBe('/plain');
  expect(Context.formatUrl('')).toBe('');
  expect(Context.formatUrl()).toBe('');

  Context.updateContext({ _sharedMemo: partnerMemo, appType: 'corvan' });
  // A partner has no `org`, so the code of the partner itself is used.
  expect(Context.formatUrl('/:orgCode/a')).toBe('/P1/a');
});
