/*
 * Shows the help for one step in a popup. The contents are fixed elements in a table from which
 * `type` picks one at each render. The caller opens the popup through `ref`, and the button inside
 * closes it.
 */
import type { Ref } from 'react';
import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { popupStyles } from './popup_styles';
import { SpeakerPicture } from './SpeakerPicture';
import { SpeakerSetupVideo } from './SpeakerSetupVideo';
import { SpeakerSteps } from './SpeakerSteps';

/**
 * The contents depend on no props, so they are created once, when the module loads.
 */
const barcodeHelp = (
  <>
    <SpeakerSteps />
    <SpeakerSetupVideo />
  </>
);
const silenceHelp = (
  <>
    <Text style={popupStyles.text}>1.请先确认电源指示灯已变绿后重新进行播报</Text>
    <Text style={popupStyles.text}>2.若播报仍不成功，则请联系客服反馈问题</Text>
    <View style={popupStyles.picture}>
      <SpeakerPicture side="light" width={120} height={150} />
    </View>
  </>
);
const paymentCodeHelp = (
  <>
    <Text style={[popupStyles.text, popupStyles.centred]}>扫描设备正面收款码</Text>
    <View style={popupStyles.picture}>
      <SpeakerPicture width={120} height={150} />
    </View>
  </>
);
/** The help for the first three steps of the wizard, by the number of the step. */
const helpForStep = { 1: barcodeHelp, 2: silenceHelp, 3: paymentCodeHelp };
/**
 * Derived from the table, so it is 1, 2 or 3 and grows with a new entry. The fourth step of the
 * wizard has no help.
 */
export type HelpStep = keyof typeof helpForStep;

interface SpeakerHelpPopupProps {
  ref?: Ref<PopupRef>;
  type: HelpStep;
}

/** Explains a step of the wizard. */
export function SpeakerHelpPopup({ ref, type }: SpeakerHelpPopupProps) {
  const popup = useRef<LegacyPopupRef>(null);
  // Passes on the handle of the inner popup itself. That ref is already set here, because React
  // attaches the refs of children before it runs this hook's effect.
  useImperativeHandle(ref, () => popup.current!);
  return (
    <LegacyPopup ref={popup} popupStyle={popupStyles.box}>
      <View style={popupStyles.content}>
        {helpForStep[type]}
        <Button
          round
          block
          color={Theme.CORVAN_DEPUTY_COLOR}
          text="知道了"
          onPress={() => popup.current!.hide()}
        />
      </View>
    </LegacyPopup>
  );
}
