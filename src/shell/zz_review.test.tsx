/*
 * Drives the scene router with early and rapid calls: an open during mounting, two opens in a row,
 * and a double press on back. Each test draws its own scenes, then looks at the visible text, the
 * number of routes or the calls to `exitApp`. `renders` is shared by the whole module, so it has
 * to be emptied before its content means anything.
 */
import { useEffect, useState } from 'react';
import { BackHandler as BackKey, Pressable } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawScenes } from '../components/testing';
import { Text } from '../components/Text';
import { useRouter } from './router/SceneRouter';
import { BackHandler } from './services/device';

/**
 * React runs a child's effects before those of its parents, so this open reaches the router before
 * the components around it have finished mounting.
 */
function Early() {
  const router = useRouter();
  useEffect(() => router.open('second', { id: 1 }), []);
  return <Text>first</Text>;
}
const renders: any[] = [];
function Second(props: any) {
  renders.push(props.id);
  const router = useRouter();
  const [n, setN] = useState(0);
  return (
    <Pressable onPress={() => { setN(n + 1); router.back(); }}>
      <Text>{`second ${props.id}`}</Text>
    </Pressable>
  );
}

test('open in a mount effect', async () => {
  drawScenes([
    { key: 'first', title: 'F', screen: Early },
    { key: 'second', title: 'S', screen: Second },
  ]);
  await expect.element(page.getByText('second 1')).toBeVisible();
});

test('sync double open', async () => {
  const router = drawScenes([
    { key: 'first', title: 'F', screen: () => <Text>first</Text> },
    { key: 'second', title: 'S', screen: Second },
  ]);
  await expect.element(page.getByText('first')).toBeVisible();
  // Both calls run before anything is drawn again. They ask for the same scene with the same id,
  // and must add one route to the first, which makes two.
  router.open('second', { id: 1 });
  router.open('second', { id: 1 });
  await expect.element(page.getByText('second 1')).toBeVisible();
  expect((router as any).routes().length).toBe(2);
  // closing re-render
  renders.length = 0;
  router.back();
  window.dispatchEvent(new Event('resize'));
  await new Promise((d) => setTimeout(d, 100));
  window.dispatchEvent(new Event('resize'));
  await new Promise((d) => setTimeout(d, 800));
  expect(renders).toEqual(['x']);
  router.open('second', { id: 1 });
  router.open('second', { id: 2 });
  router.back(); router.back();
  await new Promise((d) => setTimeout(d, 800));
  expect((router as any).routes().length).toBe(1);
});

test('double press on back', async () => {
  // Replaces leaving the app with a function that does nothing but count its calls.
  const left = vi.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const router = drawScenes([
    { key: 'first', title: 'F', screen: () => <Text>first</Text> },
    { key: 'second', title: 'S', screen: Second },
  ]);
  await expect.element(page.getByText('first')).toBeVisible();
  router.open('second', { id: 1 });
  await expect.element(page.getByText('second 1')).toBeVisible();
  // Lets the opening settle, so that only the two presses follow each other quickly.
  await new Promise((d) => setTimeout(d, 800));
  await page.getByRole('button', { name: '返回' }).last().dblClick();
  // One scene is open above the first. The second press must not count as a press on the first
  // scene, which would leave the app.
  expect(left).toHaveBeenCalledTimes(0);
});
