/*
 * Draws a tag for each combination of props and checks the computed colours of its box and text.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Tag, type TagProps } from './Tag';

const LABEL = '标签';
const white = 'rgb(255, 255, 255)';
const red = 'rgb(255, 0, 0)';
/**
 * This and `danger` repeat theme colours as the browser reports them, so they have to follow a
 * change of the theme.
 */
const primary = 'rgb(48, 88, 206)';
const danger = 'rgb(208, 43, 31)';

test.each<[TagProps, background: string, text: string]>([
  [{}, primary, white],
  // Without `color`, the `textColor` has no effect.
  [{ textColor: red }, primary, white],
  [{ type: 'default' }, white, 'rgb(31, 41, 55)'],
  [{ type: 'danger', plain: true }, white, danger],
  [{ color: red }, red, white],
  [{ color: red, plain: true }, white, red],
  [{ color: red, textColor: 'rgb(0, 0, 1)', plain: true }, white, 'rgb(0, 0, 1)'],
])('%j is drawn on %s with text %s', async (props, background, text) => {
  draw(<Tag {...props}>{LABEL}</Tag>);
  const label = page.getByText(LABEL);
  await expect.element(label).toHaveStyle({ color: text });
  // The background and border belong to the box, which is the direct parent of the text.
  const box = getComputedStyle(label.element().parentElement!);
  expect(box.backgroundColor).toBe(background);
  // The fallback fits because the only plain case without a `color` has the type "danger".
  if (props.plain) expect(box.borderTopColor).toBe(props.color ?? danger);
});
