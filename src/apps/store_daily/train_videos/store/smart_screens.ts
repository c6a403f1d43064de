import { Utils } from '#shell/common/utils.ts';
import { type Id, record, rows, text } from '#store/answer.ts';
import { endpoint, endpointAt } from '#store/endpoint.ts';
import { type PlayingDevice, type StbDevice, stbDevice } from './records';

const queryDevices = endpoint<{ shopId: Id }>(null, 'GET /stbs/stb_devices.json', {
  query: ({ shopId }) => ({ shop_id: shopId }),
}).answers(rows(stbDevice));

interface ControlAddress {
  control_url: string;
}

const queryCurrentVideo = endpointAt(
  ({ control_url }: ControlAddress) => `${control_url}/getCurrentVideoMaterial`,
).answers(record({ guid: text, md5: text }));

const TIMEOUT_MS = 5000;

/** Asks a smart screen what it plays. Returns null if the screen doesn't answer in time. */
const findCurrentVideo = (screen: ControlAddress) =>
  Promise.race([
    queryCurrentVideo(screen).catch(() => null),
    Utils.delay(TIMEOUT_MS).then(() => null),
  ]);

const isOnNetwork = ({ local_ip, control_url }: StbDevice) => !!local_ip && !!control_url;

/** The smart screens of a shop that play something. */
export async function queryPlayingDevices(shop: { shopId: Id }): Promise<PlayingDevice[]> {
  const devices = await queryDevices(shop);
  const answers = await Promise.all(devices.filter(isOnNetwork).map(findCurrentVideo));
  return devices.flatMap((device) => {
    // The `guid` tells which screen has answered: an address may lead to another screen by now.
    const video = answers.find((answer) => answer?.guid && answer.guid === device.guid);
    return video?.md5 ? { ...device, md5: video.md5 } : [];
  });
}

interface VideoCommand extends ControlAddress {
  md5: string;
}

const commandEndpoint = (command: 'play' | 'stop') =>
  endpointAt(({ control_url }: VideoCommand) => `${control_url}/${command}VideoMaterial`, {
    query: ['md5'],
  });
export const playOn = commandEndpoint('play');
export const stopOn = commandEndpoint('stop');

/** Stops a video on the smart screens of a shop. Each screen is stopped as soon as it has named the video. */
export async function stopOnAll({ shopId, md5 }: { shopId: Id; md5: string }): Promise<void> {
  const devices = await queryDevices({ shopId });
  const stops = devices.filter(isOnNetwork).map(async ({ control_url }) => {
    const isPlaying = (await findCurrentVideo({ control_url }))?.md5 === md5;
    if (isPlaying) await stopOn({ control_url, md5 });
    return isPlaying;
  });
  // Without this error the user would read that the video was stopped.
  if (!(await Promise.all(stops)).includes(true)) {
    throw { message: 'No smart screen plays the video' };
  }
}
