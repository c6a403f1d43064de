/*
 * The test lays out a text field, a `PicturesField` and a plain `Field` with pictures in one inset
 * card, and compares their edges in the browser. The fixed width of 360 leaves limited room for
 * four pictures beside the label.
 */
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Launch, LaunchContext } from '#shell/launch.ts';
import { CellGroup } from '../layout/CellGroup';
import { RNImage } from '../picture/RNImage';
import { draw } from '../testing';
import { Field } from './Field';
import { PicturesField } from './PicturesField';

test('photos stand below the other values of the form, inside its card', async () => {
  const images = ['a', 'b', 'c', 'd'];
  draw(
    <LaunchContext value={{ contentHost: 'http://host' } as Launch}>
      <View style={{ width: 360 }}>
        <CellGroup inset>
          <Field label="供应商" value="禾贝" />
          <PicturesField label="照片" images={images} onChange={() => {}} />
          <Field label="图片" input={<RNImage images={images} />} />
        </CellGroup>
      </View>
    </LaunchContext>,
  );
  await expect.element(page.getByText('照片')).toBeVisible();
  // Names match in part: "查看第1张图片" finds the first picture of each row, while "查看" finds the
  // pictures of both rows.
  const edges = (name: string) =>
    page
      .getByRole('button', { name })
      .elements()
      .map((picture) => picture.getBoundingClientRect());
  const value = page.getByLabelText('供应商').element().getBoundingClientRect();
  const pictures = edges('查看第1张图片');
  // Elements come in document order, so the first one belongs to the `PicturesField`.
  expect(pictures[0]!.left).toBe(value.left);
  expect(Math.max(...edges('查看').map(({ right }) => right))).toBeLessThanOrEqual(value.right);
});
