/*
 * Follows pictures through the attachment list: uploading, retrying, deleting and opening in the
 * gallery. The camera, the messages and the picture lookup are replaced or watched, and the
 * results are read from the calls of `onChange` and from the buttons on the page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Pictures } from '#host/browser/pictures.tsx';
import { Camera } from '#shell/services/camera.ts';
import { CustomerService } from '#shell/services/customer_service.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { draw } from '../testing';
import { RNImage } from './RNImage';

/**
 * Matches the start of the label, which leaves out the buttons for deleting and adding.
 */
const thumbnails = page.getByRole('button', { name: /^查看/ });
const add = page.getByRole('button', { name: '添加图片' });

beforeEach(() => {
  vi.spyOn(Pictures, 'find').mockReturnValue(
    'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=',
  );
  return () => vi.restoreAllMocks();
});

test('a cancelled or failed upload leaves the list as it is, and only the failure is reported', async () => {
  const onChange = vi.fn();
  const camera = vi.spyOn(Camera, 'getPicture');
  const fail = vi.spyOn(Toast, 'fail');
  draw(<RNImage onChange={onChange} />);
  camera.mockRejectedValueOnce('cancelled');
  await add.click();
  expect(fail).not.toHaveBeenCalled();
  // This error has no `retry`, unlike the one in the upload test without network.
  camera.mockRejectedValueOnce({ message: '网络不给力' });
  await add.click();
  expect(fail).toHaveBeenCalledExactlyOnceWith('网络不给力');
  expect(onChange).not.toHaveBeenCalled();
});

test('pictures can be added up to the limit and deleted, and a double press counts once', async () => {
  const onChange = vi.fn();
  // The upload takes 50 ms, so the second press of the double click arrives while the first is
  // still running.
  const camera = vi
    .spyOn(Camera, 'getPicture')
    .mockImplementation(() => new Promise((done) => setTimeout(done, 50, { content_id: 'b' })));
  draw(<RNImage images="a" contentHost="http://host" maxCount={2} onChange={onChange} />);
  await add.dblClick();
  // The button goes away because "a" and the new "b" reach the limit of two.
  await expect.element(add).not.toBeInTheDocument();
  expect(camera).toHaveBeenCalledOnce();
  expect(camera).toHaveBeenCalledWith('http://host');
  await page.getByRole('button', { name: '删除第1张图片' }).dblClick();
  await expect.element(add).toBeVisible();
  // One call for the upload and one for the deletion. If the second press on the delete button
  // counted, "b" would have moved into its place and be gone too.
  expect(onChange.mock.calls).toEqual([[['a', 'b']], [['b']]]);
});

test('after an upload without network the user can upload the same picture again', async () => {
  const retry = vi.fn(async () => ({ content_id: 'a' }));
  // The camera rejects each time, so the picture can come from `retry` alone. That is why one call
  // of the camera is expected below.
  const camera = vi.spyOn(Camera, 'getPicture').mockRejectedValue({ message: '网络不给力', retry });
  const confirm = vi.spyOn(Notification, 'confirm').mockResolvedValue(true);
  const onChange = vi.fn();
  draw(<RNImage onChange={onChange} />);
  await add.click();
  await expect.poll(() => onChange.mock.calls).toEqual([[['a']]]);
  expect(confirm).toHaveBeenCalledOnce();
  expect(camera).toHaveBeenCalledOnce();
});

test('a readonly list only shows its pictures, and draws nothing without any', async () => {
  const { redraw } = draw(<RNImage readonly images={['a']} />);
  await expect.element(thumbnails).toBeVisible();
  // The one button is the picture itself: there is none for deleting or adding.
  expect(page.getByRole('button').elements()).toHaveLength(1);
  // The new key mounts a fresh list, because a mounted one ignores later changes of `images`.
  redraw(<RNImage key="new" readonly images={[]} />);
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
});

test("a press on a picture opens it in the gallery, and hides the host's chat button", async () => {
  const hideChat = vi.spyOn(CustomerService, 'closeXN');
  const showChat = vi.spyOn(CustomerService, 'openXN');
  draw(<RNImage images={['a', '', 'http://other/c.png']} contentHost="http://host" />);
  await thumbnails.nth(2).click();
  // The second picture has no address, and is left out of the gallery.
  await expect.element(page.getByText('2 / 2')).toBeVisible();
  expect(hideChat).toHaveBeenCalledTimes(1);
  expect(showChat).not.toHaveBeenCalled();
  await userEvent.click(page.getByLabelText('图片', { exact: true }));
  await expect.element(page.getByText('2 / 2')).not.toBeInTheDocument();
  // Closing the gallery runs the cleanup of its effect, which brings the chat button back.
  expect(showChat).toHaveBeenCalledTimes(1);
  // A press on the picture without an address opens the first one.
  await thumbnails.nth(1).click();
  // The empty text is not among the gallery's pictures, so the search gives -1, which is raised to
  // index 0.
  await expect.element(page.getByText('1 / 2')).toBeVisible();
  // A set, because a thumbnail and the gallery can ask for the same address. The id is completed
  // with the host, and the full address stays as it is.
  const addresses = new Set(vi.mocked(Pictures.find).mock.calls.flat());
  expect(addresses).toEqual(
    new Set(['http://host/content_node/contents/a/access', 'http://other/c.png']),
  );
});
