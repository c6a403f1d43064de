/*
 * Checks in a browser which bar style results when scenes, a popup and a late `StatusBarColor`
 * compete for the status bar. The bar style is printed as text inside the home scene, so the
 * assertions read it from the page. Dark colours must give "light-content" and light ones
 * "dark-content".
 */
import { createRef, useState } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { useStatusBar } from '#host/browser/status_bar.tsx';
import { Popup, type PopupRef } from '../popups/Popup';
import { drawScenes } from '../testing';
import { Text } from '../text/Text';
import { StatusBarColor } from './StatusBarColor';

test('the status bar fits the scene in front, or the overlay that covers this scene', async () => {
  const popup = createRef<PopupRef>();
  // Replaced on each render of `Home`, so that the test can trigger its state change from outside.
  let finishLoading = () => {};
  function Home() {
    const [isLoaded, setLoaded] = useState(false);
    finishLoading = () => setLoaded(true);
    return (
      <>
        {isLoaded && <StatusBarColor color="white" />}
        <Popup ref={popup} duration={50}>
          <Text>搜索</Text>
        </Popup>
        <Text testID="barStyle">{useStatusBar().barStyle}</Text>
      </>
    );
  }
  const dark = { navBarStyle: { backgroundColor: 'black' } };
  const router = drawScenes([
    { key: 'home', screen: Home, ...dark },
    { key: 'result', screen: () => <Text>支付失败</Text>, ...dark },
  ]);
  const barStyle = expect.element(page.getByTestId('barStyle'));
  await barStyle.toHaveTextContent('light-content');
  popup.current!.show();
  await barStyle.toHaveTextContent('dark-content');
  router.open('result');
  await expect.element(page.getByText('支付失败')).toBeInTheDocument();
  // The popup covers only the home scene.
  await barStyle.toHaveTextContent('light-content');
  // A scene that is covered doesn't change the status bar until the user returns to it.
  finishLoading();
  // The expected text is already on the page, so the next assertion would pass at once. The pause
  // gives a wrong change time to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await barStyle.toHaveTextContent('light-content');
  router.back();
  await barStyle.toHaveTextContent('dark-content');
  // With the popup gone, the white drawn by `finishLoading` decides and not the black bar, so the
  // style stays "dark-content".
  popup.current!.hide();
  await expect.element(page.getByText('搜索')).not.toBeInTheDocument();
  await barStyle.toHaveTextContent('dark-content');
});

test("a sheet that doesn't reach the top keeps the status bar of its scene", async () => {
  const popup = createRef<PopupRef>();
  drawScenes([
    {
      key: 'home',
      navBarStyle: { backgroundColor: 'black' },
      screen: () => (
        <>
          <Popup ref={popup} duration={50} style={{ height: 400 }}>
            <Text>筛选</Text>
          </Popup>
          <Text testID="barStyle">{useStatusBar().barStyle}</Text>
        </>
      ),
    },
  ]);
  // The ref is null until the scene is mounted, and the test has no earlier assertion that waits
  // for that.
  await expect.poll(() => popup.current).not.toBeNull();
  popup.current!.show();
  await expect.element(page.getByText('筛选')).toBeVisible();
  // Twice the popup's duration, so the style is read after the sheet has come to rest.
  await new Promise((resolve) => setTimeout(resolve, 100));
  await expect.element(page.getByTestId('barStyle')).toHaveTextContent('light-content');
});
