import { bankCreditPage } from '#apps/finance/bank_credit_page.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Launch } from '#shell/launch.ts';
import { Page } from '#shell/services/page.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import type { Id } from '#store/answer.ts';

/** The page that collects documents for the bank. It reads its route and parameters after the "#". */
const materialPage = (route: string, params: object) =>
  `/h5-vue-redirect/material_to_bank.html#${urlAppend(route, params)}`;

/** A legal person whose credit the bank checks. */
interface Person {
  id: Id;
  /** The task that collects the person's documents. */
  collect_task_id?: Id;
}

/** Opens the page for the bank's yearly check of a legal person's credit. */
export const openAnnualVerification = (org_code: string, owner_name: string) =>
  Page.jump(
    urlAppend(bankCreditPage({ org_code, is_annual_verification: true }, owner_name), {
      // The mini app that the bank's page returns to.
      web_redirect_url: 'Finance',
    }),
  );

/** Opens the page on which the user sends a person's documents to the bank. */
export const openBankMaterial = (org_code: string, { id, collect_task_id }: Person) =>
  Page.jump(
    materialPage('/material', {
      org_code,
      task_id: collect_task_id,
      owner_id: id,
      banCrossWalk: true,
      type: 'retailer',
    }),
  );

/** Sends a WeChat message that invites a person to the bank's credit check. */
export function inviteToCreditCheck({ staff, mainHost }: Launch, { id, collect_task_id }: Person) {
  const { org, nick_name } = staff;
  const page = materialPage('/index', {
    org_code: org.code,
    task_id: collect_task_id,
    owner_id: id,
    banCrossWalk: true,
  });
  return WeChatShare.share('session', {
    type: 'Link',
    title: `[${org.name}]-${nick_name}邀请您做预授信`,
    url: mainHost + page,
    thumb_image: InvitationPicture,
  });
}

/** A PNG picture of 64 by 64 pixels, as base64. */
const InvitationPicture =
  'iVBORw0KGgoAAAANSUhEUgAAAEAAAABAAQMAAACQp+OdAAAABlBMVEULY3X///9NbTItAAAAI0lEQVR42mNgGPzA/j8Q/CGVQQcrbBiYcTGwKUZnUN0XAwAAUd9v9HNsgbIAAAAASUVORK5CYII=';
