import { Alert } from 'react-native';
import { call, delay, put } from 'redux-saga/effects';
import { asRequestError } from '#shell/services/http.ts';
import { type ActionOf, actionGroup, failure } from '#store/actions.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener } from '#store/requests.ts';
import { slice } from '#store/slices.ts';

export const ChangePasswordAction = actionGroup({
  savePassword: (newPassword: string, callbackFn?: () => void) => ({ newPassword, callbackFn }),
  savePasswordDone: () => ({}),
  savePasswordFail: failure,
});

interface Answer {
  success?: boolean;
  message?: string;
}

const save = endpoint<{ newPassword: string }, Answer>(
  null,
  'POST /velora_mobile/change_password.json',
  { body: ({ newPassword }) => ({ new_password: newPassword }) },
);

type Save = Extract<ActionOf<typeof ChangePasswordAction>, { type: 'SAVE_PASSWORD' }>;

export const watchSavePassword = listener<Save>(
  ChangePasswordAction.savePassword.type,
  function* (action) {
    let refusal: string | undefined;
    try {
      const answer: Answer | null = yield call(save, action);
      if (answer?.success !== true) refusal = answer?.message ?? '';
    } catch (error) {
      refusal = asRequestError(error).message;
    }
    if (refusal === undefined) {
      yield put(ChangePasswordAction.savePasswordDone());
      yield delay(0);
      action.callbackFn?.();
      return;
    }
    yield put(ChangePasswordAction.savePasswordFail(refusal));
    // The button has its own text again before the alert covers it.
    yield delay(200);
    Alert.alert('提示', refusal || '网络连接异常', [{ text: '取消', style: 'cancel' }], {
      cancelable: false,
    });
  },
);

export const changePassword = slice(
  ChangePasswordAction,
  { loading: false, loaded: false, error: '' as string | null },
  {
    SAVE_PASSWORD: () => ({ loading: true, loaded: false, error: null }),
    SAVE_PASSWORD_DONE: () => ({ loading: false, loaded: true }),
    SAVE_PASSWORD_FAIL: (_, { error }) => ({ loading: false, loaded: true, error }),
  },
);
