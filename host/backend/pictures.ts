import qrcode from 'qrcode-generator';
import { seededRandom } from './random.ts';

/** The shapes for goods, people, logos, shops and posters, drawn with one colour and white. */
const shapes: Record<string, (ink: string) => string> = {
  goods: (ink) =>
    `<rect x="62" y="52" width="76" height="106" rx="10" fill="${ink}"/><rect x="58" y="42" width="84" height="16" rx="6" fill="#fff"/><rect x="72" y="84" width="56" height="44" rx="6" fill="#fff"/><circle cx="100" cy="106" r="12" fill="${ink}"/>`,
  face: (ink) =>
    `<circle cx="100" cy="82" r="32" fill="#fff"/><path d="M40 190c0-44 27-66 60-66s60 22 60 66z" fill="#fff"/><path d="M68 80c0-26 14-36 32-36s32 10 32 36c-18 0-30-6-38-16-6 10-14 16-26 16z" fill="${ink}"/>`,
  logo: (ink) =>
    `<path d="M100 156V92" stroke="#fff" stroke-width="10" stroke-linecap="round"/><path d="M100 104c-40 4-52-20-52-44 32-2 52 12 52 44zM100 92c36 4 50-18 50-40-30-2-50 10-50 40z" fill="#fff"/><circle cx="100" cy="160" r="8" fill="${ink}"/>`,
  shop: (ink) =>
    `<rect x="44" y="84" width="112" height="76" fill="#fff"/><path d="M36 84l12-36h104l12 36z" fill="${ink}"/><rect x="88" y="110" width="28" height="50" fill="${ink}"/>`,
  poster: (ink) =>
    `<rect x="30" y="30" width="140" height="90" rx="8" fill="#fff"/><circle cx="66" cy="62" r="14" fill="${ink}"/><path d="M36 114l40-36 26 22 22-18 40 32z" fill="${ink}"/><rect x="30" y="136" width="100" height="10" rx="5" fill="#fff"/><rect x="30" y="156" width="64" height="10" rx="5" fill="#fff"/>`,
};

/** Puts an SVG picture into a data address. */
const dataAddress = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/** Removes characters that would end the text in an SVG picture. */
const plainText = (text: string) => text.replace(/[<&]/g, '');

/** Draws a wide picture with a text, as in articles. */
const drawBanner = (text: string, hue: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400" viewBox="0 0 400 200"><rect width="400" height="200" fill="hsl(${hue} 46% 46%)"/><circle cx="340" cy="30" r="96" fill="#fff" opacity=".14"/><circle cx="290" cy="190" r="56" fill="#fff" opacity=".1"/><text x="24" y="112" font-size="${Math.min(30, 340 / text.length)}" font-family="sans-serif" font-weight="bold" fill="#fff">${plainText(text)}</text></svg>`;

/** Draws a poster of 750 by 1334, with space for an avatar at the top and a code at the bottom. */
const drawSheet = (text: string, hue: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="1334" viewBox="0 0 750 1334"><rect width="750" height="1334" fill="hsl(${hue} 52% 90%)"/><circle cx="640" cy="180" r="240" fill="hsl(${hue} 52% 78%)"/><circle cx="90" cy="820" r="200" fill="hsl(${hue} 52% 82%)"/><rect x="60" y="300" width="630" height="620" rx="32" fill="hsl(${hue} 46% 46%)"/><text x="375" y="600" font-size="${Math.min(96, 540 / text.length)}" text-anchor="middle" font-family="sans-serif" font-weight="bold" fill="#fff">${plainText(text)}</text><text x="375" y="700" font-size="36" text-anchor="middle" font-family="sans-serif" fill="#fff">到店有礼</text></svg>`;

/** Draws a long picture that explains some steps: "第一步，第二步". */
function drawLesson(text: string, hue: number) {
  const steps = plainText(text).split('，');
  const height = 2137 / steps.length;
  const panels = steps.map((step, index) => {
    const y = index * height;
    return `<rect x="40" y="${y + 40}" width="665" height="${height - 60}" rx="28" fill="#fff"/><circle cx="372" cy="${y + height * 0.42}" r="84" fill="hsl(${hue + index * 24} 52% 46%)"/><text x="372" y="${y + height * 0.42 + 32}" font-size="92" text-anchor="middle" fill="#fff">${index + 1}</text><text x="372" y="${y + height * 0.78}" font-size="${Math.min(56, 600 / step.length)}" font-weight="bold" text-anchor="middle" fill="#1f2937">${step}</text>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="745" height="2137" viewBox="0 0 745 2137" font-family="sans-serif"><rect width="745" height="2137" fill="hsl(${hue} 46% 86%)"/>${panels.join('')}</svg>`;
}

/** Draws the screen of a phone with one marked line: "微信：账单". */
function drawPhoneScreen(text: string) {
  const [app = '', line = ''] = plainText(text).split('：');
  const hue = app === '微信' ? 140 : 210;
  const rows = [0, 1, 2, 3, 4, 5].map((row) => {
    const y = 56 + row * 38;
    return row === 2
      ? `<rect x="8" y="${y}" width="144" height="30" rx="4" fill="#fff" stroke="#d02b1f" stroke-width="3"/><text x="80" y="${y + 21}" font-size="17" text-anchor="middle" fill="#d02b1f">${line}</text>`
      : `<rect x="8" y="${y}" width="144" height="30" rx="4" fill="#fff"/><rect x="18" y="${y + 11}" width="${60 + ((row * 23) % 40)}" height="8" rx="4" fill="#d0d5dd"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="960" viewBox="0 0 160 320"><rect width="160" height="320" fill="#f4f6f8"/><rect width="160" height="44" fill="hsl(${hue} 55% 42%)"/><text x="80" y="29" font-size="18" text-anchor="middle" fill="#fff">${app}</text>${rows.join('')}</svg>`;
}

/** Draws a rounded icon with a letter. */
const drawIcon = (letter: string, hue: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 200 200"><rect width="200" height="200" fill="none"/><rect width="200" height="200" rx="48" fill="hsl(${hue} 52% 52%)"/><text x="100" y="138" font-size="104" text-anchor="middle" fill="#fff">${plainText(letter)}</text></svg>`;

/** Draws one of the `shapes`, by default the one for posters. */
function drawShape(kind: string, hue: number) {
  const shape = (shapes[kind] ?? shapes.poster)!(`hsl(${hue} 45% 46%)`);
  // Logos are small and can be stretched, so that one sees how an app fits them into a frame.
  const size =
    kind === 'logo'
      ? 'width="48" height="48" preserveAspectRatio="none"'
      : 'width="400" height="400"';
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="0 0 200 200"><rect width="200" height="200" fill="hsl(${hue} 50% 82%)"/>${shape}</svg>`;
}

const drawings: Record<string, (text: string, hue: number) => string> = {
  app: drawIcon,
  banner: drawBanner,
  sheet: drawSheet,
  lesson: drawLesson,
  step: drawPhoneScreen,
};

/**
 * Draws a sample picture as a data address. The part before the dash is its kind, and the id sets its colour:
 * "app-店" is an icon with that letter, "banner-年货节" a wide picture with that text, "sheet-年货节" a tall poster,
 * "step-微信：账单" a phone with that line marked, "lesson-第一步，第二步" a long picture of these steps.
 */
export function drawPicture(id: string): string {
  const [kind = '', text = ''] = id.split('-');
  const hue = seededRandom(id).between(0, 359);
  return dataAddress(drawings[kind]?.(text, hue) ?? drawShape(kind, hue));
}

/** Draws a ranking as a picture to share. */
export function drawRanking(title: string, time: string, rows: [name: string, figure: string][]) {
  const drawRow = ([name, figure]: [string, string], index: number) => {
    const y = 190 + index * 56;
    const ink = index < 3 ? '#d97706' : '#374151';
    return `<rect x="24" y="${y}" width="702" height="48" rx="8" fill="${index % 2 ? '#f3f6ff' : '#fff'}"/><text x="60" y="${y + 33}" font-weight="bold" fill="${ink}">${index + 1}</text><text x="130" y="${y + 33}" fill="#1f2937">${name}</text><text x="690" y="${y + 33}" text-anchor="end" fill="${ink}">${figure}</text>`;
  };
  const height = 230 + rows.length * 56;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="${height}" viewBox="0 0 750 ${height}" font-family="sans-serif" font-size="26"><rect width="750" height="${height}" fill="#517EFF"/><text x="375" y="80" font-size="38" font-weight="bold" text-anchor="middle" fill="#fff">${title}</text><text x="375" y="130" font-size="22" text-anchor="middle" fill="#dbe5ff">统计时间 ${time}，按目标完成度</text>${rows.map(drawRow).join('')}</svg>`;
  return dataAddress(svg);
}

/** The address of a file, mostly a picture, for answers that contain addresses. */
export const fileAddress = (id: string) =>
  `https://content.sample.test/content_node/contents/${id}/access`;

// Scanners read the text of a code as UTF-8.
qrcode.stringToBytes = (text) => [...new TextEncoder().encode(text)];

export function drawQrCode(text: string): string {
  const code = qrcode(0, 'M');
  code.addData(text, 'Byte');
  code.make();
  return dataAddress(code.createSvgTag({ cellSize: 4, margin: 16 }));
}

/** The place of a round picture, in pixels. */
interface Circle {
  width: number;
  left: number;
  top: number;
}

/** Draws a poster with the avatar and the code of the person who shares it. */
export function drawComposedPoster(
  background: { url: string; width: number; height: number },
  avatar: Circle & { name: string },
  code: Circle & { text: string },
): string {
  const { width, height } = background;
  const disc = ({ left, top, width: size }: Circle) =>
    `<circle cx="${left + size / 2}" cy="${top + size / 2}" r="${size / 2}" fill="#fff"/>`;
  const inset = code.width * 0.16;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><image href="${background.url}" width="${width}" height="${height}"/>${disc(avatar)}<text x="${avatar.left + avatar.width / 2}" y="${avatar.top + avatar.width * 0.6}" font-size="${avatar.width * 0.28}" text-anchor="middle">${avatar.name}</text>${disc(code)}<image href="${drawQrCode(code.text)}" x="${code.left + inset}" y="${code.top + inset}" width="${code.width - 2 * inset}" height="${code.width - 2 * inset}"/></svg>`;
  return dataAddress(svg);
}
