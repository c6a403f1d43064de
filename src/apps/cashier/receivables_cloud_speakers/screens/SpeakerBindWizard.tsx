/*
 * Leads the user through four steps: scan a speaker, type the digits that it announces, scan a
 * payment code and choose a shop. `useSpeaker` and `usePaymentCode` each keep one scanned code and
 * report problems to a shared popup, which can call back to scan again or to clear the speaker.
 * The screen joins their state, prefers the shop of the payment code to the chosen one, and
 * enables the button once everything is there. A successful save opens the result scene.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { SearchPicker, type SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useSaving } from '#store/use_saving.ts';
import { CaptchaAction, SubmitAction } from '../store/binding';
import { shops } from '../store/speaker_shops';
import { CAPTCHA_LENGTH, CaptchaField } from './CaptchaField';
import { type HelpStep, SpeakerHelpPopup } from './SpeakerHelpPopup';
import { resultScene } from './SpeakerResultScreen';
import { SpeakerValidationPopup, type SpeakerValidationPopupRef } from './SpeakerValidationPopup';
import { checkSpeaker, type PaymentCode, readPaymentCode, scan } from './scanned_codes';
import { useCountdown } from './use_countdown';
import { IconButton, Row, Step } from './wizard_rows';

/** Seconds until the speaker can announce digits again. */
const CAPTCHA_SECONDS = 60;
const CHECK_FAILED = '校验失败，请重新扫码';

/** Shows what is wrong with a scanned code. */
type ShowProblem = SpeakerValidationPopupRef['show'];

/** The scanned speaker, with the digits that the user has heard and typed. */
function useSpeaker(showProblem: ShowProblem) {
  const dispatch = useDispatch();
  // Empty until a scanned code has been checked, which keeps the button for the announcement
  // disabled.
  const [barcode, setBarcode] = useState('');
  const [digits, setDigits] = useState('');
  const [seconds, startCountdown] = useCountdown();

  // The digits and the countdown belong to one speaker, so they go with its barcode. At zero
  // seconds the next speaker can announce at once.
  const clear = () => {
    setBarcode('');
    setDigits('');
    startCountdown(0);
  };
  const [scanBarcode] = useAsyncAction(async () => {
    const code = await scan();
    // A scan without a result leaves the earlier speaker and its digits as they were.
    if (!code) return;
    // Clearing comes before the check, so that no old barcode stays in the form if the check fails
    // or finds a problem.
    clear();
    const problem = await checkSpeaker(code);
    if (problem) showProblem(problem);
    // The popup asks whether to bind a speaker that is already in use.
    const canBeBound = !problem || problem === 'equipment_code_used';
    // A speaker in use is filled in while the popup still asks; the popup can take it back through
    // `clearBarcode`.
    if (canBeBound) setBarcode(code);
  }, CHECK_FAILED);
  const announceDigits = () =>
    dispatch(
      CaptchaAction.loadCaptcha({
        device_code: barcode,
        // The countdown starts with the callback, not with the press. From then on the button is
        // disabled and counts down from "60s" until zero brings its label back.
        callbackFn: () => startCountdown(CAPTCHA_SECONDS),
      }),
    );
  return { barcode, digits, seconds, setDigits, clear, scan: scanBarcode, announceDigits };
}

/** The scanned payment code, and a function that scans another code. */
function usePaymentCode(showProblem: ShowProblem) {
  const [paymentCode, setPaymentCode] = useState<PaymentCode | null>(null);
  const [scanPaymentCode] = useAsyncAction(async () => {
    const text = await scan();
    if (!text) return;
    // Dropping the old code before the check also drops its shop, so a failed scan can't leave a
    // shop that belongs to another code.
    setPaymentCode(null);
    const result = await readPaymentCode(text);
    // `readPaymentCode` gives either the name of a problem, as a string, or the code itself.
    const isProblem = typeof result === 'string';
    if (isProblem) showProblem(result);
    else setPaymentCode(result);
  }, CHECK_FAILED);
  // Without `as const` the type would be an array in which each element may be the code or the
  // function.
  return [paymentCode, scanPaymentCode] as const;
}

/** Binds a speaker to a payment code and a shop. */
function SpeakerBindWizard() {
  const { staff } = useLaunch();
  const router = useRouter();
  const problemPopup = useRef<SpeakerValidationPopupRef>(null);
  // The hooks get this function before the popup is mounted, so the ref is read only when a
  // problem is shown.
  const showProblem: ShowProblem = (problem) => problemPopup.current?.show(problem);
  const speaker = useSpeaker(showProblem);
  const [paymentCode, scanPaymentCode] = usePaymentCode(showProblem);
  // Stays stored while a payment code brings its own shop. If the user picks A and scans a code of
  // shop B, B counts; after a code without a shop, A counts again.
  const [chosenShop, setChosenShop] = useState<PaymentCode['shop']>(null);
  // The shop of a payment code can't be changed.
  const shop = paymentCode?.shop ?? chosenShop;
  const [helpStep, setHelpStep] = useState<HelpStep>(1);
  const helpPopup = useRef<PopupRef>(null);
  const shopPicker = useRef<SearchPickerRef>(null);
  const [save] = useSaving(SubmitAction.loadSubmit, { stay: true });

  const { barcode, digits, seconds } = speaker;
  // Comparing the length is enough for the digits, because `CaptchaField` passes on nothing but
  // digits, at most four.
  const isComplete = !!barcode && digits.length === CAPTCHA_LENGTH && !!paymentCode && !!shop;
  const bind = () => {
    // Repeats part of `isComplete` because the compiler needs it to rule out null below. The
    // barcode and the digits rely on the disabled button alone.
    if (!paymentCode || !shop) return;
    void save({
      org_code: staff.retailer.code,
      device_code: barcode,
      captcha: digits,
      qr_code_token: paymentCode.token,
      payment_num: paymentCode.number,
      shop_id: shop.id,
      goSuccess: () => router.open(resultScene),
    });
  };
  // The steps share one popup, so its content is switched along with the opening.
  const showHelp = (step: HelpStep) => {
    setHelpStep(step);
    helpPopup.current?.show();
  };

  // In `scanAgain` below, the prefix of a problem decides what is scanned: "equipment_code_used"
  // leads to the speaker, a name without "equipment_code" to the payment code. A new problem with
  // a speaker needs this prefix too.
  return (
    <View style={local.page}>
      <ScrollView contentContainerStyle={local.steps}>
        <Step
          text="第一步：打开收款云音箱并等待收款云音箱设备电源键左边指示灯变为绿色，并扫描设备底部条码"
          help="查看示例"
          onHelp={() => showHelp(1)}
        >
          <Row label="设备SN号" value={barcode}>
            <IconButton icon="line-scan" label="扫描设备底部条码" onPress={speaker.scan} />
          </Row>
        </Step>
        <Step
          text="第二步：点击“播报验证码”按钮，填写您听到的四位数字。"
          help="没有播报?"
          onHelp={() => showHelp(2)}
        >
          <Row label="验证码">
            <CaptchaField value={digits} onChange={speaker.setDigits} />
            <Button
              size="mini"
              round
              color={barcode && !seconds ? Theme.CORVAN_DEPUTY_COLOR : Theme.GRAY_6}
              disabled={!barcode || seconds > 0}
              text={seconds ? `${seconds}s` : '播报验证码'}
              onPress={speaker.announceDigits}
              style={local.say}
            />
          </Row>
        </Step>
        <Step text="第三步：请扫描需要绑定的收款码" help="查看示例" onHelp={() => showHelp(3)}>
          <Row label="收款码编号" value={paymentCode?.number ?? ''}>
            <IconButton icon="line-scan" label="扫描收款码" onPress={scanPaymentCode} />
          </Row>
        </Step>
        <Step
          text="第四步：请选择要绑定的门店"
          warning={paymentCode?.shop ? '*收款码已绑定门店，无法修改门店' : undefined}
        >
          <Row label="门店" value={shop ? shop.name || '-' : ''}>
            {!paymentCode?.shop && (
              <IconButton
                icon="storefront-outline"
                label="选择门店"
                onPress={() => shopPicker.current?.show()}
              />
            )}
          </Row>
        </Step>
      </ScrollView>
      <ActionBar>
        <Button
          round
          color={Theme.CORVAN_DEPUTY_COLOR}
          disabled={!isComplete}
          text="确认添加"
          onPress={bind}
        />
      </ActionBar>
      <SpeakerHelpPopup ref={helpPopup} type={helpStep} />
      <SpeakerValidationPopup
        ref={problemPopup}
        scanAgain={(problem) =>
          problem.startsWith('equipment_code') ? speaker.scan() : scanPaymentCode()
        }
        clearBarcode={speaker.clear}
      />
      <SearchPicker
        ref={shopPicker}
        source={shops}
        queryOf={(keywords) => ({ keywords })}
        selectedData={shop}
        selectedItem={setChosenShop}
      />
    </View>
  );
}

export const bindWizardScene = scene({
  key: 'addDevice',
  title: '添加设备',
  screen: SpeakerBindWizard,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  page: { flex: 1 },
  steps: { paddingBottom: Theme.PADDING_LG },
  say: { paddingHorizontal: Theme.PADDING_MD },
});
