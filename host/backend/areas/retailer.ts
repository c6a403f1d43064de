/*
 * Answers with fixed numbers, except for the count of open bundles and what it reads from the
 * world, and lets only the consent flag be changed. Reading and updating that flag share one
 * record in the `partner_consent` table, so an update shows in the next reading.
 */
import type { Area, Db } from '../area.ts';
import { checkOrg, refuse } from '../area.ts';
import { fileAddress } from '../pictures.ts';
import { groupedBundles } from './bundles.ts';

const consentOf = (db: Db) =>
  db.table('partner_consent', () => ({ enable_non_sensitive_data: false }));

/** What the personal pages show of the retailer and its staff. */
export const retailer: Area = {
  'GET /gbj/api/global_backend/velora/statistic.json': ({ query, db }) => {
    checkOrg(query.org_code, db);
    return {
      special_package_count: groupedBundles(db).open.length,
      // The platform's coins are called 栖枫币.
      qfb: 3600,
      purchase_count: 5,
      view_count: 12,
    };
  },
  'GET /staffs/query_member_and_retailer.json': ({ query, db }) => {
    const person = db.world.staff.find((one) => one.phone === query.phone);
    return {
      member: person && { avatar: fileAddress(person.avatar) },
      retailer: { logo: db.world.org.logo, sms_gateway_type: 'platform' },
    };
  },
  'GET /retailer/find': ({ db }) => ({ id: db.world.org.id, ...consentOf(db) }),
  'PUT /retailer/update': ({ body, db }) => {
    const { enable_non_sensitive_data } = body?.retailer ?? {};
    // A body without `retailer` leaves the flag undefined, so this check refuses it too, as it
    // does the text "true".
    if (typeof enable_non_sensitive_data !== 'boolean') refuse(422, '授权内容不完整');
    return { retailer: Object.assign(consentOf(db), { enable_non_sensitive_data }) };
  },
};
