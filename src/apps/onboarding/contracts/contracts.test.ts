/*
 * Drives the contracts app in a browser as a user would, by presses and visible texts, against a
 * played host. Each test sets the answers it needs, and `calls` collects what the app asks of the
 * host: a 'jump' entry means that a page was opened, and the lack of one that none was. Answers
 * are functions, so a test can change a variable between two presses and get another answer from
 * the next request.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { refuse } from '#host/backend/area.ts';
import { pressBackKey } from '#host/browser/react_native.ts';
import {
  expectText,
  holdTimers,
  openMiniApp,
  pauseBetweenPresses,
  playHost,
  press,
  waitForLateAnswer,
} from '#host/testing.tsx';

const CONTRACTS = 'GET /api/contract-center/retailer/:org/contracts.json';
const SETTLE_STATE = 'GET /cbj/v2/api/velora/:org/advance_settles/state.json';
const contract = { id: 7, name: '协议', type: 'service', state: 0, preview_url: '/view.html' };
/**
 * The phone has to be that of the staff member in the played launch data, or the contract counts
 * as another person's and doesn't lead to the signing scene.
 */
const bankContract = {
  ...contract,
  type: 'business',
  owner_name: '陈国栋',
  owner_phone: '13805713507',
};

// The two signed rows reach the preview for different reasons: the first has no `offline` and no
// scans, the second has a scan but `offline: false`.
test.each([
  [
    'an unsigned contract',
    contract,
    '/h5-vue-redirect/business_contract.html#/sign_contract?owner_type=retailer&owner_id=hebei001&id=7&showNavBar=true&banCrossWalk=true&keepDefaultUA=true',
  ],
  [
    'an unsigned contract with a distributor',
    { ...contract, type: 'partner_business', partner_code: 'TP1' },
    '/h5-vue-redirect/contract.html#/form?partnerCode=TP1&partnerId=TP1&banCrossWalk=true&type=retailer&showNavBar=false&keepDefaultUA=true',
  ],
  [
    'an unsigned contract with the bank',
    bankContract,
    '/rn.html?app=DistributionManagementApp&initialScene=cue',
  ],
  ['a signed contract', { ...contract, state: 1, offline_contract_url: [] }, '/view.html'],
  [
    'a contract that was signed in the app and also scanned',
    { ...contract, state: 1, offline: false, offline_contract_url: ['a'] },
    '/view.html',
  ],
])('%s opens its page', async (_, row, path) => {
  const { calls } = playHost({ answers: { [CONTRACTS]: () => [row] } });
  await openMiniApp('ContractManage');
  // One pattern for both texts of the button, as the table mixes unsigned and signed rows.
  await press(/^(去签署|查看合同)$/);
  await expect.poll(() => calls.at(-1)).toEqual(['jump', path]);
});

// The contract on paper is a signed one on purpose: it must be stopped before it is treated as
// readable.
test.each([
  ['a contract on paper', { ...contract, state: 1, offline: 1 }, '电子合同为纸质，不支持电子签署'],
  [
    'a contract with an unknown distributor',
    { ...contract, type: 'partner_business' },
    /暂无服务商信息/,
  ],
  [
    'a contract of another legal person',
    { ...bankContract, owner_phone: '13900000000' },
    /^法人陈国栋\(13900000000\)未做业务签约/,
  ],
])('%s doesn’t open, and the reason is shown', async (_, row, text) => {
  const { calls } = playHost({ answers: { [CONTRACTS]: () => [row] } });
  await openMiniApp('ContractManage');
  await press(/^(去签署|查看合同)$/);
  await expectText(text);
  // Checked only once the reason is visible, when the press has had its effect. Other calls to the
  // host are allowed.
  expect(calls.filter(([ability]) => ability === 'jump')).toEqual([]);
});

test('no contract opens for a legal person who ends the cooperation, or whose state fails to load', async () => {
  // Read at each request, so one opened app sees first the failure and then the answer. The second
  // press also shows that the button works again after a failure.
  let isDown = true;
  const { calls } = playHost({
    answers: {
      [CONTRACTS]: () => [bankContract],
      [SETTLE_STATE]: () => (isDown ? refuse(500, '') : { state: true }),
    },
  });
  await openMiniApp('ContractManage');
  await press('去签署');
  await expectText('获取支付信息失败，请稍后重试');
  isDown = false;
  await press('去签署');
  await expectText(/当前法人：陈国栋，已发起终止合作/);
  await press('我知道了');
  expect(calls.filter(([ability]) => ability === 'jump')).toEqual([]);
});

test('the page for signing doesn’t open after the user has left', async () => {
  // Held open, so that the user can leave while the request is under way.
  const answer = Promise.withResolvers<object>();
  const { calls } = playHost({
    answers: {
      [CONTRACTS]: () => [bankContract],
      [SETTLE_STATE]: () => answer.promise,
    },
  });
  await openMiniApp('ContractManage');
  await press('去签署');
  await pauseBetweenPresses();
  pressBackKey();
  await expect.poll(() => calls.at(-1)).toEqual(['back']);
  // This answer would open the signing scene for a user who had stayed.
  answer.resolve({ state: false });
  // Without this wait the check would pass before the late answer could have opened anything.
  await waitForLateAnswer();
  expect(calls.filter(([ability]) => ability === 'jump')).toEqual([]);
});

test('the contracts load again after one was signed', async () => {
  let state = 0;
  // The question whether the contract is signed comes a second after the page for signing opens.
  const endWait = holdTimers(1000);
  playHost({ answers: { [CONTRACTS]: () => [{ ...contract, state }] } });
  await openMiniApp('ContractManage');
  await press('去签署');
  // Set before the question is answered, so that the load which follows finds the contract signed.
  state = 1;
  await expectText('请确认签约是否完成', endWait);
  await press('已完成签署');
  await expectText('已生效');
});

test('void contracts have a list of their own', async () => {
  playHost();
  await openMiniApp('ContractManage');
  await press('查看历史');
  await expectText('已废弃');
  // Comes after a void contract is visible: in a list not yet drawn the button would be missing
  // anyway.
  expect(page.getByRole('button', { name: '去签署' }).elements()).toEqual([]);
});
