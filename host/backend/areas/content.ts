import type { Area, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { drawPicture, drawQrCode } from '../pictures.ts';

const uploads = (db: Db) => db.table('uploads', (): Record<string, string> => ({}));
const mediaTypes: Record<string, string> = { jpg: 'image/jpeg', mp4: 'video/mp4' };

/** Stores a drawn picture as if it had been uploaded, and returns its content id. */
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
    // For a file on the phone only its path is sent.
    const picture =
      type === 'binary'
        ? drawPicture(`poster-${file}`)
        : `data:${mediaTypes[fileType] ?? 'application/octet-stream'};base64,${file}`;
    return { urid: putPicture(picture, db) };
  },
};

/**
 * The sample picture of an address. Other addresses are unchanged. Ids that weren't uploaded give a drawn picture:
 * "goods-12", "face-3", "logo-1", "poster-2".
 */
export function pictureOf(address: string, db: Db): string {
  const code = /\.sample\.test\/org\/demo\/qrcode\.png\?text=([^&]*)/.exec(address)?.[1];
  if (code !== undefined) return drawQrCode(decodeURIComponent(code));
  const product = /\.sample\.test\/.*\/group_activity\/(\d+)\.png/.exec(address)?.[1];
  if (product) {
    const { brand } = db.world.goods.find(({ id }) => String(id) === product)!;
    return drawPicture(`sheet-${brand}拼团`);
  }
  const id = /\.sample\.test\/content_node\/contents\/([^/]+)\/access/.exec(address)?.[1];
  if (!id) return address;
  return uploads(db)[decodeURIComponent(id)] ?? drawPicture(decodeURIComponent(id));
}

/** The sample picture of an address as base64 data. */
export function base64Of(address: string, db: Db): string {
  const [kind = '', data = ''] = pictureOf(address, db).split(/,(.*)/s);
  if (kind.endsWith('base64')) return data;
  const bytes = new TextEncoder().encode(decodeURIComponent(data));
  return btoa(String.fromCharCode(...bytes));
}
