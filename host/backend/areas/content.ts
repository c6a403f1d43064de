import type { Area, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { drawPicture, drawQrCode } from '../pictures.ts';

const uploads = (db: Db) => db.table('uploads', (): Record<string, string> => ({}));
const mediaTypes: Record<string, string> = { jpg: 'image/jpeg', mp4: 'video/mp4' };

/** Stores a picture like an upload, and returns its content id. */
export function putPicture(picture: string, db: Db): string {
  const saved = uploads(db);
  const id = `upload-${Object.keys(saved).length + 1}`;
  saved[id] = picture;
  return id;
}

export const content: Area = {
  'POST /content_node/contents/write.json': ({ body, db }) => {
    const { type, file, fileType = 'jpg' } = body?.content ?? {};
    if (!file) refuse(400, '上传内容为空');
    // A "binary" upload has only the path of a file on the phone, so a drawn picture stands for the file.
    const picture =
      type === 'binary'
        ? drawPicture(`poster-${file}`)
        : `data:${mediaTypes[fileType] ?? 'application/octet-stream'};base64,${file}`;
    return { urid: putPicture(picture, db) };
  },
};

/**
 * Finds the picture for an address of the sample servers. Content ids that weren't uploaded, such as "goods-12" or
 * "face-3", get a drawn picture. Other addresses are returned unchanged.
 */
export function pictureOf(address: string, db: Db): string {
  const qrText = /\.sample\.test\/org\/demo\/qrcode\.png\?text=([^&]*)/.exec(address)?.[1];
  if (qrText !== undefined) return drawQrCode(decodeURIComponent(qrText));
  const productId = /\.sample\.test\/.*\/group_activity\/(\d+)\.png/.exec(address)?.[1];
  if (productId) {
    const { brand } = db.world.goods.find(({ id }) => String(id) === productId)!;
    return drawPicture(`sheet-${brand}拼团`);
  }
  const id = /\.sample\.test\/content_node\/contents\/([^/]+)\/access/.exec(address)?.[1];
  if (!id) return address;
  return uploads(db)[decodeURIComponent(id)] ?? drawPicture(decodeURIComponent(id));
}

/** The picture for an address as base64 data, without the media type. */
export function base64Of(address: string, db: Db): string {
  const [kind = '', data = ''] = pictureOf(address, db).split(/,(.*)/s);
  if (kind.endsWith('base64')) return data;
  // Drawn pictures are percent-encoded SVG.
  const bytes = new TextEncoder().encode(decodeURIComponent(data));
  return btoa(String.fromCharCode(...bytes));
}
