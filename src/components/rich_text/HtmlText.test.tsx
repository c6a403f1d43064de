/*
 * Draws articles with `HtmlText` and checks what a reader gets: pictures that open in the viewer,
 * texts placed by line and paragraph, and a notice when there is nothing to show.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Pictures } from '#host/browser/pictures.tsx';
import { draw } from '../testing';
import { HtmlText } from './HtmlText';

test('a picture opens the viewer at its position among all pictures', async () => {
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="40"/>';
  Pictures.find = () => `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  const picture = (name: string) => `<p><img src="https://a.test/${name}.jpg"></p>`;
  draw(<HtmlText content={`${picture('a')}<p>中间的文字</p>${picture('b')}`} />);
  // The label counts from 1 and `imageIndex` from 0, so picture b has index 1 and is called 第2张.
  await page.getByRole('button', { name: '查看第2张图片' }).click();
  await expect.element(page.getByText('2 / 2')).toBeVisible();
  await userEvent.click(page.getByLabelText('图片', { exact: true }));
  await expect.element(page.getByText('2 / 2')).not.toBeInTheDocument();
});

test('bold words stay in their line, and paragraphs follow one another', async () => {
  draw(<HtmlText content="<div>水温<b>四十度</b><br>第二行<p>新段落</p></div>" />);
  const top = async (text: string) => {
    await expect.element(page.getByText(text, { exact: true })).toBeVisible();
    return page.getByText(text, { exact: true }).element().getBoundingClientRect().top;
  };
  // Equal tops show that `groupLines` put the bold words into the same line as the text before
  // them.
  expect(await top('四十度')).toBe(await top('水温'));
  expect(await top('第二行')).toBeGreaterThan(await top('水温'));
  expect(await top('新段落')).toBeGreaterThan(await top('第二行'));
});

// An empty paragraph yields no block, so it ends at the same notice as missing content.
test.each([undefined, '', '<p></p>'])('%j shows that there is no content', async (content) => {
  draw(<HtmlText content={content} />);
  await expect.element(page.getByText('暂无内容...')).toBeVisible();
});
