import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useCountdown } from '#apps/cashier/use_countdown.ts';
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
import { type HelpTopic, SpeakerHelpPopup } from './SpeakerHelpPopup';
import { resultScene } from './SpeakerResultScreen';
import { SpeakerValidationPopup, type SpeakerValidationPopupRef } from './SpeakerValidationPopup';
import { checkSpeaker, type PaymentCode, readPaymentCode, scan } from './scanned_codes';
import { IconButton, Row, Step } from './wizard_rows';

/** Time until the speaker can say its digits again. */
const CAPTCHA_SECONDS = 60;
const CHECK_FAILED = '校验失败，请重新扫码';

type Refuse = SpeakerValidationPopupRef['show'];

/** The speaker to bind: its barcode, and the digits that it has said. */
function useSpeaker(refuse: Refuse) {
  const dispatch = useDispatch();
  const [barcode, setBarcode] = useState('');
  const [digits, setDigits] = useState('');
  const [seconds, startTime] = useCountdown();

  const clear = () => {
    setBarcode('');
    setDigits('');
    startTime(0);
  };
  const [scanBarcode] = useAsyncAction(async () => {
    const code = await scan();
    if (!code) return;
    clear();
    const fault = await checkSpeaker(code);
    if (fault) refuse(fault);
    if (fault !== 'equipment_code_invalid') setBarcode(code);
  }, CHECK_FAILED);
  const sayDigits = () =>
    dispatch(
      CaptchaAction.loadCaptcha({
        device_code: barcode,
        callbackFn: () => startTime(CAPTCHA_SECONDS),
      }),
    );
  return { barcode, digits, seconds, setDigits, clear, scan: scanBarcode, sayDigits };
}

/** The payment code to bind. It may already belong to a shop. */
function usePaymentCode(refuse: Refuse) {
  const [payment, setPayment] = useState<PaymentCode | null>(null);
  const [scanPayment] = useAsyncAction(async () => {
    const text = await scan();
    if (!text) return;
    setPayment(null);
    const code = await readPaymentCode(text);
    if (typeof code === 'string') refuse(code);
    else setPayment(code);
  }, CHECK_FAILED);
  return [payment, scanPayment] as const;
}

/** Binds a speaker to a payment code and a shop. */
function SpeakerBindWizard() {
  const { staff } = useLaunch();
  const router = useRouter();
  const refusal = useRef<SpeakerValidationPopupRef>(null);
  const refuse: Refuse = (fault) => refusal.current?.show(fault);
  const speaker = useSpeaker(refuse);
  const [payment, scanPayment] = usePaymentCode(refuse);
  const [chosenShop, setChosenShop] = useState<PaymentCode['shop']>(null);
  const shop = payment?.shop ?? chosenShop;
  const [topic, setTopic] = useState<HelpTopic>(1);
  const help = useRef<PopupRef>(null);
  const picker = useRef<SearchPickerRef>(null);
  const [save] = useSaving(SubmitAction.loadSubmit, { stay: true });

  const { barcode, digits, seconds } = speaker;
  const isComplete = !!barcode && digits.length === CAPTCHA_LENGTH && !!payment && !!shop;
  const bind = () => {
    if (!payment || !shop) return;
    void save({
      org_code: staff.retailer.code,
      device_code: barcode,
      captcha: digits,
      qr_code_token: payment.token,
      payment_num: payment.number,
      shop_id: shop.id,
      goSuccess: () => router.open(resultScene),
    });
  };
  const explain = (next: HelpTopic) => () => {
    setTopic(next);
    help.current?.show();
  };

  return (
    <View style={local.page}>
      <ScrollView contentContainerStyle={local.steps}>
        <Step
          text="第一步：打开收款云音箱并等待收款云音箱设备电源键左边指示灯变为绿色，并扫描设备底部条码"
          help="查看示例"
          onHelp={explain(1)}
        >
          <Row label="设备SN号" value={barcode}>
            <IconButton icon="line-scan" label="扫描设备底部条码" onPress={speaker.scan} />
          </Row>
        </Step>
        <Step
          text="第二步：点击“播报验证码”按钮，填写您听到的四位数字。"
          help="没有播报?"
          onHelp={explain(2)}
        >
          <Row label="验证码">
            <CaptchaField value={digits} onChange={speaker.setDigits} />
            <Button
              size="mini"
              round
              color={barcode && !seconds ? Theme.CORVAN_DEPUTY_COLOR : Theme.GRAY_6}
              disabled={!barcode || seconds > 0}
              text={seconds ? `${seconds}s` : '播报验证码'}
              onPress={speaker.sayDigits}
              style={local.say}
            />
          </Row>
        </Step>
        <Step text="第三步：请扫描需要绑定的收款码" help="查看示例" onHelp={explain(3)}>
          <Row label="收款码编号" value={payment?.number ?? ''}>
            <IconButton icon="line-scan" label="扫描收款码" onPress={scanPayment} />
          </Row>
        </Step>
        <Step
          text="第四步：请选择要绑定的门店"
          warning={payment?.shop ? '*收款码已绑定门店，无法修改门店' : undefined}
        >
          <Row label="门店" value={shop ? shop.name || '-' : ''}>
            {!payment?.shop && (
              <IconButton
                icon="storefront-outline"
                label="选择门店"
                onPress={() => picker.current?.show()}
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
      <SpeakerHelpPopup ref={help} type={topic} />
      <SpeakerValidationPopup
        ref={refusal}
        scanAgain={(type) => (type === 'equipment_code_invalid' ? speaker.scan() : scanPayment())}
        clearBarcode={speaker.clear}
      />
      <SearchPicker
        ref={picker}
        source={shops}
        queryOf={(keywords) => ({ keywords })}
        disabledAll
        selectedData={shop}
        selectedItem={(chosen) => 'id' in chosen && setChosenShop(chosen)}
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
