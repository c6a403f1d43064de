/*
 * Checks the way from the camera plugin to the content server, with `simulatePlugins` in the role
 * of the host and a spy on `Http.requestJson` in the role of the server. The tests compare the
 * plugin's positional arguments, the uploaded content and the returned ids or addresses, and they
 * let both the camera and the upload fail. The spies are shared, so `beforeEach` forgets their
 * calls and sets the server's normal answer again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Settings } from '#settings.ts';
import { Camera, type FailedUpload, postFiles } from './camera';
import { Http } from './http';
import { simulatePlugins } from './testing';
import { Toast } from './toast';

const WRITE = '/content_node/contents/write.json';
/**
 * The two toast spies only record calls. The real functions still run.
 */
const loading = vi.spyOn(Toast, 'loading');
const hide = vi.spyOn(Toast, 'hide');
const request = vi.spyOn(Http, 'requestJson');

beforeEach(() => {
  vi.clearAllMocks();
  Settings.contentHost = 'https://default';
  // This also replaces a lasting answer from an earlier test, because clearing the mocks only
  // forgets calls. The slash in the id shows where an id is encoded: file "V" gets the id "V/id",
  // which stands in an address as "V%2Fid".
  request.mockImplementation(async (_path, _method, body: any) => ({
    urid: `${body.content.file}/id`,
  }));
});

/**
 * Android wraps the picture in a record, while the iOS simulations below return the bare text.
 */
const picture = (message: string) => () => ({ message_type: 1, message });

test('a picture is taken with the defaults and uploaded', async () => {
  const calls = simulatePlugins('android', picture('DATA'));
  // A picture yields the bare content id. Videos and `postFiles` yield full addresses instead.
  expect(await Camera.getPicture()).toEqual({ content_id: 'DATA/id' });
  // The values stand in the order of `CameraOptions`.
  expect(calls).toEqual([
    ['Camera', 'takePicture', [10, 0, 1, 720, 960, 0, 0, false, false, false, 0, 0]],
  ]);
  const content = { type: 'base64', file: 'DATA', fileType: 'jpg' };
  expect(request).toHaveBeenCalledWith(`https://default${WRITE}`, 'POST', { content });
  // Four dots. For a video there are three.
  expect(loading).toHaveBeenCalledExactlyOnceWith('上传中....');
  expect(hide).toHaveBeenCalledOnce();
});

test('an option that is 0 gets its default, except for `sourceType`, and other values are passed on', async () => {
  const calls = simulatePlugins('ios', () => 'DATA');
  // Quality 0 becomes 10 and the size becomes 720 by 960, but `sourceType` 0 must survive because
  // it selects the photo library. In the next call it is left out and becomes 1. The width -1 is
  // passed on, since only 0 and missing values are replaced.
  await Camera.getPicture('', { quality: 0, targetWidth: 0, targetHeight: 0, sourceType: 0 });
  await Camera.getPicture('', { quality: 100, targetWidth: -1, targetHeight: -1, allowEdit: true });
  expect(calls.map(([, , values]) => values.slice(0, 8))).toEqual([
    [10, 0, 0, 720, 960, 0, 0, false],
    [100, 0, 1, -1, -1, 0, 0, true],
  ]);
});

// The prefix is cut only at the start, so the third path stays whole. Everything from the first
// question mark goes: "a.jpg?size=1?2" leaves "a.jpg".
test.each([
  ['file://localhost/dcim/a.jpg?size=1?2', '/dcim/a.jpg'],
  ['file:///dcim/a.jpg', '/dcim/a.jpg'],
  ['/dcim/file://a.jpg', '/dcim/file://a.jpg'],
])('the picture file %s is uploaded from %s', async (address, file) => {
  simulatePlugins('ios', () => address);
  await Camera.getPicture('https://mine', { destinationType: 1 });
  const content = { type: 'binary', file };
  expect(request).toHaveBeenCalledWith(`https://mine${WRITE}`, 'POST', { content });
});

test('a picture that was not taken shows no toast, and a failed upload hides the toast', async () => {
  const error = new Error('{"message_type":1,"message":"取消"}');
  const refuse = () => {
    throw error;
  };
  simulatePlugins('android', refuse);
  // `toBe` demands the host's own error object. Taking the picture happens outside
  // `uploadWithToast`, which would have copied the error into a new record with `retry`.
  await expect(Camera.getPicture()).rejects.toBe(error);
  // Only for videos on Android, the message is read from the error.
  await expect(Camera.getVideo()).rejects.toBe('取消');
  simulatePlugins('ios', refuse);
  await expect(Camera.getVideo()).rejects.toBe(error);
  expect(loading).not.toHaveBeenCalled();

  simulatePlugins('android', picture('DATA'));
  request.mockRejectedValue({ message: '网络不给力' });
  await expect(Camera.getPicture()).rejects.toMatchObject({ message: '网络不给力' });
  // This has to be counted before the next upload, which uses the toast again.
  expect(hide).toHaveBeenCalledOnce();

  // The request succeeds here, but an answer without `urid` still counts as a failed upload.
  request.mockResolvedValue({});
  await expect(Camera.getPicture()).rejects.toMatchObject({ message: '上传失败' });
});

test('after a failed upload the same picture can be sent again', async () => {
  const calls = simulatePlugins('android', picture('DATA'));
  request.mockRejectedValueOnce({ message: '网络不给力' });
  // The `catch` turns the rejection into a value, so that its `retry` can be called. The rejection
  // was set for one request only, so the retry gets the normal answer.
  const failed: FailedUpload = await Camera.getPicture().catch((error) => error);
  expect(await failed.retry!()).toEqual({ content_id: 'DATA/id' });
  // A single plugin call shows that the retry reuses the picture and doesn't open the camera
  // again.
  expect(calls).toHaveLength(1);
});

/**
 * The host sends a video as JSON text. Android puts this text into the `message` of a record, iOS
 * returns it directly.
 */
const video = JSON.stringify({ imageData: 'I', videoData: 'V', videoName: 'v.mp4', duration: 9 });

test.each([
  ['android', { message_type: 2, message: video }],
  ['ios', video],
] as const)('a video is uploaded with its picture on %s', async (os, answer) => {
  const calls = simulatePlugins(os, () => answer);
  expect(await Camera.getVideo('https://mine')).toEqual({
    name: 'v.mp4',
    duration: 9,
    source_url: 'https://mine/content_node/contents/V%2Fid/access',
    snapshot_url: 'https://mine/content_node/contents/I%2Fid/access',
  });
  // By default a video has at most 20 megabytes.
  expect(calls).toEqual([['Camera', 'getVideo', [0, 20]]]);
  expect(loading).toHaveBeenCalledExactlyOnceWith('上传中...');
  expect(hide).toHaveBeenCalledOnce();
});

test('a video fails if one of its two uploads fails', async () => {
  simulatePlugins('ios', () => video);
  // The snapshot is sent first, so it gets this rejection while the video itself is uploaded.
  // `postFiles` drops the reason, which is why the error says 上传失败 and not "timeout".
  request.mockRejectedValueOnce({ message: 'timeout' });
  await expect(Camera.getVideo()).rejects.toMatchObject({ message: '上传失败' });
  expect(hide).toHaveBeenCalledOnce();
});

test('several files keep their order if one upload fails', async () => {
  // The uploads start in the order of the array: "a" gets the id 1, "b" fails, and "c" falls back
  // to the normal answer "c/id".
  request.mockResolvedValueOnce({ urid: '1' }).mockRejectedValueOnce({ message: 'no' });
  const files = ['a', 'b', 'c'].map((file) => ({ type: 'base64', file, fileType: 'jpg' }) as const);
  expect(await postFiles('h', files)).toEqual([
    { content_id: 'h/content_node/contents/1/access', fileType: 'jpg' },
    undefined,
    { content_id: 'h/content_node/contents/c%2Fid/access', fileType: 'jpg' },
  ]);
});
