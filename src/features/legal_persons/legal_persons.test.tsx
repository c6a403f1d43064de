/*
 * Checks the contract lookups and the download popup against a played host that answers requests
 * and records calls. The first two tests look at what is sent to the contract state endpoint and
 * how its answer is read. The last one drives the popup through its ref, as a parent would.
 */
import { expect, test } from 'vitest';
import { drawForRef } from '#components/testing.tsx';
import { expectText, playHost, press } from '#host/testing.tsx';
import { DownloadAppPopup, type DownloadAppPopupRef } from './DownloadAppPopup';
import { BusinessContractApi } from './legal_persons';

/**
 * The space and the `&` in the name would break a badly encoded query, so the comparison below
 * also checks the encoding.
 */
const person = { org_code: 'R9', name: '陈 国栋&', phone: '13805713507' };
const STATE = 'GET /cbj/v2/api/retailers/:org/business_contracts/state.json';

test('the contract is looked up by name and phone, and by the credit account if one is given', async () => {
  const queries: unknown[] = [];
  playHost({
    answers: {
      [STATE]: ({ query }) => {
        queries.push(query);
        return { result: false };
      },
    },
  });
  // In spite of its name, `getHavePayedRecords` also tells whether the contract is signed.
  const { getHavePayedRecords, getSignState } = BusinessContractApi;
  expect(await getSignState(person)).toEqual({ result: false });
  // An empty account id must count as no account, so this query has to equal the one from
  // `getSignState`.
  await getHavePayedRecords({ ...person, financial_credit_account_id: '' });
  // The number 12 comes back as the text '12', since a query string carries text.
  await getHavePayedRecords({ ...person, financial_credit_account_id: 12 });
  const { name, phone } = person;
  expect(queries).toEqual([
    { name, phone },
    { name, phone },
    { name, phone, financial_credit_account_id: '12' },
  ]);
});

test('a contract without a state is not signed yet', async () => {
  // The empty answer has no `result`, which must be read as false and not as undefined.
  playHost({ answers: { [STATE]: () => ({}) } });
  expect(await BusinessContractApi.getSignState(person)).toEqual({ result: false });
});

test('the popup names the legal person, and shares the link to the app', async () => {
  const { calls } = playHost();
  const popup = await drawForRef<DownloadAppPopupRef>((ref) => <DownloadAppPopup ref={ref} />);
  popup.show({ nick_name: '陈国栋', phone: '13805713507' });
  await expectText(
    '法人陈国栋(13805713507)未做业务签约，请让法人下载velora完成金融合作签约后再付款',
  );
  await press('微信分享');
  await expect.poll(() => JSON.stringify(calls)).toContain('点击下载最新版velora');
  // A second `show` on the same popup must replace both the person and the default text.
  popup.show({ nick_name: '李梅', phone: '13900000000', txt: '的额度需要年审' });
  await expectText('法人李梅(13900000000)的额度需要年审');
});
