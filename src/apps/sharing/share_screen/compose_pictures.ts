import { cutAt, jointMiniProgramPath } from '#features/share_tasks/mini_program.ts';
import type {
  AppletPageLink,
  Picture,
  ShareImageMaterial,
  Spot,
} from '#features/share_tasks/records.ts';
import { type Id, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/** A picture to share. `error` tells that the back-end couldn't draw the sharer's code on the picture. */
export interface ComposedPicture {
  url: string;
  thumbnail: string;
  error?: true;
}

interface Poster {
  avatar_config?: Spot;
  qrcode_config?: Spot;
  bg_image?: Picture;
  /** The page that the code on the poster opens. */
  channel_params: { path: string; weapp_params: Record<string, string> };
}

const composed = record({ url: required(text), thumbnail: required(text) });
const composePoster = endpoint<{ orgCode: string; poster: Poster }>(
  null,
  'POST /api/pb/{orgCode}/weapp/deal_image.json',
  { body: ({ poster }) => poster },
).answers(composed);
const composeProduct = endpoint<{ orgCode: string; id: Id; config: object }>(
  null,
  'POST /api/vireon/{orgCode}/share/staff_tasks/{id}/generate_product_share_image.json',
  { body: ['config'] },
).answers(composed);

/**
 * Lets the back-end draw the signed-in user's code onto a task's product pictures and posters. The result has a picture
 * for each material, in the same order. It never fails as a whole.
 */
export const composePictures = (
  orgCode: string,
  materials: ShareImageMaterial[] | null | undefined,
  taskId: Id,
): Promise<ComposedPicture[]> =>
  Promise.all(
    (materials ?? []).map((material) =>
      composePicture(orgCode, material, taskId).catch(() => ({
        ...withoutCode(material),
        error: true as const,
      })),
    ),
  );

const withoutCode = ({ image_url = '' }: ShareImageMaterial) => ({
  url: image_url,
  thumbnail: image_url,
});

async function composePicture(
  orgCode: string,
  material: ShareImageMaterial,
  taskId: Id,
): Promise<ComposedPicture> {
  const { type, image_url = '', product_code } = material;
  if (type === 'product') {
    return composeProduct({ orgCode, id: taskId, config: { product_code, image_url } });
  }
  if (type === 'fill_image' || type === 'applet') {
    return composePoster({ orgCode, poster: posterOf(material, orgCode, taskId) });
  }
  return withoutCode(material);
}

const home: AppletPageLink = { model_type: 'applet_home', model_id: 'home', title: '小程序首页' };

function posterOf(
  { type, link, staff_photo, applet_code, bg_image }: ShareImageMaterial,
  orgCode: string,
  taskId: Id,
): Poster {
  const pagePath = jointMiniProgramPath(type === 'applet' ? link : home, orgCode, taskId);
  if (!pagePath) throw new Error(`A poster leads to an unknown page: ${link?.model_type}`);
  const [path, query] = cutAt(pagePath.replace(/^\//, ''), '?');
  const isWebPage = path === 'pages/h5/mall/index';
  // The web page's address is all that follows `url=`, as it can have a query of its own.
  const pageParams: Record<string, string> = isWebPage
    ? { url: cutAt(query, 'url=')[1] }
    : { ...link?.webapp_params, ...fieldsOf(query) };
  return {
    avatar_config: staff_photo,
    qrcode_config: applet_code,
    bg_image,
    channel_params: { path, weapp_params: { org_code: orgCode, ...pageParams } },
  };
}

/** Splits a query into its fields: "id=1&c_type=28" becomes `{ id: '1', c_type: '28' }`. */
const fieldsOf = (query: string): Record<string, string> =>
  Object.fromEntries(query.split('&').map((field) => field.split('=').slice(0, 2)));
