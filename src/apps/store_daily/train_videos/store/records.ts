import { type Answer, figure, id, optionalText, record, required, text } from '#store/answer.ts';

export const videoShop = record({ id: required(id), code: optionalText, nickname: text });
export type TVideoShop = Answer<typeof videoShop>;

export const trainVideo = record({
  id: required(id),
  name: text,
  snapshot_url: optionalText,
  /** In seconds. */
  duration: figure,
  description: text,
  /** Identifies the video on the smart screens. */
  md5: text,
  video_url: text,
  /** "playing" while a smart screen plays the video, otherwise the state of its download to the screens. */
  status: text,
});
export type TrainVideo = Answer<typeof trainVideo>;

/** A smart screen of a shop. Phones on the shop's network control it. */
export const stbDevice = record({
  id: required(id),
  /** The id by which the screen names itself in its answers. */
  guid: text,
  name: text,
  /** Where the screen stands. The answer about playable screens names the place `position` instead. */
  position_name: text,
  position: text,
  /** Empty while the screen is not on the network. */
  local_ip: text,
  control_url: text,
});
export type StbDevice = Answer<typeof stbDevice>;

export interface PlayingDevice extends StbDevice {
  /** Identifies the video that the screen plays. */
  md5: string;
}
