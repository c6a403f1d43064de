import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/merged.ts';
import { saves } from '#store/saves.ts';

interface Boss {
  boss_name: string;
  boss_phone: string;
}

const getRetailer = endpoint<object, { retailer?: Partial<Boss> | null }>(
  null,
  'GET /retailer/find.json',
  { needs: [] },
);
const putRetailer = endpoint<Boss>(null, 'PUT /retailer/update.json', {
  body: ({ boss_name, boss_phone }) => ({ retailer: { boss_name, boss_phone } }),
});

/** Name and number are one person's: who was named meanwhile isn't mixed with him. */
const changeBoss = ({ before, ...boss }: Boss & { before: Boss }) =>
  sendMerged({
    before,
    mine: boss,
    async read() {
      const { boss_name = '', boss_phone = '' } = (await getRetailer({})).retailer ?? {};
      return { boss_name, boss_phone };
    },
    send: putRetailer,
    isWhole: true,
  });

export const bossInfo = loadsRecord('BossInfo', getRetailer, {
  handlers: { UPDATE_BOSS_INFO_DONE: (_, { request }) => ({ result: { retailer: request } }) },
});
export const updateBossInfo = saves('updateBossInfo', changeBoss, {
  running: '正在保存...',
  failure: '保存失败',
  renews: [bossInfo],
});
