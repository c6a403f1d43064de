import { asRequestError } from '#shell/services/http.ts';
import { Scanner } from '#shell/services/scanner.ts';
import type { Id } from '#store/answer.ts';
import { SpeakerApi, SpeakerDeviceApi } from '../store/binding';
import type { CodeProblem } from './SpeakerValidationPopup';

/** Scans a code. Resolves with an empty text if nothing was scanned. */
export const scan = () => Scanner.scan().catch(() => '');

/**
 * Waits for the check of a code. Resolves with the problem if the check finds one, and rejects after any other failure.
 * `problems` has the problem for each message or error code of the back-end.
 */
async function problemOf(
  check: Promise<unknown>,
  problems: Record<string, CodeProblem>,
): Promise<CodeProblem | undefined> {
  try {
    await check;
    return undefined;
  } catch (cause) {
    const { message, code } = asRequestError(cause);
    const problem = problems[message] ?? problems[String(code)];
    if (!problem) throw cause;
    return problem;
  }
}

/** Checks the barcode of a speaker. Resolves with the problem if there is one. */
export const checkSpeaker = (device_code: string) =>
  problemOf(SpeakerDeviceApi.checkEquipmentCode({ device_code }), {
    设备码无效: 'equipment_code_invalid',
    404: 'equipment_code_invalid',
    设备已被绑定: 'equipment_code_used',
  });

export interface PaymentCode {
  token: string;
  number: string;
  /** The shop that the code belongs to, if any. */
  shop: { id: Id; name: string; code: string } | null;
}

/** Extracts the token from the scanned address "https://…?token=…". Other texts are the token itself. */
const tokenOf = (text: string) => /token=(.+)/s.exec(text)?.[1] ?? text;

/** Loads and checks a scanned payment code. Resolves with the code, or with the problem if there is one. */
export async function readPaymentCode(text: string): Promise<PaymentCode | CodeProblem> {
  const token = tokenOf(text);
  const lookup = SpeakerApi.qrcode({ token });
  const lookupProblem = await problemOf(lookup, { error: 'payment_code_invalid' });
  if (lookupProblem) return lookupProblem;
  const { code, number, shop_id, shop_name, shop_code } = await lookup;
  // An invalid code may also be answered without a failure.
  if (code === 'error' || !number) return 'payment_code_invalid';
  const problem = await problemOf(
    SpeakerDeviceApi.checkReceiptCode({ payment_num: number, qr_code_token: token }),
    {
      收款码无效: 'payment_code_invalid',
      404: 'payment_code_invalid',
      收款码已被使用: 'payment_code_used',
    },
  );
  if (problem) return problem;
  const shop = shop_id ? { id: shop_id, name: shop_name, code: shop_code } : null;
  return { token, number, shop };
}
