import { Image } from 'react-native';
import { Settings } from '#settings.ts';
import { Context } from '../context';

let contentSite = '';

export const Content = {
  /** Returns the address of a content id. Full addresses stay unchanged. */
  getContentUrl<T extends string | null | undefined>(source: T): T | string {
    if (!source || source.startsWith('http')) return source;
    return contentAddress(
      Context.getDomain('content') || contentSite || Settings.imageSite,
      source,
    );
  },

  /** Loads a picture into the phone's cache. */
  prefetch: (source: string) => Image.prefetch(Content.getContentUrl(source)),

  /** Sets the server for content ids. A content server that the host app passes is preferred. */
  setContentSiteUrl(url: string): void {
    contentSite = url;
  },
};

export const contentAddress = (site: string, id: string) =>
  `${site}/content_node/contents/${encodeURIComponent(id)}/access`;

/** Like `Content.getContentUrl`, but prefers the server `contentHost` if there is one. */
export function pictureAddress(picture: string, contentHost?: string): string {
  const isId = !picture.startsWith('http');
  return isId && contentHost
    ? contentAddress(contentHost, picture)
    : Content.getContentUrl(picture);
}
