/*
 * Lists the speakers in shops and binds new ones. A speaker ties a device code and a payment code
 * to a shop, and all of them are kept in one table that starts with generated entries. The GET
 * requests check one code at a time and change nothing. The POST request does the binding and
 * repeats the checks on its own, so it doesn't depend on the earlier requests. It keeps a device
 * from being listed twice and a payment code from serving two devices.
 */
import type { Area, Db } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import { seededRandom } from '../random.ts';
import type { World } from '../world.ts';

interface Speaker {
  shop_id: number;
  /**
   * The shop's short name at the time of binding, copied and not looked up again.
   */
  shop_name: string;
  payment_num: string;
  device_code: string;
}

function seedSpeakers({ shops }: World): Speaker[] {
  const random = seededRandom('speakers');
  // Each shop is repeated once per speaker, and the codes are numbered across all shops, so they
  // don't collide: the third speaker gets SK200103 and YX26310007.
  return shops
    .flatMap((shop) => Array.from({ length: random.between(0, 6) }, () => shop))
    .map((shop, index) => ({
      shop_id: shop.id,
      shop_name: shop.nickname,
      payment_num: `SK${200101 + index}`,
      device_code: `YX26${310001 + index * 3}`,
    }));
}

const speakersOf = (db: Db) => db.table('speakers', seedSpeakers);

/** Codes that the preview host can "scan". No speaker in use has them. */
export const speakerCodes = {
  device: 'YX26900001',
  payment: 'https://pay.test/?token=SK900001',
  /** A payment code that already belongs to a shop. */
  paymentOfShop: 'https://pay.test/?token=SK900002',
};

/**
 * A missing code becomes empty text and fails the pattern, so callers needn't test for it first.
 */
const isDeviceCode = (code = '') => /^YX26\d{6}$/.test(code);
const isPaymentCode = (token = '') => /^SK\d{6}$/.test(token);

/** A payment code may belong to a shop before a speaker is bound to it. Here only one does. */
const shopOfCode = ({ shops }: World, token: string) =>
  speakerCodes.paymentOfShop.endsWith(token) ? shops[2] : undefined;

/** The speakers that announce payments. */
export const speakers: Area = {
  'GET /api/unipay_backend/api/velora/device/find_shop_infos.json': ({ query, db }) => {
    const all = speakersOf(db);
    // The first member of staff is shown as the boss of each shop.
    const boss = db.world.staff[0]!.name;
    const shops = db.world.shops
      .filter(({ nickname, code }) => `${nickname} ${code}`.includes(query.keywords ?? ''))
      .map(({ id, code, nickname }) => ({
        id,
        code,
        nickname,
        boss_name: boss,
        amount: all.filter(({ shop_id }) => shop_id === id).length,
        disabled: false,
      }));
    return paged(shops, query);
  },

  'GET /api/unipay_backend/api/velora/device': ({ query, db }) => {
    checkOrg(query.org_code, db);
    // The query has the id as text while speakers hold a number, hence the conversion below.
    // Without an id all speakers are listed.
    const { shop_id: chosenId } = query;
    return paged(
      speakersOf(db).filter(({ shop_id }) => !chosenId || String(shop_id) === chosenId),
      query,
    );
  },

  'GET /api/unipay_backend/api/velora/device/code': ({ query, db }) => {
    if (!isDeviceCode(query.device_code)) refuse(404, '设备码无效');
    // A bound device is refused here as a warning. The POST request still accepts it.
    const isBound = speakersOf(db).some(({ device_code }) => device_code === query.device_code);
    if (isBound) refuse(422, '设备已被绑定');
    return {};
  },

  'GET /api/unipay_backend/api/velora/device/captcha': ({ query }) => {
    // Checks the form of the device code. The captcha itself is compared when the speaker is
    // bound.
    if (!isDeviceCode(query.device_code)) refuse(404, '设备码无效');
    return {};
  },

  'GET /api/unipay_backend/api/velora/payment': ({ query, db }) => {
    const { token = '' } = query;
    // A wrong code gets an ordinary answer with an error code, not a refusal.
    if (!isPaymentCode(token)) return { code: 'error' };
    // The lookup compares just the end of the text, so it would also accept a fragment such as
    // 0002. The check above has to come first.
    const shop = shopOfCode(db.world, token);
    return {
      number: token,
      shop_id: shop?.id ?? null,
      shop_name: shop?.nickname ?? '',
      shop_code: shop?.code ?? '',
    };
  },

  'GET /api/unipay_backend/api/velora/device/payment': ({ query, db }) => {
    const { payment_num, qr_code_token } = query;
    if (!isPaymentCode(qr_code_token) || payment_num !== qr_code_token) refuse(404, '收款码无效');
    const isUsed = speakersOf(db).some((speaker) => speaker.payment_num === payment_num);
    if (isUsed) refuse(422, '收款码已被使用');
    return {};
  },

  'POST /api/unipay_backend/api/velora/device': ({ body, db }) => {
    checkOrg(body?.org_code, db);
    const { device_code, captcha, payment_num, qr_code_token, shop_id } = body;
    if (!isDeviceCode(device_code)) refuse(422, '设备码无效');
    // The speaker reads out the last four digits of its code.
    if (captcha !== device_code.slice(-4)) refuse(422, '验证码错误，请重新填写');
    if (!isPaymentCode(payment_num) || payment_num !== qr_code_token) refuse(422, '收款码无效');
    const shop = db.world.shops.find(({ id }) => id === shop_id) ?? refuse(422, '请选择门店');
    const owner = shopOfCode(db.world, payment_num);
    // A code that belongs to no shop yet may be bound to any.
    if (owner && owner !== shop) refuse(422, '收款码已绑定其他门店');
    const all = speakersOf(db);
    // A device may keep its own payment code when it is bound again, even to another shop. This is
    // the last check, and the list is changed only after it.
    if (all.some((one) => one.payment_num === payment_num && one.device_code !== device_code)) {
      refuse(422, '收款码已被使用');
    }
    // After a warning, the user may also bind a speaker that is in use.
    const former = all.findIndex((one) => one.device_code === device_code);
    // The old entry goes before the new one is added, so a device that moves to another shop
    // leaves the former one. The new entry is put first and so heads the list.
    if (former >= 0) all.splice(former, 1);
    all.unshift({ shop_id: shop.id, shop_name: shop.nickname, payment_num, device_code });
    return {};
  },
};
