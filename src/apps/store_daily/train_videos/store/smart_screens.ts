import { Utils } from '#shell/common/utils.ts';
import { asRequestError, Http } from '#shell/services/http.ts';
import { type Id, rows } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { type PlayingDevice, stbDevice } from './records';

const queryDevices = endpoint<{ shopId: Id }>(null, 'GET /stbs/stb_devices.json', {
  query: ({ shopId }) => ({ shop_id: shopId }),
}).answers(rows(stbDevice));

/** So long a smart screen has to say what it plays. */
const PATIENCE = 5000;

/** What a smart screen says that it plays; nothing where it doesn't answer in time. */
const playedOn = (control_url: string) =>
  Promise.race([
    Http.getJson<{ guid?: string; md5: string }>(`${control_url}/getCurrentVideoMaterial`).catch(
      () => null,
    ),
    Utils.delay(PATIENCE).then(() => null),
  ]);

/** The smart screens of a shop that play something. */
export async function queryPlayingDevices(shop: { shopId: Id }): Promise<PlayingDevice[]> {
  const devices = await queryDevices(shop);
  const asked = devices.filter(({ local_ip, control_url }) => local_ip && control_url);
  const answers = await Promise.all(asked.map(({ control_url }) => playedOn(control_url)));
  return answers.flatMap((answer) =>
    answer?.guid && answer.md5
      ? devices
          .filter(({ guid }) => guid === answer.guid)
          .map((device) => ({ ...device, md5: answer.md5 }))
      : [],
  );
}

interface Order {
  control_url: string;
  md5: string;
}

const order =
  (name: 'play' | 'stop') =>
  async ({ control_url, md5 }: Order) => {
    try {
      await Http.getJson(`${control_url}/${name}VideoMaterial`, { md5 });
    } catch (cause) {
      const error = asRequestError(cause);
      // The answer may have been lost on its way from a smart screen that has done it.
      const now = error.isUnknown && (await playedOn(control_url));
      if (!now || (now.md5 === md5) !== (name === 'play')) throw error;
    }
  };

export const playOn = order('play');
export const stopOn = order('stop');
