import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { Notification } from '#shell/services/notification.ts';
import { flag, record, withDefault } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';

interface CaptchaRequest {
  phone: string;
  /** The purpose of the code. */
  scene?: string;
}

interface TypedCaptcha extends CaptchaRequest {
  captcha: string;
}

const postCaptcha = endpoint<CaptchaRequest>(
  GlobalBackendApiPath,
  'POST auth/tp/app_send_mobile_captcha.json',
  { query: ({ phone, scene }) => ({ mobile: phone, type: scene }) },
);

const postTypedCaptcha = endpoint<TypedCaptcha>(
  GlobalBackendApiPath,
  'POST auth/tp/app_check_mobile_captcha.json',
  { query: ({ phone, scene, captcha }) => ({ mobile: phone, type: scene, captcha }) },
).answers(record({ result: withDefault(flag, undefined) }));

/** Sends a code to a phone. */
export const getCaptcha = saves('getCaptcha', postCaptcha);

/** Checks the code that the user has typed. */
export const checkCaptcha = saves(
  'checkCaptcha',
  async (typed: TypedCaptcha) => {
    const answer = await postTypedCaptcha(typed);
    // An answer without `result` also accepts the code.
    if (answer.result === false) throw { message: '验证码错误' };
    return answer;
  },
  { showError: Notification.alert },
);
