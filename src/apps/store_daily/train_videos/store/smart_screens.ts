import { Utils } from '#shell/common/utils.ts';
import { type Id, record, rows, text } from '#store/answer.ts';
import { endpoint, endpointAt } from '#store/endpoint.ts';
import { type PlayingDevice, stbDevice } from './records';

const queryDevices = endpoint<{ shopId: Id }>(null, 'GET /stbs/stb_devices.json', {
  query: ({ shopId }) => ({ shop_id: shopId }),
}).answers(rows(stbDevice));

/** Milliseconds to wait for the answer of a smart screen. */
const PATIENCE = 5000;

interface Controlled {
  control_url: string;
}

const findPlayed = endpointAt(
  ({ control_url }: Controlled) => `${control_url}/getCurrentVideoMaterial`,
).answers(record({ guid: text, md5: text }));

/** Asks a smart screen what it plays. Gives nothing if there is no answer in time. */
const playedOn = (screen: Controlled) =>
  Promise.race([findPlayed(screen).catch(() => null), Utils.delay(PATIENCE).then(() => null)]);

/** The smart screens of a shop that play something. */
export async function queryPlayingDevices(shop: { shopId: Id }): Promise<PlayingDevice[]> {
  const devices = await queryDevices(shop);
  const reachable = devices.filter(({ local_ip, control_url }) => local_ip && control_url);
  const answers = await Promise.all(reachable.map(playedOn));
  return answers.flatMap((answer) =>
    answer?.guid && answer.md5
      ? devices
          .filter(({ guid }) => guid === answer.guid)
          .map((device) => ({ ...device, md5: answer.md5 }))
      : [],
  );
}

interface Order extends Controlled {
  md5: string;
}

const order = (name: 'play' | 'stop') =>
  endpointAt(({ control_url }: Order) => `${control_url}/${name}VideoMaterial`, {
    query: ['md5'],
  });
export const playOn = order('play');
export const stopOn = order('stop');
