/*
 * Tries the result sheet in a small app of two scenes. The first scene opens the second, whose
 * button shows the sheet through its ref, and the sheet's own button has to lead back to the
 * first.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '#components/buttons/Button.tsx';
import { drawMiniApp } from '#frame/testing.tsx';
import { pressBackKey } from '#host/browser/react_native.ts';
import { expectText, pauseBetweenPresses, playHost, press } from '#host/testing.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { createMiniAppStore } from '#store/create_store.ts';
import { SpeakerResultSheet, type SpeakerResultSheetRef } from './SpeakerResultScreen';

test('the sheet stays open after the back key, and its button leads to the list of speakers', async () => {
  const SpeakerList = () => {
    const router = useRouter();
    return <Button text="添加设备" onPress={() => router.open('wizard')} />;
  };
  const Wizard = () => {
    const sheet = useRef<SpeakerResultSheetRef>(null);
    return (
      <>
        <Button text="确认添加" onPress={() => sheet.current?.setVisible(true)} />
        <SpeakerResultSheet ref={sheet} />
      </>
    );
  };
  // The first key has to be 'home', because the sheet leaves with `router.backTo('home')`.
  const scenes = [
    { key: 'home', title: '收款云音箱', screen: SpeakerList },
    { key: 'wizard', title: '添加', screen: Wizard },
  ];
  playHost();
  drawMiniApp(createMiniAppStore({}), scenes);
  await press('添加设备');
  await press('确认添加');
  await expectText('操作结果');
  await pauseBetweenPresses();
  pressBackKey();
  // Without this pause the next check could pass while a closing sheet is still on the screen.
  await pauseBetweenPresses();
  await expectText('添加成功');
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await expect.element(page.getByText('操作结果')).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: '添加设备' })).toBeVisible();
  // The second scene has to be gone as well, not just the sheet above it.
  await expect.element(page.getByRole('button', { name: '确认添加' })).not.toBeInTheDocument();
});
