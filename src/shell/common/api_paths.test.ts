import { afterEach, expect, test } from 'vitest';
import { Settings } from '#settings.ts';
import { CommerceBackendApiPath, CommerceBackendJavaPathV3 } from './api_paths';

const { commerceV3Address } = Settings;
afterEach(() => {
  Settings.commerceV3Address = commerceV3Address;
});

test('prefix and path are joined with one slash', () => {
  expect(CommerceBackendApiPath('a/:orgCode.json?b=1')).toBe(
    '/cbj/api/commerce_backend/a/:orgCode.json?b=1',
  );
  expect(CommerceBackendApiPath('/a')).toBe(CommerceBackendApiPath('a'));
  expect(CommerceBackendApiPath('')).toBe('/cbj/api/commerce_backend/');
});

test('the third commerce back-end uses the address in the settings', () => {
  Settings.commerceV3Address = 'https://shop.example/velora';
  expect(CommerceBackendJavaPathV3('orders')).toBe('https://shop.example/velora/orders');
  Settings.commerceV3Address = '';
  expect(() => CommerceBackendJavaPathV3('orders')).toThrow('commerceV3Address');
});
