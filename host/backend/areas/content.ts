import type { Area, Db } from '../area.ts';
import { refuse } from '../area.ts';
import { drawPicture } from '../pictures.ts';

const uploads = (db: Db) => db.table('uploads', (): Record<string, string> => ({}));
const mediaTypes: Record<string, string> = { jpg: 'image/jpeg', mp4: 'video/mp4' };

export const content: Area = {
  'POST /content_node/contents/write.json': ({ body, db }) => {
    const { type, file, fileType = 'jpg' } = body?.content ?? {};
    if (type !== 'base64' || !file) refuse(400, '上传内容为空');
    const saved = uploads(db);
    const urid = `upload-${Object.keys(saved).length + 1}`;
    saved[urid] = `data:${mediaTypes[fileType] ?? 'application/octet-stream'};base64,${file}`;
    return { urid };
  },
};

/** Ids that nobody uploaded give a drawn picture: "goods-12", "face-3", "logo-1", "poster-2". */
export function pictureOf(address: string, db: Db): string {
  const id = /\.sample\.test\/content_node\/contents\/([^/]+)\/access/.exec(address)?.[1];
  if (!id) return address;
  return uploads(db)[decodeURIComponent(id)] ?? drawPicture(decodeURIComponent(id));
}
