import type { Area } from '../area.ts';
import { checkOrg } from '../area.ts';
import { pictureAddress } from '../pictures.ts';
import { ownBundles } from './bundles.ts';

/** What the personal pages show of the retailer and its staff. */
export const retailer: Area = {
  'GET /gbj/api/global_backend/velora/statistic.json': ({ query, db }) => {
    checkOrg(query.org_code, db);
    return {
      special_package_count: ownBundles(db).open.length,
      qfb: 3600,
      purchase_count: 5,
      view_count: 12,
    };
  },
  'GET /staffs/query_member_and_retailer.json': ({ query, db }) => {
    const person = db.world.staff.find((one) => one.phone === query.phone);
    return {
      member: person && { avatar: pictureAddress(person.avatar) },
      retailer: { logo: db.world.org.logo, sms_gateway_type: 'platform' },
    };
  },
};
