import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Settings } from '#settings.ts';
import { Http } from '#shell/services/http.ts';

/** The person who collects a payment, and the shop. */
export interface CashierIdentity {
  device_no: string;
  device_name: string;
  retailer_code: string;
  retailer_name: string;
  shop_code: string;
  shop_name: string;
}

/** Sends a request with the signature of the cashier. */
export async function request(
  address: string,
  method?: string,
  body: Record<string, unknown> = {},
  identity: Partial<CashierIdentity> = {},
): Promise<unknown> {
  const key = Settings.cashierKey;
  if (!key) throw { message: '收银密钥未设置，无法收款' };
  return Http.requestJson(
    address,
    method,
    signed({ ...body, ...identity, nonce: randomStr() }, key),
  );
}

/** Removes the empty fields of a record, and adds the signature. */
function signed(record: Record<string, unknown>, key: string): Record<string, unknown> {
  const fields = Object.entries(record).filter(([, value]) => value);
  const names = fields.map(([name]) => name).sort();
  const text = [...names.map((name) => `${name}=${record[name]}`), `key=${key}`].join('&');
  const sign = bytesToHex(md5(utf8ToBytes(text))).toUpperCase();
  return { ...Object.fromEntries(fields), sign };
}

/** Letters and digits that are hard to confuse. */
const ALPHABET = 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678';

export const randomStr = (length = 32): string =>
  Array.from({ length }, () => ALPHABET[Math.floor(random() * ALPHABET.length)]).join('');

/** A random number from 0 to 1. Some phones have no secure source. */
function random(): number {
  const source = globalThis.crypto;
  if (!source?.getRandomValues) return Math.random();
  return source.getRandomValues(new Uint32Array(1))[0]! / 2 ** 32;
}
