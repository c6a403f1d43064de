import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useCountdown } from '#apps/cashier/use_countdown.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { SearchPicker, type SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Scanner } from '#shell/services/scanner.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  CaptchaAction,
  paymentCode,
  SpeakerApi,
  SpeakerDeviceApi,
  SubmitAction,
} from '../store/binding';
import { type SpeakerShop, shops } from '../store/speaker_shops';
import { CAPTCHA_LENGTH, CaptchaField } from './CaptchaField';
import { type HelpTopic, SpeakerHelpPopup } from './SpeakerHelpPopup';
import { resultScene } from './SpeakerResultScreen';
import {
  SpeakerValidationPopup,
  type SpeakerValidationPopupRef,
  type ValidationType,
} from './SpeakerValidationPopup';

type ChosenShop = Pick<SpeakerShop, 'id' | 'name' | 'code'>;

interface ScannedPayment {
  token: string;
  number: string;
  /** The shop that the code belongs to: no other can be chosen. */
  shop: ChosenShop | null;
}

/** Until the speaker can be asked to say its digits again. */
const CAPTCHA_SECONDS = 60;
const CHECK_FAILED = '校验失败，请重新扫码';

/** The scanned text; nothing without one. */
const scan = () => Scanner.scan().catch(() => '');

/** Payment codes hold an address with the token in it. */
const tokenOf = (text: string) => text.split('token=').slice(1).join('token=') || text;

/** The back-end answers or refuses with "error" where the code isn't valid. */
const findPayment = (token: string) =>
  SpeakerApi.qrcode({ token }).catch((cause) => {
    const { code } = asRequestError(cause);
    if (code !== 'error') throw cause;
    return paymentCode.read({ code })!;
  });

/** What a refusal says of the scanned code; null for any other failure. */
function refusalOf(error: unknown, texts: Record<string, ValidationType>): ValidationType | null {
  const { message, code } = asRequestError(error);
  return texts[message] ?? texts[String(code)] ?? null;
}

/** Binds a speaker to a payment code and a shop. */
function SpeakerBindWizard() {
  const { staff } = useLaunch();
  const dispatch = useDispatch();
  const router = useRouter();
  const [barcode, setBarcode] = useState('');
  const [digits, setDigits] = useState('');
  const [payment, setPayment] = useState<ScannedPayment | null>(null);
  const [ownShop, setOwnShop] = useState<ChosenShop | null>(null);
  const [time, startTime] = useCountdown();
  const [topic, setTopic] = useState<HelpTopic>(1);
  const help = useRef<PopupRef>(null);
  const refusal = useRef<SpeakerValidationPopupRef>(null);
  const picker = useRef<SearchPickerRef>(null);
  const [save] = useSaving(SubmitAction.loadSubmit, { stay: true });
  const shop = payment?.shop ?? ownShop;

  /** The digits that were typed go as well: they are those of this speaker. */
  const clearSpeaker = () => {
    setBarcode('');
    setDigits('');
    startTime(0);
  };
  const [scanBarcode] = useOnce(async () => {
    const code = await scan();
    if (!code) return;
    clearSpeaker();
    try {
      await SpeakerDeviceApi.checkEquipmentCode({ device_code: code });
    } catch (error) {
      const type = refusalOf(error, {
        设备码无效: 'equipment_code_invalid',
        404: 'equipment_code_invalid',
        设备已被绑定: 'equipment_code_used',
      });
      if (!type) throw error;
      refusal.current?.show(type);
      if (type === 'equipment_code_invalid') return;
    }
    setBarcode(code);
  }, CHECK_FAILED);

  const [scanPayment] = useOnce(async () => {
    const text = await scan();
    if (!text) return;
    setPayment(null);
    const token = tokenOf(text);
    const { code, number, shop_id, shop_name, shop_code } = await findPayment(token);
    if (code === 'error') setPayment(payment);
    if (code === 'error' || !number) return refusal.current?.show('payment_code_invalid');
    try {
      await SpeakerDeviceApi.checkReceiptCode({ payment_num: number, qr_code_token: token });
    } catch (error) {
      const type = refusalOf(error, {
        收款码无效: 'payment_code_invalid',
        404: 'payment_code_invalid',
        收款码已被使用: 'payment_code_used',
      });
      if (!type) throw error;
      return refusal.current?.show(type);
    }
    const own = shop_id ? { id: shop_id, name: shop_name, code: shop_code } : null;
    setPayment({ token, number, shop: own });
  }, CHECK_FAILED);

  const getCaptcha = () =>
    dispatch(
      CaptchaAction.loadCaptcha({
        device_code: barcode,
        callbackFn: () => startTime(CAPTCHA_SECONDS),
      }),
    );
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
            <IconButton icon="line-scan" label="扫描设备底部条码" onPress={scanBarcode} />
          </Row>
        </Step>
        <Step
          text="第二步：点击“播报验证码”按钮，填写您听到的四位数字。"
          help="没有播报?"
          onHelp={explain(2)}
        >
          <Row label="验证码">
            <CaptchaField value={digits} onChange={setDigits} />
            <Button
              size="mini"
              round
              color={barcode && !time ? Theme.CORVAN_DEPUTY_COLOR : Theme.GRAY_6}
              disabled={!barcode || time > 0}
              text={time ? `${time}s` : '播报验证码'}
              onPress={getCaptcha}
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
        scanAgain={(type) => (type === 'equipment_code_invalid' ? scanBarcode() : scanPayment())}
        clearBarcode={clearSpeaker}
      />
      <SearchPicker
        ref={picker}
        source={shops}
        queryOf={(keywords) => ({ keywords })}
        disabledAll
        selectedData={shop}
        selectedItem={(chosen) => 'id' in chosen && setOwnShop(chosen)}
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

interface StepProps {
  text: string;
  help?: string;
  onHelp?: () => void;
  warning?: string;
  children: ReactNode;
}

const Step = ({ text, help, onHelp, warning, children }: StepProps) => (
  <View>
    <View style={local.explanation}>
      <Text style={local.text}>{text}</Text>
      {!!help && (
        <Press hitSlop={12} onPress={onHelp} style={local.help}>
          <Text style={local.helpText}>{help}</Text>
        </Press>
      )}
    </View>
    {!!warning && <Text style={local.warning}>{warning}</Text>}
    {children}
  </View>
);

interface RowProps {
  label: string;
  value?: string;
  children?: ReactNode;
}

const Row = ({ label, value, children }: RowProps) => (
  <View style={local.row}>
    <Text style={local.label}>{label}</Text>
    {value !== undefined && <Text style={local.value}>{value}</Text>}
    {children}
  </View>
);

interface IconButtonProps {
  icon: GlyphName;
  label: string;
  onPress: () => void;
}

const IconButton = ({ icon, label, onPress }: IconButtonProps) => (
  <Press accessibilityLabel={label} hitSlop={12} onPress={onPress}>
    <Glyph name={icon} color={Theme.CORVAN_DEPUTY_COLOR} />
  </Press>
);

const local = StyleSheet.create({
  page: { flex: 1 },
  steps: { paddingBottom: Theme.PADDING_LG },
  explanation: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: Theme.PADDING_SM,
    paddingTop: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
  },
  text: { flex: 1, fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  help: {
    paddingHorizontal: Theme.PADDING_SM,
    paddingVertical: 2,
    borderRadius: 11,
    borderWidth: 1,
    borderColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  helpText: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CORVAN_DEPUTY_COLOR },
  warning: {
    paddingBottom: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.DANGER_COLOR,
  },
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    minHeight: 54,
    paddingHorizontal: Theme.PADDING_LG,
    backgroundColor: Theme.WHITE,
  },
  label: { width: 76, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  value: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  say: { paddingHorizontal: Theme.PADDING_MD },
});
