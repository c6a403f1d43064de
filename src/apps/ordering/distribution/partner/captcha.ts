import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { Notification } from '#shell/services/notification.ts';
import { flag, record, withDefault } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { saves } from '#store/saves.ts';

interface CaptchaQuery {
  phone: string;
  /** What the code is for. */
  scene?: string;
}

const sendCaptcha = endpoint<CaptchaQuery>(
  GlobalBackendApiPath,
  'POST auth/tp/app_send_mobile_captcha.json',
  { query: ({ phone, scene }) => ({ mobile: phone, type: scene }) },
);

const compareCaptcha = endpoint<CaptchaQuery & { captcha: string }>(
  GlobalBackendApiPath,
  'POST auth/tp/app_check_mobile_captcha.json',
  { query: ({ phone, scene, captcha }) => ({ mobile: phone, type: scene, captcha }) },
).answers(record({ result: withDefault(flag, undefined) }));

/** Sends a code to a phone. */
export const getCaptcha = saves('getCaptcha', sendCaptcha);

/** Checks the code that was typed. */
export const checkCaptcha = saves(
  'checkCaptcha',
  async (query: Parameters<typeof compareCaptcha>[0]) => {
    const answer = await compareCaptcha(query);
    if (answer.result === false) throw { message: '验证码错误' };
    return answer;
  },
  { showError: Notification.alert },
);
