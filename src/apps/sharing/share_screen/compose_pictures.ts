import { cutAt, jointMiniProgramPath } from '#features/share_tasks/mini_program.ts';
import type {
  AppletPageLink,
  Picture,
  ShareImageMaterial,
  Spot,
} from '#features/share_tasks/records.ts';
import { type Id, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/** A picture to share. With `error` it lacks the sharer's code, because the back-end couldn't draw it. */
interface ComposedPicture {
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
 * Lets the back-end draw the signed-in user's avatar and code onto the pictures of a task. It gives a picture for each
 * material, in their order, and never fails.
 */
export const composePictures = (
  orgCode: string,
  materials: ShareImageMaterial[] | null | undefined,
  taskId: Id,
): Promise<ComposedPicture[]> =>
  Promise.all(
    (materials ?? []).map(async (material) => {
      const { type, image_url = '', product_code } = material;
      const plain = { url: image_url, thumbnail: image_url };
      try {
        if (type === 'product') {
          const config = { product_code, image_url };
          return await composeProduct({ orgCode, id: taskId, config });
        }
        if (type === 'fill_image' || type === 'applet') {
          return await composePoster({ orgCode, poster: posterOf(material, orgCode, taskId) });
        }
        return plain;
      } catch {
        return { ...plain, error: true };
      }
    }),
  );

const home: AppletPageLink = { model_type: 'applet_home', model_id: 'home', title: '小程序首页' };

function posterOf(
  { type, link, staff_photo, applet_code, bg_image }: ShareImageMaterial,
  orgCode: string,
  taskId: Id,
): Poster {
  const pagePath = jointMiniProgramPath(type === 'applet' ? link : home, orgCode, taskId);
  if (!pagePath) throw new Error(`A poster leads to an unknown page: ${link?.model_type}`);
  const [path, query] = cutAt(pagePath.slice(1), '?');
  const weapp_params: Record<string, string> =
    path === 'pages/h5/mall/index'
      ? // The mall's web page takes what follows its address as its own.
        { org_code: orgCode, url: cutAt(query, 'url=')[1] }
      : { org_code: orgCode, ...link?.webapp_params, ...fieldsOf(query) };
  return {
    avatar_config: staff_photo,
    qrcode_config: applet_code,
    bg_image,
    channel_params: { path, weapp_params },
  };
}

const fieldsOf = (query: string): Record<string, string> =>
  Object.fromEntries(query.split('&').map((field) => field.split('=').slice(0, 2)));
