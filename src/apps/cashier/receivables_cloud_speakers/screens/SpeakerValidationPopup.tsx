import type { Ref } from 'react';
import { View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { popupStyles } from './popup_styles';
import { SpeakerPicture } from './SpeakerPicture';

const problems = {
  equipment_code_invalid: {
    title: '设备码无效',
    text: '请按照图示扫描设备底部二维码',
    side: 'bottom',
  },
  equipment_code_used: {
    title: '设备已被绑定',
    text: '是否继续执行设备绑定操作',
    side: null,
  },
  payment_code_invalid: {
    title: '收款码无效',
    text: '请按照图示扫描设备正面收款码',
    side: 'front',
  },
  payment_code_used: {
    title: '收款码已被使用',
    text: '请更换新的收款码',
    side: null,
  },
} as const;

/** What is wrong with a scanned code. */
export type CodeProblem = keyof typeof problems;

export type SpeakerValidationPopupRef = SubjectPopupRef<CodeProblem>;

interface SpeakerValidationPopupProps {
  ref?: Ref<SpeakerValidationPopupRef>;
  /** Called when the user wants to scan again. */
  scanAgain: (problem: CodeProblem) => void;
  /** Called when the user doesn't want to bind a speaker that is already in use. */
  clearBarcode: () => void;
}

/** Shows what is wrong with a scanned code, and what the user can do. */
export function SpeakerValidationPopup({
  ref,
  scanAgain,
  clearBarcode,
}: SpeakerValidationPopupProps) {
  // The default only stands in until the popup is first shown.
  const [problem = 'equipment_code_invalid', sheet] = usePopupSubject<CodeProblem, LegacyPopupRef>(
    ref,
  );
  const { title, text, side } = problems[problem];
  const isUsedSpeaker = problem === 'equipment_code_used';
  const afterCancel = isUsedSpeaker ? clearBarcode : undefined;
  const afterConfirm = isUsedSpeaker ? undefined : () => scanAgain(problem);
  return (
    <LegacyPopup ref={sheet} title={title} popupStyle={popupStyles.box} onLeave={afterCancel}>
      <View style={popupStyles.content}>
        <Text style={[popupStyles.text, popupStyles.centred]}>{text}</Text>
        {side && (
          <View style={popupStyles.picture}>
            <SpeakerPicture side={side} width={120} height={150} />
          </View>
        )}
        <View style={popupStyles.row}>
          <Button
            round
            text="取消"
            onPress={() => sheet.current!.hide(afterCancel)}
            style={popupStyles.button}
          />
          <Button
            round
            color={Theme.CORVAN_DEPUTY_COLOR}
            text={isUsedSpeaker ? '确认' : '重新扫码'}
            // Without an animation, so that the scanner opens at once.
            onPress={() => sheet.current!.hideWithoutAnimation(afterConfirm)}
            style={popupStyles.button}
          />
        </View>
      </View>
    </LegacyPopup>
  );
}
