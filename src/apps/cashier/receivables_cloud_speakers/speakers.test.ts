/*
 * Operates the mini app for speakers as a user would, from the list through the wizard and back,
 * with a simulated host. The scanner takes its codes from a queue, and a test can replace single
 * answers of the back-end. The results are read from the screen, from the recorded requests or
 * from the recorded calls of the host. Each test sets up its host before it opens the mini app, as
 * the scanner and the answers are handed over there.
 */
import { DeviceEventEmitter } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { type Area, refuse } from '#host/backend/area.ts';
import { speakerCodes } from '#host/backend/areas/speakers.ts';
import { closeMiniApp } from '#host/browser/play_host.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  clearList,
  expectText,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
} from '#host/testing.tsx';

/** The number in `speakerCodes.payment`. */
const PAYMENT_NUMBER = 'SK900001';

/** Simulates a host whose scanner returns these codes one after the other. */
function playScanner(codes: string[], answers?: Area) {
  // `cancelled` is worked out before `shift` removes a code, so the last code still counts as
  // scanned. With ['A'] the first scan gives 'A' and the second one is cancelled with an empty
  // text. The caller's own array is emptied on the way.
  const scan = async () => ({ cancelled: !codes.length, text: codes.shift() ?? '' });
  return playHost({ functions: { scan }, answers });
}
/**
 * Polls, because a text may take a moment to disappear. A longer text that merely contains this
 * one doesn't count.
 */
const expectNoText = (text: string) =>
  expect.poll(() => page.getByText(text, { exact: true }).elements().length).toBe(0);

test('a speaker is bound to a payment code and a shop, and appears in the list', async () => {
  const { requests } = playScanner([speakerCodes.device, speakerCodes.payment]);
  await openMiniApp('ReceivablesCloudSpeakersApp');
  await press('添加设备');
  await press('扫描设备底部条码');
  await expectText(speakerCodes.device);
  await press('播报验证码');
  // Two digits and an "s", such as "59s", are the form of a running countdown.
  await expectText(/^\d\ds$/);
  // A wrong code on purpose. After the refusal only this field is filled in again, so the wizard
  // has to keep the other entries for the second attempt.
  await page.getByLabelText('验证码').fill('9999');

  await press('扫描收款码');
  await expectText(PAYMENT_NUMBER);
  await press('选择门店');
  await page.getByRole('radio', { name: /古墩店/ }).click();
  await press('确认添加');
  await expectText('验证码错误，请重新填写');
  await press('确认');
  // The speaker announces the last digits of its code.
  await page.getByLabelText('验证码').fill('0001');
  await press('确认添加');
  await expectText('添加成功');
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await expectText(speakerCodes.device);
  // `findLast` takes the latest POST, so that an earlier attempt can't be mistaken for the
  // binding.
  expect(requests.findLast(({ method }) => method === 'POST')?.body).toMatchObject({
    device_code: speakerCodes.device,
    captcha: '0001',
    payment_num: PAYMENT_NUMBER,
    qr_code_token: PAYMENT_NUMBER,
    shop_id: 102,
  });
});

test('a shop can be chosen unless the scanned payment code already has one', async () => {
  // The code with a shop comes first, so the second scan also has to bring the button for the
  // choice back.
  playScanner([speakerCodes.paymentOfShop, speakerCodes.payment]);
  await openMiniApp('ReceivablesCloudSpeakersApp');
  await press('添加设备');
  await press('扫描收款码');
  await expectText('*收款码已绑定门店，无法修改门店');
  expect(page.getByRole('button', { name: '选择门店' }).elements()).toEqual([]);
  await press('扫描收款码');
  await expectText(PAYMENT_NUMBER);
  await expect.element(page.getByRole('button', { name: '选择门店' })).toBeVisible();
});

/**
 * The keys name the method and the whole path, including the part "/api/unipay_backend" that the
 * endpoints in `binding.ts` leave to their base path.
 */
const deviceCheck = 'GET /api/unipay_backend/api/velora/device/code';
const lookup = 'GET /api/unipay_backend/api/velora/payment';
const paymentCheck = 'GET /api/unipay_backend/api/velora/device/payment';
/** The answers for codes that can be bound. */
const goodAnswers = {
  [deviceCheck]: () => ({}),
  [lookup]: () => ({ number: PAYMENT_NUMBER }),
  [paymentCheck]: () => ({}),
};
const scanSpeaker = '扫描设备底部条码';
const scanPayment = '扫描收款码';

// Each row has the button, the request that goes wrong, its answer and the expected message. A
// payment code takes two requests, first the lookup and then the check, so both have rows. An
// invalid code is recognised by its message, by the code 404 or "error", or by a successful answer
// that contains "error". Other failures show their own message, or a general one if it is empty.
test.each<[scan: string, call: keyof typeof goodAnswers, refusal: () => unknown, message: string]>([
  [scanSpeaker, deviceCheck, () => refuse(404, '没有找到'), '设备码无效'],
  [scanSpeaker, deviceCheck, () => refuse(422, '设备码无效'), '设备码无效'],
  [scanSpeaker, deviceCheck, () => refuse(500, '系统维护中'), '系统维护中'],
  [scanPayment, lookup, () => ({ code: 'error' }), '收款码无效'],
  [scanPayment, lookup, () => refuse(422, '无此收款码', 'error'), '收款码无效'],
  [scanPayment, lookup, () => refuse(500, '系统维护中'), '系统维护中'],
  [scanPayment, paymentCheck, () => refuse(422, '收款码已被使用'), '收款码已被使用'],
  [scanPayment, paymentCheck, () => refuse(500, ''), '校验失败，请重新扫码'],
])(
  '%s: when %s refuses, the reason is shown and the code scanned before is cleared',
  async (scan, call, refusal, message) => {
    // Stays false for the first scan, so that there is a code on the screen for the second one to
    // clear.
    let isRefused = false;
    // For a speaker the scanned text itself is shown, but for a payment code it is the number from
    // the lookup.
    const [code, shownCode] =
      scan === scanSpeaker
        ? [speakerCodes.device, speakerCodes.device]
        : [speakerCodes.payment, PAYMENT_NUMBER];
    playScanner([code, 'another code'], {
      ...goodAnswers,
      // Stands after the spread to replace the good answer of this one request. The flag is read
      // when the request arrives, so changing it later takes effect.
      [call]: () => (isRefused ? refusal() : goodAnswers[call]()),
    });
    await openMiniApp('ReceivablesCloudSpeakersApp');
    await press('添加设备');
    await press(scan);
    await expectText(shownCode);
    isRefused = true;
    await press(scan);
    await expectText(message);
    await expectNoText(shownCode);
  },
);

test('a speaker that is already in use can only be bound after the user has confirmed', async () => {
  const bound = 'YX26310001';
  // One scan for each way to decline, and a third one that is confirmed.
  playScanner([bound, bound, bound]);
  await openMiniApp('ReceivablesCloudSpeakersApp');
  await press('添加设备');
  const announceButton = page.getByRole('button', { name: '播报验证码' });
  // The button and the back key have to do the same: both drop the scanned code, so no
  // announcement can be requested.
  for (const decline of [() => press('取消'), pressBackKey]) {
    await press(scanSpeaker);
    await expectText('是否继续执行设备绑定操作');
    await pauseBetweenPresses();
    await decline();
    await expectNoText('是否继续执行设备绑定操作');
    await expect.element(announceButton).toBeDisabled();
  }
  await press(scanSpeaker);
  await press('确认');
  await expectNoText('是否继续执行设备绑定操作');
  await expect.element(announceButton).toBeEnabled();
});

test('nothing can be bound while a newly scanned speaker is being checked', async () => {
  let isSlow = false;
  // The payment code brings its shop along, so the form is complete without choosing one.
  playScanner([speakerCodes.device, speakerCodes.paymentOfShop, 'YX26900002'], {
    // The second check gets a promise that never settles, which keeps the wizard in the middle of
    // the check while the test looks at it.
    [deviceCheck]: () => (isSlow ? new Promise(() => {}) : {}),
  });
  await openMiniApp('ReceivablesCloudSpeakersApp');
  await press('添加设备');
  await press(scanSpeaker);
  await press(scanPayment);
  await expectText('SK900002');
  await page.getByLabelText('验证码').fill('0001');
  const add = page.getByRole('button', { name: '确认添加' });
  // Has to be enabled first, or the disabled button at the end would prove nothing.
  await expect.element(add).toBeEnabled();
  isSlow = true;
  await press(scanSpeaker);
  await expect.element(add).toBeDisabled();
});

test('a shop chosen in another mini app is used for one opening of the list', async () => {
  const { requests } = playHost();
  // The "?" right after "device" leaves out longer paths such as "/velora/device/code?…". A path
  // that ends in "?shop_id=103" gives "103", and one without the parameter gives null.
  const requestedShops = () =>
    requests
      .filter(({ path }) => path.includes('/velora/device?'))
      .map(({ path }) => new URLSearchParams(path.split('?')[1]).get('shop_id'));
  /** Opens the list, and returns the shop that it asks for first. */
  const open = async () => {
    // Requests of an earlier opening would otherwise be taken for the first one of this opening.
    clearList(requests);
    await openMiniApp('ReceivablesCloudSpeakersApp');
    await expect.poll(requestedShops).not.toEqual([]);
    return requestedShops()[0];
  };
  expect(await open()).toBe(null);
  // Sent while the mini app is still open, so the shop has to be kept until the next opening. The
  // opening after that asks without a shop again.
  DeviceEventEmitter.emit('changeShop', { id: 103, code: 'S003', name: '翠苑店' });
  closeMiniApp();
  expect(await open()).toBe('103');
  closeMiniApp();
  expect(await open()).toBe(null);
  // An empty shop stands for the user's first one.
  DeviceEventEmitter.emit('changeShop', '');
  closeMiniApp();
  expect(await open()).toBe('101');
});

test("the help for the speaker's number offers a video about the setup", async () => {
  const { calls } = playHost();
  await openMiniApp('ReceivablesCloudSpeakersApp');
  await press('添加设备');
  await page.getByText('查看示例').first().click();
  await press('播放示例视频');
  // The whole call is searched as text, so it doesn't matter where in it the name stands. Polling
  // also covers the time before the call is made.
  await expect.poll(() => JSON.stringify(calls.at(-1))).toContain('PlayerApp');
});
