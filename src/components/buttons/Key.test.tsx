import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { pauseBetweenPresses } from '#host/testing.tsx';
import { draw, touchAt } from '../testing';
import { Text } from '../text/Text';
import { Key, Keypad } from './Key';

test('a key types as soon as it is touched, however fast, and also when a mouse clicks it', async () => {
  const typed: string[] = [];
  draw(
    <Keypad>
      {['2', '7', '6'].map((name) => (
        <Key key={name} style={{ height: 60 }} onPress={() => typed.push(name)}>
          <Text>{name}</Text>
        </Key>
      ))}
    </Keypad>,
  );
  await expect.element(page.getByText('6')).toBeVisible();
  await page.getByText('7').click();
  await pauseBetweenPresses();
  // The middles of the keys 2, 7, 6 and 6.
  for (const y of [30, 90, 150, 150]) touchAt(50, y);
  expect(typed.join('')).toBe('72766');
});
