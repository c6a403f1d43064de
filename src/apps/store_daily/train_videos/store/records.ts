import type { Id } from '#store/answer.ts';

export interface TVideoShop {
  id: Id;
  code?: string;
  nickname: string;
}

export interface TrainVideo {
  id: Id;
  name: string;
  snapshot_url?: string;
  /** In seconds. */
  duration?: number;
  description?: string | null;
  /** By it the smart screens know the video. */
  md5: string;
  video_url: string;
  /** "playing" while a smart screen shows it; else how far the screens have loaded it. */
  status: string;
}

/** A smart screen, which takes its orders from phones on the shop's network. */
export interface StbDevice {
  id: Id;
  /** By which the screen names itself. */
  guid?: string;
  name?: string;
  position_name?: string;
  position?: string;
  /** None while it isn't on the network. */
  local_ip?: string | null;
  control_url: string;
}

export interface PlayingDevice extends StbDevice {
  md5: string;
}
