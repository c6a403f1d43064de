/*
 * Tests the form fields in a real browser page against a played host. `open` draws one field in a
 * small form inside the mini app and records each value that the field sets. The tests then type,
 * press and drag like a user and compare those values, the requests or the visible texts. Only the
 * resizing of a spot is tested as a plain function.
 */
import { createRef, type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { shareTasksPart } from '#apps/sharing/tasks/share_tasks_part.ts';
import { draw } from '#components/testing.tsx';
import type { MicroLink, ShareImageMaterial } from '#features/share_tasks/records.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { type Area, refuse } from '#host/backend/area.ts';
import { launchProps } from '#host/modules/launch.ts';
import { expectText, type HostSettings, playHost, press } from '#host/testing.tsx';
import type { Id } from '#store/answer.ts';
import { ActionSheet } from './ActionSheet';
import type { FieldProps } from './field';
import { ImageCombine, type ImageCombineRef } from './ImageCombine';
import { Images } from './Images';
import { Micro } from './Micro';
import { type Corner, resizeSpot } from './poster';
import { ShopPicker } from './ShopPicker';

// Restores spied functions, so that one test's spies don't reach the next.
afterEach(() => vi.restoreAllMocks());

/** Draws a field in a form. `values` collects every value that the field has set. */
function open<Value>(
  field: (props: FieldProps<Value>) => ReactNode,
  start: Value,
  answers?: Area,
  functions?: HostSettings['functions'],
) {
  // The host is set up before drawing, since a field may send a request as soon as it appears, as
  // `ShopPicker` does.
  const host = playHost({ answers, functions });
  const values: Value[] = [];
  // Feeds each set value back as the field's `value`, as a real form does. Without this, a field
  // would keep showing its start value.
  function Form() {
    const [value, setValue] = useState(start);
    const setValueFn = (next: Value) => {
      values.push(next);
      setValue(next);
    };
    return <ScrollView>{field({ label: '字段', value, setValueFn })}</ScrollView>;
  }
  const App = miniApp({ parts: [shareTasksPart], scenes: [{ key: 'form', screen: Form }] });
  draw(<App {...launchProps({ platform: 'android', hostApp: 'velora' })} />);
  return { ...host, values };
}

// Traces the draft: it starts as [103, 999], ticking 文新店 appends 101, and confirming drops 999,
// which no shop has. That leaves [103, 101].
test('shops chosen before stay chosen through a search, unless they no longer exist', async () => {
  const { values } = open<Id[]>((props) => <ShopPicker {...props} />, [103, 999]);
  // The name appears only once all shops are loaded; before that the row tells just the number
  // chosen. From here on, 999 can be recognised as missing.
  await expectText('翠苑店');
  await press(/字段/);
  await userEvent.type(page.getByRole('textbox'), '文新');
  // Waits for the search result to replace the full list before anything is ticked.
  await expect.element(page.getByRole('checkbox', { name: '翠苑店' })).not.toBeInTheDocument();
  await page.getByRole('checkbox', { name: '文新店' }).click();
  await press('确定');
  expect(values).toEqual([[103, 101]]);
  // The row lists names in the order of the shops, so 文新店 comes first although it was chosen last.
  await expectText('文新店、翠苑店');
});

test('during a search “全部门店” picks the shops that were found', async () => {
  const { values, requests } = open<Id[]>((props) => <ShopPicker {...props} />, []);
  // Makes sure that the first loading of all shops has been requested before the sheet opens.
  await expect.poll(() => requests.length).toBe(1);
  await press(/字段/);
  await userEvent.type(page.getByRole('textbox'), '文新');
  // Until 翠苑店 is gone, "全部门店" would still stand for the full list and the result would hold more
  // than 101.
  await expect.element(page.getByRole('checkbox', { name: '翠苑店' })).not.toBeInTheDocument();
  await page.getByRole('checkbox', { name: '全部门店' }).click();
  await press('确定');
  expect(values).toEqual([[101]]);
});

const article = 'https://wechat.sample.test/articles/18';
const typed: MicroLink = { link: article, title: '我的标题', image_url: '' };
const lookUp = 'POST /api/vireon/api/open/analysis_micro.json';

test("if the article isn't found, the retailer's logo becomes its picture, and the typed title stays", async () => {
  const { values } = open((props) => <Micro {...props} />, typed, {
    [lookUp]: () => refuse(422, '没有找到这篇微刊'),
  });
  await press('快速生成分享参数');
  await expectText('没有找到这篇微刊');
  const image_url = expect.stringContaining('/content_node/contents/');
  // A single value is expected: title and picture are set in one change, with the link and the
  // typed title as before.
  expect(values).toEqual([{ ...typed, image_url }]);
});

test('the answer for an earlier link does not change the article', async () => {
  // Is replaced by the `resolve` of the pending request, so the test decides when the answer
  // arrives. It has to be called after the press.
  let answer = (_: object) => {};
  const { values } = open((props) => <Micro {...props} />, typed, {
    [lookUp]: () => new Promise((resolve) => (answer = resolve)),
  });
  await press('快速生成分享参数');
  await userEvent.type(page.getByRole('textbox', { name: '字段' }), '9');
  answer({ title: '十八' });
  // The look-up itself has succeeded.
  await expectText('生成成功');
  // The link has gained a "9" since the request, so the title 十八 is dropped and the typed one
  // remains.
  expect(values.at(-1)).toEqual({ ...typed, link: `${article}9` });
});

test('a new picture comes last and can be moved up, and a tenth is refused', async () => {
  // Eight pictures leave room for exactly one more below the limit of nine.
  const images = Array.from({ length: 8 }, (_, at): ShareImageMaterial => {
    return { type: 'product', title: `商品${at}`, image_url: '' };
  });
  const takePicture = async () => 'DATA';
  const { values } = open((props) => <Images {...props} />, images, undefined, { takePicture });
  await press('添加素材');
  await press(/^活动海报 ?从本地选择图片分享，系统不做/);
  await press('从相册选择');
  await expect.poll(() => values.at(-1)?.length).toBe(9);
  expect(values.at(-1)!.at(-1)).toMatchObject({
    type: 'image',
    image_url: expect.stringMatching(/access$/),
  });
  // The last "上移" button belongs to the new picture, which moves from index 8 to 7.
  await page.getByRole('button', { name: '上移' }).last().click();
  expect(values.at(-1)!.findIndex(({ type }) => type === 'image')).toBe(7);
  await press('添加素材');
  await press(/^商城商品/);
  await expectText('最多选取9张图片');
});

test('the avatar and the code start at their usual places, and a dragged code stays at the lower edge', async () => {
  const bg_image = { url: 'poster', width: 1500, height: 2668 };
  const poster: ShareImageMaterial = {
    type: 'fill_image',
    image_url: 'poster',
    bg_image,
    // The editor ignores the earlier places.
    staff_photo: { width: 120, left: 33, top: 41 },
    applet_code: { width: 200, left: 60, top: 700 },
  };
  const editor = createRef<ImageCombineRef>();
  const { values } = open<ShareImageMaterial>(
    ({ setValueFn }) => <ImageCombine ref={editor} setValueFn={setValueFn!} />,
    poster,
  );
  // The ref is filled only when the editor has been drawn, and `show` needs it.
  await expect.poll(() => editor.current).not.toBeNull();
  editor.current!.show(poster);
  const code = page.getByLabelText('小程序码', { exact: true });
  await expect.element(code).toBeVisible();
  // Waits until the editor has slid in.
  await new Promise((done) => setTimeout(done, 500));
  // Moves the pointer 30 pixels to the right and 40 up. The expected result changes only in
  // `left`; `top` is the one at the lower edge.
  await userEvent.dragAndDrop(code, code, {
    sourcePosition: { x: 50, y: 50 },
    targetPosition: { x: 80, y: 10 },
  });
  await press('确定');
  // Converts screen pixels to pixels of the poster, which fills the window's width. In a window
  // 375 wide, 30 pixels become 30 × 1500 / 375 = 120, and `left` becomes 180.
  const draggedPixels = (30 * bg_image.width) / innerWidth;
  const left = Math.round(60 + draggedPixels);
  // The code ends 74 pixels above the lower edge.
  const top = bg_image.height - 420 - 74;
  // With these numbers `top` is 2668 − 420 − 74 = 2174. The poster's other properties must come
  // back unchanged.
  expect(values).toEqual([
    {
      ...poster,
      // The background is twice as wide as the design, and so are the avatar and the code.
      staff_photo: { width: 160, left: 60, top: 60 },
      applet_code: { width: 420, left, top },
    },
  ]);
});

const area = { width: 300, height: 500 };
// Each row pulls one corner of a square of 100 at (100, 100), whose right and lower edges lie at
// 200. Pulling the left corner by −500 stops at left 0, so the width becomes 200. Pulling the top
// left corner by 90 would leave a width of 10, but it stops at 50, which puts left and top at 200
// − 50 = 150.
test.each<[behaviour: string, corner: Corner, dx: number, dy: number, spot: number[]]>([
  ['follows the longer of the two movements', { x: 'right', y: 'bottom' }, 30, 10, [130, 100, 100]],
  ['leaves the opposite corner in place', { x: 'left', y: 'top' }, -20, 0, [120, 80, 80]],
  ['stops at the edge of the picture', { x: 'left', y: 'bottom' }, -500, 0, [200, 0, 100]],
  ['stops at the smallest size', { x: 'left', y: 'top' }, 90, 90, [50, 150, 150]],
])('a corner that is pulled %s', (_, corner, dx, dy, [width, left, top]) => {
  const spot = { width: 100, left: 100, top: 100 };
  expect(resizeSpot(spot, corner, dx, dy, area)).toEqual({ width, left, top });
});

test('an action sheet hands over the chosen option, and nothing for 取消', async () => {
  // The index becomes the value, so 图文 is 0 and 视频 is 1.
  const options = ['图文', '视频'].map((label, value) => ({ label, value }));
  const { values } = open<number>((props) => <ActionSheet {...props} options={options} />, 0);
  await press('字段：图文');
  await press('取消');
  await press('字段：图文');
  await press('视频');
  await expectText('视频');
  // The single entry shows that 取消 has set nothing, not even the old value again.
  expect(values).toEqual([1]);
});
