import type { Ref } from 'react';
import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { popup } from './popup_styles';
import { SpeakerPicture } from './SpeakerPicture';
import { SpeakerSample } from './SpeakerSample';
import { SpeakerSteps } from './SpeakerSteps';

/** 1: where the barcode of the speaker is. 2: what to do if the speaker is silent. 3: where the payment code is. */
export type HelpTopic = 1 | 2 | 3;

interface SpeakerHelpPopupProps {
  ref?: Ref<PopupRef>;
  type: HelpTopic;
}

const barcodeHelp = (
  <>
    <SpeakerSteps />
    <SpeakerSample />
  </>
);
const silenceHelp = (
  <>
    <Text style={popup.text}>1.请先确认电源指示灯已变绿后重新进行播报</Text>
    <Text style={popup.text}>2.若播报仍不成功，则请联系客服反馈问题</Text>
    <View style={popup.picture}>
      <SpeakerPicture side="light" width={120} height={150} />
    </View>
  </>
);
const paymentCodeHelp = (
  <>
    <Text style={[popup.text, popup.centred]}>扫描设备正面收款码</Text>
    <View style={popup.picture}>
      <SpeakerPicture width={120} height={150} />
    </View>
  </>
);
const topics: Record<HelpTopic, React.ReactNode> = {
  1: barcodeHelp,
  2: silenceHelp,
  3: paymentCodeHelp,
};

/** Explains a step of the wizard. */
export function SpeakerHelpPopup({ ref, type }: SpeakerHelpPopupProps) {
  const sheet = useRef<LegacyPopupRef>(null);
  useImperativeHandle(ref, () => sheet.current!);
  return (
    <LegacyPopup ref={sheet} popupStyle={popup.box}>
      <View style={popup.content}>
        {topics[type]}
        <Button
          round
          block
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="知道了"
          onPress={() => sheet.current!.hide()}
        />
      </View>
    </LegacyPopup>
  );
}
