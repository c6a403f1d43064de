import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Settings } from '#settings.ts';
import { Http } from '#shell/services/http.ts';

/** The person who collects a payment, and the shop. */
export interface CashierIdentity {
  /** The person's account. */
  device_no: string;
  /** The person's nickname. */
  device_name: string;
  retailer_code: string;
  retailer_name: string;
  shop_code: string;
  shop_name: string;
}

/** Sends a request that is signed with the cashier key. */
export async function request(
  address: string,
  method?: string,
  body: Record<string, unknown> = {},
  identity: Partial<CashierIdentity> = {},
): Promise<unknown> {
  const key = Settings.cashierKey;
  if (!key) throw { message: '收银密钥未设置，无法收款' };
  const fields = { ...body, ...identity, nonce: randomStr() };
  return Http.requestJson(address, method, addSignature(fields, key));
}

/**
 * Removes the empty fields of a request, and adds the signature: the MD5 hash of "a=1&b=2&key=…", with the fields in
 * alphabetical order.
 */
function addSignature(fields: Record<string, unknown>, key: string): Record<string, unknown> {
  const filledFields = Object.entries(fields).filter(([, value]) => value);
  const names = filledFields.map(([name]) => name).sort();
  const text = [...names.map((name) => `${name}=${fields[name]}`), `key=${key}`].join('&');
  const sign = bytesToHex(md5(utf8ToBytes(text))).toUpperCase();
  return { ...Object.fromEntries(filledFields), sign };
}

/** Letters and digits that are hard to confuse. */
const ALPHABET = 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678';

export const randomStr = (length = 32): string =>
  Array.from({ length }, () => ALPHABET[Math.floor(random() * ALPHABET.length)]).join('');

/** Returns a random number from 0 to 1. Phones without `crypto` use the less secure `Math.random`. */
function random(): number {
  const source = globalThis.crypto;
  if (!source?.getRandomValues) return Math.random();
  return source.getRandomValues(new Uint32Array(1))[0]! / 2 ** 32;
}
