/*
 * Loads the name and phone of a retailer's boss and saves changes to them; a save names `bossInfo`
 * as the record to reload.
 */
import { type Answer, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

const boss = record({ boss_name: text, boss_phone: text });

const getRetailer = endpoint<object>(null, 'GET /retailer/find.json').answers(
  record({ retailer: boss }),
);
export const bossInfo = loadsRecord('BossInfo', getRetailer);
export const updateBossInfo = saves(
  'updateBossInfo',
  endpoint<Answer<typeof boss>>(null, 'PUT /retailer/update.json', {
    // Nests the fields under `retailer`, the same shape in which the GET answer delivers them.
    body: (retailer) => ({ retailer }),
  }),
  { running: '正在保存...', failure: '保存失败', okText: '确定', reloads: [bossInfo] },
);
