import { defaultBackground } from '#features/share_tasks/constants.ts';
import type { AppletPageLink, Picture, ShareImageMaterial } from '#features/share_tasks/records.ts';
import { posterLayout } from './fields/poster';

export const usualSize = { width: 750, height: 1334 };

/** Gives the poster an uploaded background, or takes a removed one away. */
export function withBackground(poster: ShareImageMaterial, picture: Picture): ShareImageMaterial {
  const { url, width = 0, height = 0 } = picture;
  if (!url) return { ...poster, bg_image: undefined, image_url: undefined };
  return { ...poster, bg_image: picture, image_url: url, ...posterLayout({ width, height }) };
}

/** Makes the poster lead to a page of the mall, and gives it the background for pages of that kind. */
export function withPage(poster: ShareImageMaterial, link: AppletPageLink): ShareImageMaterial {
  const url = defaultBackground(link.model_type);
  const { width, height } = poster.bg_image ?? {};
  const isSameSize = width === usualSize.width && height === usualSize.height;
  return {
    ...poster,
    link,
    title: link.title,
    image_url: url,
    bg_image: url ? { ...usualSize, url } : undefined,
    // On a background of another size the avatar and the code may lie outside the picture.
    ...(!isSameSize && posterLayout(usualSize)),
  };
}
