import { page } from 'vitest/browser';

export const wheel = (name: string) => page.getByRole('slider', { name }).element();

/** The texts of all options of a wheel, from top to bottom. */
export const optionsOf = (name: string) =>
  [...wheel(name).firstElementChild!.children].map((row) => row.textContent);

/** The texts that the wheels show as chosen, from left to right. */
export const chosenTexts = () =>
  page
    .getByRole('slider')
    .elements()
    .map((element) => element.getAttribute('aria-valuetext'));

/** Turns a wheel by some rows: down the list of its options, or up if `rows` is negative. */
export function turn(name: string, rows: number) {
  const key = rows > 0 ? 'ArrowDown' : 'ArrowUp';
  for (let row = 0; row < Math.abs(rows); row++) {
    wheel(name).dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  }
}
