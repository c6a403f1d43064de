import { type Answer, or, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { sendMerged } from '#store/old_merged.ts';
import { saves } from '#store/saves.ts';

const boss = record({ boss_name: text, boss_phone: text });
type Boss = Answer<typeof boss>;

const getRetailer = endpoint<object>(null, 'GET /retailer/find.json').answers(
  record({ retailer: or(boss, { boss_name: '', boss_phone: '' }) }),
);
const putRetailer = endpoint<Boss>(null, 'PUT /retailer/update.json', {
  body: ({ boss_name, boss_phone }) => ({ retailer: { boss_name, boss_phone } }),
});

/** Name and number are one person's: who was named meanwhile isn't mixed with him. */
const changeBoss = ({ before, ...mine }: Boss & { before: Boss }) =>
  sendMerged({
    before,
    mine,
    async read() {
      const { boss_name, boss_phone } = (await getRetailer({})).retailer;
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
