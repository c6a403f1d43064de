import { cutAt, jointMiniProgramPath } from '#features/share_tasks/mini_program.ts';
import type {
  AppletPageLink,
  Picture,
  ShareImageMaterial,
  Spot,
} from '#features/share_tasks/records.ts';
import { type Id, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/** A picture to share. With `error` it is the plain picture, because the back-end couldn't compose it. */
export interface DealtImage {
  url: string;
  thumbnail: string;
  error?: true;
}

export interface DealImageRequest {
  avatar_config?: Spot;
  qrcode_config?: Spot;
  bg_image?: Picture;
  /** The page that the code on the poster opens. */
  channel_params: { path: string; weapp_params: Record<string, string> };
}

const composed = record({ url: required(text), thumbnail: required(text) });
const compose = endpoint<{ orgCode: string; poster: DealImageRequest }>(
  null,
  'POST /api/pb/{orgCode}/weapp/deal_image.json',
  { body: ({ poster }) => poster },
).answers(composed);
const composeProduct = endpoint<{ orgCode: string; id: Id; config: object }>(
  null,
  'POST /api/vireon/{orgCode}/share/staff_tasks/{id}/generate_product_share_image.json',
  { body: ['config'] },
).answers(composed);

/** Lets the back-end draw the user's avatar and code onto a poster. */
export async function getDealImage(orgCode: string, poster: DealImageRequest): Promise<DealtImage> {
  const { url, thumbnail } = await compose({ orgCode, poster });
  return { url, thumbnail };
}

/** The pictures of a task as the signed-in user shares them, in the order of the materials. It never fails. */
export const getDealImages = (
  orgCode: string,
  materials: ShareImageMaterial[] | null | undefined,
  taskId: Id,
): Promise<DealtImage[]> =>
  Promise.all(
    (materials ?? []).map(async (material) => {
      const { type, image_url = '', product_code } = material;
      const plain = { url: image_url, thumbnail: image_url };
      try {
        if (type === 'product') {
          const config = { product_code, image_url };
          const { url, thumbnail } = await composeProduct({ orgCode, id: taskId, config });
          return { url, thumbnail };
        }
        if (type === 'fill_image' || type === 'applet') {
          return await getDealImage(orgCode, posterRequest(material, orgCode, taskId));
        }
        return plain;
      } catch {
        return { ...plain, error: true };
      }
    }),
  );

const home: AppletPageLink = { model_type: 'applet_home', model_id: 'home', title: '小程序首页' };

function posterRequest(
  { type, link, staff_photo, applet_code, bg_image }: ShareImageMaterial,
  orgCode: string,
  taskId: Id,
): DealImageRequest {
  const place = jointMiniProgramPath(type === 'applet' ? link : home, orgCode, taskId);
  if (!place) throw new Error(`A poster leads to an unknown page: ${link?.model_type}`);
  const [path, query] = cutAt(place.slice(1), '?');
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
