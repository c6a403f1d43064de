/*
 * Checks that the simulated host answers in the format of each platform. `startHost` connects the
 * native modules to a sample back-end and hides their different signatures behind `request` and
 * `call`, so one test body can serve Android and iOS. What comes back is still in the platform's
 * own format, which the tests unpack themselves. The last test needs no host and compares only the
 * launch props.
 */
import { expect, test, vi } from 'vitest';
import { refuse } from '../backend/area.ts';
import { createBackend, type Network } from '../backend/index.ts';
import { createWorld, sampleUsers } from '../backend/world.ts';
import { createHostModules, type HostFunctions, launchProps, type PhonePlatform } from './index.ts';

/**
 * The launch test destructures its results in this order, so Android has to stay first.
 */
const platforms: PhonePlatform[] = ['android', 'ios'];

/**
 * A test passes only the host functions it uses. A plugin call that needs another one is rejected,
 * because that function is undefined.
 */
function startHost(
  platform: PhonePlatform,
  functions: Partial<HostFunctions> = {},
  network?: Network,
) {
  const backend = createBackend({
    network,
    areas: [
      {
        'GET /refused/:name': ({ params }) => refuse(422, `${params.name}不足`, 'too_little'),
        'POST /login': ({ body }) => body,
      },
    ],
  });
  const emit = vi.fn();
  const log = vi.fn();
  const modules = createHostModules({
    platform,
    hostApp: 'velora',
    functions: functions as HostFunctions,
    backend,
    emit,
    log,
  });
  // Android has one function for each method, so 'POST' becomes `post`, and it takes the body as
  // JSON text. A missing body stays undefined, which the module doesn't try to parse.
  const request = (path: string, method = 'GET', body?: unknown) =>
    platform === 'android'
      ? modules.HttpClient![method.toLowerCase()]!(path, body && JSON.stringify(body))
      : modules.RNManager!.requestJson!(path, method, body, {});
  const call = (plugin: string, action: string, ...values: unknown[]) =>
    platform === 'android'
      ? modules.PluginManager!.exec!(plugin, action, JSON.stringify(values))
      : modules.RNManager!.callPlugin!(plugin, action, JSON.stringify(values));
  return { backend, emit, log, request, call };
}

// Android puts the whole answer into `message` as text, while iOS takes only its `message` field
// and keeps the record in `userInfo`. A failed network leaves no status, which leads to the codes
// -1 and -1009.
test.each<[string, Network, android: object, ios: object]>([
  [
    `/refused/${encodeURIComponent('余额')}`,
    'ok',
    { message: '{"status":422,"code":"too_little","message":"余额不足"}', code: '422' },
    { message: '余额不足', userInfo: { status: 422, code: 'too_little' } },
  ],
  [
    '/velora_mobile/roles_list.json',
    'fail',
    { message: 'Unable to resolve host "velora.sample.test"', code: '-1' },
    { message: '似乎已断开与互联网的连接。', code: '-1009' },
  ],
])(
  'a failed request to %s (network: %s) rejects with the error of the platform',
  async (path, network, android, ios) => {
    await expect(startHost('android', {}, network).request(path)).rejects.toMatchObject(android);
    await expect(startHost('ios', {}, network).request(path)).rejects.toMatchObject(ios);
  },
);

test.each(platforms)('passwords are masked in the log on %s', async (platform) => {
  const { request, log } = startHost(platform);
  await request('/login?token=abc', 'POST', {
    name: '陈',
    password: 'geheim',
    inner: { pwd: 'x9', authCode: '1345' },
  });
  // Each request logs one line, so the first call holds the address and the body together.
  const [line] = log.mock.calls[0]!;
  expect(line).toContain('陈');
  expect(line).not.toMatch(/abc|geheim|x9|1345/);
});

test.each(platforms)(
  'a picture stored on the phone is uploaded as data on %s',
  async (platform) => {
    const { request, call, backend } = startHost(platform, { takePicture: async () => 'QUJD' });
    // Asks for a file from the picture library.
    const [quality, destinationType, sourceType] = [100, 1, 0];
    const answer = await call('Camera', 'takePicture', quality, destinationType, sourceType);
    // Android wraps the address in an envelope with `message_type` 1, while iOS returns it as it
    // is.
    const address: string = platform === 'android' ? JSON.parse(answer).message : answer;
    const content = { type: 'binary', file: new URL(address).pathname };
    const saved = await request(
      'https://content.sample.test/content_node/contents/write.json',
      'POST',
      { content },
    );
    const { urid } = platform === 'android' ? JSON.parse(saved) : saved;
    expect(
      backend.picture(`https://content.sample.test/content_node/contents/${urid}/access`),
    ).toBe('data:image/jpeg;base64,QUJD');
  },
);

test('a wallet payment returns at once, and reports its end as an event', async () => {
  const { promise, resolve: finish } = Promise.withResolvers<'paid'>();
  const { call, emit, backend } = startHost('ios', { pay: () => promise });
  // This resolves although `promise` is still pending, because the plugin doesn't wait for `pay`.
  await call('UMSPay', 'aliPay', { tarveloOrderNo: 'T1' });
  expect(emit).not.toHaveBeenCalled();
  finish('paid');
  await expect.poll(() => emit).toHaveBeenCalledWith('usmpayFinish', { tarveloOrderNo: 'T1' });
  // The back-end records the outcome before the event is sent, so the payment is there once the
  // event has been seen.
  expect(backend.db.table('payments', () => ({}))).toEqual({ T1: 'paid' });
});

test('both platforms launch a mini app with the same user and shop', () => {
  const world = createWorld();
  for (const { key, hostApp, staff } of sampleUsers(world)) {
    const [android, ios] = platforms.map((platform) =>
      JSON.parse(launchProps({ platform, hostApp, user: key }, world)._sharedMemo),
    );
    expect(android.info.user.phone).toBe(staff.phone);
    // Android nests the whole record in `info`, whereas iOS has `user` at the top level.
    expect(ios.user).toEqual(android.info.user);
    // On iOS only the shop stands in `info`, which is missing for a user without a shop.
    expect(ios.info?.shop).toEqual(android.info.shop);
    expect(ios.main_host).toContain(hostApp);
  }
});
