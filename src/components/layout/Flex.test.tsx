/*
 * Draws two 10 by 20 children in a 100 by 60 `Flex` container and compares their top left corners,
 * measured in the browser window, with the expected ones.
 */
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../testing';
import { Flex, type FlexProps } from './Flex';

const box = { width: 100, height: 60 };

type Corner = [left: number, top: number];

// With "end end" and a gap of 5 in a row, the children take 10 + 5 + 10 = 25 of 100, so they start
// at 75 and 90, and their top is 60 - 20 = 40.
test.each<['Row' | 'Column', FlexProps, a: Corner, b: Corner]>([
  ['Row', { align: 'between center' }, [0, 20], [90, 20]],
  ['Row', { align: 'end end', gap: 5 }, [75, 40], [90, 40]],
  ['Column', { align: 'center end' }, [90, 10], [90, 30]],
  ['Column', { align: 'start start', gap: 5 }, [0, 0], [0, 25]],
])('%s %j places its children at %j and %j', async (direction, props, a, b) => {
  const Container = Flex[direction];
  draw(
    <Container {...props} style={box}>
      {['a', 'b'].map((id) => (
        <View key={id} testID={id} style={{ width: 10, height: 20 }} />
      ))}
    </Container>,
  );
  await expect.element(page.getByTestId('b')).toBeInTheDocument();
  const cornerOf = (id: string) => {
    const { left, top } = page.getByTestId(id).element().getBoundingClientRect();
    return [left, top];
  };
  expect([cornerOf('a'), cornerOf('b')]).toEqual([a, b]);
});
