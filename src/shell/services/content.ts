import { Image } from 'react-native';
import { Settings } from '#settings.ts';
import { Context } from '../context';

let imageSite = '';

export const Content = {
  /** Address of a content id. Full addresses stay as they are. */
  getContentUrl<T extends string | null | undefined>(source: T): T | string {
    if (!source || source.startsWith('http')) return source;
    return contentAddress(Context.getDomain('content') || imageSite || Settings.imageSite, source);
  },

  /** Loads a picture into the phone's cache. */
  prefetch: (source: string) => Image.prefetch(Content.getContentUrl(source)),

  /** Where content ids are shown from when the launch names no content host. */
  setContentSiteUrl(url: string): void {
    imageSite = url;
  },
};

export const contentAddress = (site: string, id: string) =>
  `${site}/content_node/contents/${encodeURIComponent(id)}/access`;

/** Where a picture, a content id or a full address, is shown from. */
export function pictureAddress(picture: string, contentHost?: string): string {
  const isId = !picture.startsWith('http');
  return isId && contentHost
    ? contentAddress(contentHost, picture)
    : Content.getContentUrl(picture);
}
