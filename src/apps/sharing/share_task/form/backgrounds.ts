import { defaultBackground } from '#features/share_tasks/constants.ts';
import type { AppletPageLink, Picture, ShareImageMaterial } from '#features/share_tasks/records.ts';
import { posterLayout } from './fields/poster';

export const defaultSize = { width: 750, height: 1334 };

/** Sets the background of a poster. A picture without an address removes the background. */
export function withBackground(poster: ShareImageMaterial, picture: Picture): ShareImageMaterial {
  const { url, width = 0, height = 0 } = picture;
  if (!url) return { ...poster, bg_image: undefined, image_url: undefined };
  return { ...poster, bg_image: picture, image_url: url, ...posterLayout({ width, height }) };
}

/** Links a poster to a page of the mall, and sets the default background for pages of that kind. */
export function withPage(poster: ShareImageMaterial, link: AppletPageLink): ShareImageMaterial {
  const url = defaultBackground(link.model_type);
  const { width, height } = poster.bg_image ?? {};
  const hadDefaultSize = width === defaultSize.width && height === defaultSize.height;
  return {
    ...poster,
    link,
    title: link.title,
    image_url: url,
    bg_image: url ? { ...defaultSize, url } : undefined,
    // The avatar and the mini program code were placed on a background of another size, and could lie outside this one.
    ...(!hadDefaultSize && posterLayout(defaultSize)),
  };
}
