/*
 * Collects the shapes that SvgIcon draws, keyed by icon name, and fixes which names exist. An
 * entry gets its path in one of two ways: `glyph` looks it up in `glyphs` and pairs it with a
 * canvas of 24, or the path is written out here and listed with its own canvas size. The whole
 * table is built while the module loads, so `glyphs` must be filled by then. SvgIcon derives its
 * name type and its shortcut components from the keys, and it turns the canvas size into the view
 * box. A new icon therefore needs no more than a new entry in the table.
 */
import type { GlyphName } from './Glyph';
import { glyphs } from './glyphs';

/**
 * One icon as SvgIcon consumes it. A single string and an array are treated alike, because SvgIcon
 * flattens `path` into a list and draws one `Path` per string, all filled with the same colour. A
 * cut-out must therefore stand in the same string as the area it cuts: as a string of its own it
 * would be painted over that area instead. The canvas is square and starts at 0 0, so one number
 * describes it. With a size of 1024 and an edge of 48 points, a path unit is 48 / 1024, about
 * 0.047 points.
 */
export interface IconShape {
  path: string | string[];
  /** Width and height of the canvas on which the path is drawn. */
  viewportSize: number;
}

/**
 * Builds the entry for a path from the `glyphs` table, so `glyph('plus')` gives `{ path:
 * glyphs.plus, viewportSize: 24 }`. The size is fixed here, so a path drawn on another canvas must
 * not go through this helper: coordinates up to 1024 in a view box of 24 would lie almost wholly
 * outside the visible area. Such paths are listed in the table with their own size. The lookup
 * runs at once when the table is built, not when the icon is drawn.
 */
const glyph = (name: GlyphName) => ({ path: glyphs[name], viewportSize: 24 });

// The wallets' marks: Remix Icon 4.2 (remixicon.com, Apache License 2.0).
const alipay =
  'M21.42 15.36C17.59 14.2 15.37 13.52 14.74 13.3C15.31 12.32 15.77 11.2 16.06 9.98H12.8V8.87H16.8V8.19H12.8V6.34H11.26C10.98 6.34 10.95 6.59 10.95 6.59V8.18H7.2V8.86H10.95V9.97H7.88V10.58H14.1C13.88 11.36 13.58 12.1 13.22 12.76C11.81 12.3 11.02 11.98 9.3 11.82C6.05 11.5 5.3 13.3 5.18 14.39C5 16.06 6.48 17.42 8.69 17.42C10.9 17.42 12.37 16.4 13.77 14.7C14.93 15.26 17.11 16.23 20.28 17.61C18.48 20.26 15.45 22 12 22C6.48 22 2 17.52 2 12C2 6.48 6.48 2 12 2C17.52 2 22 6.48 22 12C22 13.18 21.8 14.31 21.42 15.36ZM8.43 16.37C6.1 16.37 5.73 14.89 5.85 14.27C5.97 13.66 6.65 12.86 7.95 12.86C9.45 12.86 10.78 13.24 12.39 14.02C11.26 15.5 9.87 16.37 8.43 16.37Z';
/**
 * A single closed outline, which starts and ends at 9.27 14.67. Its horizontal coordinates run
 * from about 2 to 22, so it needs the view box of 24 that its table entry states and keeps a
 * margin of about 2 units at the sides. At an edge of 48 points, a unit is 2 points and that
 * margin about 4 points.
 */
const wechatPay =
  'M9.27 14.67C8.95 14.83 8.56 14.71 8.39 14.4L8.35 14.31L6.53 10.31C6.52 10.26 6.52 10.21 6.53 10.16C6.53 10.07 6.57 9.99 6.63 9.93C6.69 9.87 6.78 9.83 6.86 9.83C6.94 9.83 7.01 9.86 7.06 9.9L9.24 11.43C9.4 11.53 9.59 11.59 9.79 11.59C9.9 11.59 10.02 11.57 10.13 11.53L20.18 7.03C18.09 4.73 15.11 3.44 12 3.5C6.48 3.5 2 7.23 2 11.87C2.07 14.41 3.36 16.75 5.46 18.17C5.69 18.33 5.78 18.62 5.7 18.89L5.25 20.59C5.22 20.67 5.21 20.75 5.2 20.83C5.2 20.92 5.23 21.01 5.3 21.07C5.36 21.14 5.44 21.17 5.53 21.17C5.6 21.16 5.67 21.14 5.72 21.11L7.9 19.85C8.06 19.75 8.25 19.69 8.43 19.69C8.53 19.69 8.63 19.71 8.73 19.74C9.79 20.04 10.89 20.19 11.99 20.19C17.52 20.19 22 16.46 22 11.86C22.01 10.48 21.63 9.14 20.9 7.97L9.35 14.63L9.27 14.67Z';

// An open, empty box. The lines are thin, because the icon is drawn large.
const emptyBox = [
  'M529,136L495,136L495,216L529,216Z M347,152L317,168L357,240L387,224Z M707,168L677,152L637,224L667,240Z',
  'M889,555L730,287L294,287L135,555L135,817L889,817Z M842,543L646,543L590,647L434,647L378,543L182,543L314,321L710,321Z M169,577L358,577L414,681L610,681L666,577L855,577L855,783L169,783Z',
];

// A framed sheet with the character 补 and a ticked ring over its corner.
const buludan = [
  'M480,900L100,900L100,70L800,70L800,480L736,480L736,134L164,134L164,836L480,836Z',
  'M282,193L352,263L388,227L318,157ZM215,325L470,325L470,275L215,275ZM437,283L207,523L243,557L473,317ZM325,440L325,730L375,730L375,440ZM447,413L382,483L418,517L483,447ZM357,518L447,608L483,572L393,482ZM540,180L540,540L590,540L590,180ZM550,350L675,440L705,400L580,310Z',
  'M530,735A205,205 0 1 1 940,735A205,205 0 1 1 530,735ZM585,735A150,150 0 1 0 885,735A150,150 0 1 0 585,735Z',
  'M639,756L699,816L731,784L671,724ZM716,816L841,691L809,659L684,784Z',
];

/**
 * The keys are the public icon names. `satisfies` checks the entries against `IconShape` but keeps
 * the literal keys, so `keyof typeof IconTable` stays a union of exact names; a plain
 * `Record<string, IconShape>` annotation would widen it to any string. SvgIcon also copies the
 * keys onto its component function. A key `icons` would be overwritten there by the table itself,
 * and a key `name` or `length` would make `Object.assign` throw, as those properties of a function
 * are read-only. Two keys may share a glyph, as `AlertCircle` and `WarnCircle` do, so changing one
 * entry leaves the other alone.
 */
export const IconTable = {
  Add: glyph('plus'),
  AddToCart: glyph('cart-plus'),
  AlertCircle: glyph('alert-circle-outline'),
  AlertCircleFill: glyph('alert-circle'),
  AliPay: { path: alipay, viewportSize: 24 },
  ArrowDownFill: glyph('menu-down'),
  ArrowRight: glyph('chevron-right'),
  Back: glyph('chevron-left'),
  Buludan: { path: buludan, viewportSize: 1024 },
  CallPhone: glyph('phone-outline'),
  Cart: glyph('cart-outline'),
  CashRegister: glyph('cash-register'),
  Category: glyph('view-grid-outline'),
  Check: glyph('check'),
  CheckCircle: glyph('check-circle-outline'),
  ClearCircleFill: glyph('close-circle'),
  Clock: glyph('clock-outline'),
  Close: glyph('close'),
  DeleteUser: glyph('account-remove-outline'),
  Download: glyph('tray-arrow-down'),
  Edit: glyph('square-edit-outline'),
  Empty: { path: emptyBox, viewportSize: 1024 },
  Exchange: glyph('swap-horizontal'),
  Eye: glyph('eye-outline'),
  ForbiddenCircleFill: glyph('minus-circle'),
  FriendCircle: glyph('camera-iris'),
  HelpCircle: glyph('help-circle-outline'),
  HelpCircleFill: glyph('help-circle'),
  History: glyph('history'),
  KeyboardHide: glyph('keyboard-close-outline'),
  Location: glyph('map-marker-outline'),
  Minus: glyph('minus'),
  More: glyph('dots-horizontal'),
  MoreCircleFill: glyph('dots-horizontal-circle'),
  Order: glyph('clipboard-text-outline'),
  Photo: glyph('image-outline'),
  PhotoFail: glyph('image-off-outline'),
  Receipt: glyph('receipt-text-outline'),
  RoundCheckFill: glyph('check-circle'),
  Scan: glyph('line-scan'),
  Search: glyph('magnify'),
  Store: glyph('storefront-outline'),
  Trashbin: glyph('trash-can-outline'),
  WarnCircle: glyph('alert-circle-outline'),
  Wechat: glyph('wechat'),
  WechatPay: { path: wechatPay, viewportSize: 24 },
} satisfies Record<string, IconShape>;
