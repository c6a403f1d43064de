/*
 * Checks how `SmartEye` turns pictures grouped by hour into one timeline, and which message a
 * failed load rejects with. The native module is simulated, so its answers and the arguments it
 * receives are under the test's control.
 */
import { expect, test, vi } from 'vitest';
import { SmartEye } from './smart_eye';
import { simulateModules } from './testing';

/**
 * Mixes both accepted forms of an hour and of a resource. The last two pictures share 60 * 10 + 5
 * = 605, which is listed twice in `times` but is one key in `paths`.
 */
const answer = {
  hours: [
    { hour: '9', resources: ['/a/0930.jpg', { path: '/a/0945.jpg' }] },
    { hour: 10, resources: ['/a/1005.jpg', '/b/1005.jpg'] },
  ],
  calibration: { x: 1 },
};

test.each([
  ['android', JSON.stringify(answer)],
  ['ios', answer],
] as const)('lists the pictures by minute on %s', async (os, sent) => {
  const module = { initCamsgear: vi.fn(), getImagecamsData: vi.fn(async () => sent) };
  simulateModules(os, { SmartEye: module });
  expect(await SmartEye.getImagecamsData('first', 'second', 'third')).toEqual({
    // Minutes since midnight: 570 is 9:30.
    times: [570, 585, 605, 605],
    // Of two pictures of the same minute only the last path stays.
    paths: { 570: '/a/0930.jpg', 585: '/a/0945.jpg', 605: '/b/1005.jpg' },
    calibration: { x: 1 },
  });
  // The second value goes to the initialisation, the first and third to the request for pictures.
  expect(module.initCamsgear).toHaveBeenCalledWith(expect.any(String), 'second');
  expect(module.getImagecamsData).toHaveBeenCalledWith('first', 'third', '', '');
});

test('a host that is too old and a camera without pictures are reported differently', async () => {
  simulateModules('ios', {});
  const load = () => SmartEye.getImagecamsData(1, 2, 3);
  await expect(load()).rejects.toEqual({
    message: '当前版本暂不支持全景图像，请升级到最新版本',
  });
  const noPictures = { message: '暂无全景图像' };
  // An answer without `hours` fails while it is converted, and ends in the same message as a
  // failed initialisation.
  simulateModules('ios', { SmartEye: { initCamsgear() {}, getImagecamsData: async () => ({}) } });
  await expect(load()).rejects.toEqual(noPictures);
  simulateModules('ios', { SmartEye: { initCamsgear: () => Promise.reject(new Error()) } });
  await expect(load()).rejects.toEqual(noPictures);
});
