import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import { actionGroup, failure, recordActions, whole } from '#store/actions.ts';
import { type Id, id, record, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { recordSlice } from '#store/loaded_slices.ts';
import { loadsRecord } from '#store/loads.ts';
import { submitWorker } from '#store/submit.ts';

/** The data of a scanned payment code. */
const paymentCode = record({
  /** "error" for an invalid code. */
  code: text,
  number: text,
  /** The shop that the code belongs to. Empty without one. */
  shop_id: id,
  shop_name: text,
  shop_code: text,
});

interface Binding {
  org_code: string;
  device_code: string;
  /** The four digits that the speaker has said. */
  captcha: string;
  qr_code_token: string;
  payment_num: string;
  shop_id: Id;
}
/** The action's type is sent too: it tells the back-end whether the request is repeated. */
type SentBinding = Binding & { type: string };

const answered = (result: unknown) => ({ result });
/** A request that hands its answer, or the error of a lookup, to `callbackFn`. */
type WithCallback<Request> = Request & { callbackFn?: (outcome: unknown) => void };
const request = <Request extends object>() => whole<WithCallback<Request>>();
const callBack = (answer: unknown, { callbackFn }: WithCallback<object>) => callbackFn?.(answer);

export const QrcodeAction = actionGroup(
  recordActions('Qrcode', request<{ token: string }>(), answered, failure),
);
export const CaptchaAction = actionGroup(
  recordActions('Captcha', request<{ device_code: string }>(), answered, failure),
);
export const SubmitAction = actionGroup({
  loadSubmit: (request: Binding & { goSuccess?: () => void }) => request,
  loadSubmitDone: answered,
  loadSubmitFail: failure,
  refreshSubmit: request<Binding>(),
  refreshSubmitDone: answered,
});

export const SpeakerApi = {
  /** Lets the speaker say four digits. */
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

/** Requests for binding a speaker. The checks reject with a reason if something can't be bound. */
export const SpeakerDeviceApi = {
  checkEquipmentCode: endpoint<{ device_code: string }>(
    UnipayBackendApiPath,
    'GET api/velora/device/code',
    { query: ['device_code'] },
  ),
  checkReceiptCode: endpoint<{ payment_num: string; qr_code_token: string }>(
    UnipayBackendApiPath,
    'GET api/velora/device/payment',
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
  after: callBack,
  failed(error, { type, callbackFn }) {
    if (type === QrcodeAction.loadQrcode.type) callbackFn?.(error);
  },
});

const ASK_OFFICE = '请联系后台管理人员处理';
const captcha = { call: SpeakerApi.captcha, running: '加载中...', failure: ASK_OFFICE };
const binding = { call: SpeakerApi.submit, running: '正在添加...', failure: ASK_OFFICE };

/** The requests of the wizard. Each has a slice with its state, and can be repeated. */
export const bindingPart: StorePart = {
  parts: [qrcode],
  reducers: {
    captcha: recordSlice(CaptchaAction, 'Captcha'),
    submit: recordSlice(SubmitAction, 'Submit'),
  },
  listeners: [
    submitWorker(CaptchaAction, 'loadCaptcha', {
      ...captcha,
      after: callBack,
    }),
    submitWorker({
      ...captcha,
      on: CaptchaAction.refreshCaptcha,
      done: CaptchaAction.refreshCaptchaDone,
      fail: ({ message }) => CaptchaAction.loadCaptchaFail(message),
      after: callBack,
    }),
    submitWorker(SubmitAction, 'loadSubmit', {
      ...binding,
      after: (_, { goSuccess }) => goSuccess?.(),
    }),
    submitWorker({
      ...binding,
      on: SubmitAction.refreshSubmit,
      done: SubmitAction.refreshSubmitDone,
      fail: ({ message }) => SubmitAction.loadSubmitFail(message),
      after: callBack,
    }),
  ],
};
