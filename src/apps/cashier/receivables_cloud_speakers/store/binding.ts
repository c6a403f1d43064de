import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, allFields, failure, recordActions } from '#store/actions.ts';
import { type Id, id, record, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { recordSlice } from '#store/loaded_slices.ts';
import { loadsRecord } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';

/** A payment code that customers of a shop scan to pay. */
const paymentCode = record({
  /** "error" for an invalid code. */
  code: text,
  number: text,
  /** The shop that the code belongs to, if any. */
  shop_id: id,
  shop_name: text,
  shop_code: text,
});

interface Binding {
  org_code: string;
  device_code: string;
  /** The four digits that the speaker has announced. */
  captcha: string;
  qr_code_token: string;
  payment_num: string;
  shop_id: Id;
}
/** The back-end also receives the type of the action: "LOAD_SUBMIT" or "REFRESH_SUBMIT". */
type SentBinding = Binding & { type: string };

const donePayload = (result: unknown) => ({ result });

interface WithCallback {
  callbackFn?: (answer: unknown) => void;
}
const passToCallback = (answer: unknown, { callbackFn }: WithCallback) => callbackFn?.(answer);

/** Loads the data of a scanned payment code. */
export const QrcodeAction = actionGroup(
  recordActions('Qrcode', {
    query: allFields<{ token: string } & WithCallback>(),
    done: donePayload,
    fail: failure,
  }),
);
/** Lets the speaker announce four digits, which the user types into the wizard. */
export const CaptchaAction = actionGroup(
  recordActions('Captcha', {
    query: allFields<{ device_code: string } & WithCallback>(),
    done: donePayload,
    fail: failure,
  }),
);
/** Binds the speaker. */
export const SubmitAction = actionGroup({
  loadSubmit: (request: Binding & { goSuccess?: () => void }) => request,
  loadSubmitDone: donePayload,
  loadSubmitFail: failure,
  refreshSubmit: allFields<Binding & WithCallback>(),
  refreshSubmitDone: donePayload,
});

export const SpeakerApi = {
  captcha: endpoint<{ device_code: string }>(
    UnipayBackendApiPath,
    'GET /api/velora/device/captcha',
    { query: ['device_code'] },
  ),
  qrcode: endpoint<{ token: string }>(UnipayBackendApiPath, 'GET /api/velora/payment', {
    query: ['token'],
  }).answers(paymentCode),
  submit: endpoint<SentBinding>(UnipayBackendApiPath, 'POST /api/velora/device', {
    body: ['type', 'org_code', 'device_code', 'captcha', 'qr_code_token', 'payment_num', 'shop_id'],
  }),
};

/** A check fails if the code is invalid or already in use. */
export const SpeakerDeviceApi = {
  checkEquipmentCode: endpoint<{ device_code: string }>(
    UnipayBackendApiPath,
    'GET /api/velora/device/code',
    { query: ['device_code'] },
  ),
  checkReceiptCode: endpoint<{ payment_num: string; qr_code_token: string }>(
    UnipayBackendApiPath,
    'GET /api/velora/device/payment',
    { query: ['payment_num', 'qr_code_token'] },
  ),
  /** Removes the payment code and the shop of a speaker. */
  unbundleEquipment: endpoint<{ device_code: string }>(
    UnipayBackendApiPath,
    'PUT /api/velora/device/disable',
    { query: ['device_code'] },
  ),
};

const qrcode = loadsRecord(QrcodeAction, 'Qrcode', SpeakerApi.qrcode, {
  onSuccess: passToCallback,
  onFailure(error, { type, callbackFn }) {
    // A failed refresh doesn't call back.
    if (type === QrcodeAction.loadQrcode.type) callbackFn?.(error);
  },
});

const ASK_OFFICE = '请联系后台管理人员处理';
const captchaOptions = { call: SpeakerApi.captcha, running: '加载中...', failure: ASK_OFFICE };
const submitOptions = { call: SpeakerApi.submit, running: '正在添加...', failure: ASK_OFFICE };

/** The store part for the wizard that binds a speaker. */
export const bindingPart: StorePart = {
  parts: [qrcode],
  reducers: {
    captcha: recordSlice(CaptchaAction, 'Captcha'),
    submit: recordSlice(SubmitAction, 'Submit'),
  },
  listeners: [
    submitListener(CaptchaAction, 'loadCaptcha', {
      ...captchaOptions,
      onSuccess: passToCallback,
    }),
    submitListener({
      ...captchaOptions,
      on: CaptchaAction.refreshCaptcha,
      done: CaptchaAction.refreshCaptchaDone,
      fail: ({ message }) => CaptchaAction.loadCaptchaFail(message),
      onSuccess: passToCallback,
    }),
    submitListener(SubmitAction, 'loadSubmit', {
      ...submitOptions,
      onSuccess: (_, { goSuccess }) => goSuccess?.(),
    }),
    submitListener({
      ...submitOptions,
      on: SubmitAction.refreshSubmit,
      done: SubmitAction.refreshSubmitDone,
      fail: ({ message }) => SubmitAction.loadSubmitFail(message),
      onSuccess: passToCallback,
    }),
  ],
};
