/*
 * Measures the drawn picture in a browser: the parent makes it 360 wide, and the height follows as
 * 360 / (800 / 400) = 180, or 360 / (400 / 400) = 360.
 */
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { draw } from '../testing';
import { ImageAutoSize } from './ImageAutoSize';

test.each([
  [{}, 180],
  // A given size only sets the proportions.
  [{ width: 400, height: 400 }, 360],
])('a picture of 800 by 400 with %j is 360 points wide and %i high', async (size, height) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 400 });
  draw(
    <View style={{ width: 360 }}>
      <ImageAutoSize source={{ uri: canvas.toDataURL() }} {...size} />
    </View>,
  );
  const drawn = () => {
    const box = document.querySelector('img')!.getBoundingClientRect();
    return [box.width, box.height];
  };
  // Polls because the component returns null until it knows the size, and `drawn` throws while
  // there is no `img`.
  await expect.poll(drawn).toEqual([360, height]);
});
