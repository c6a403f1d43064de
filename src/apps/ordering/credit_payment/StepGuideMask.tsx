/*
 * Leads through three steps, each with a picture, a shade over it and a text with a button to go
 * on. The step is kept here, so a newly mounted guide starts at the first one. Only the press at
 * the last step calls `finish`, and the caller then has to take the guide away.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { StepPicture } from './StepPicture';

/**
 * A step without a text isn't skipped: it appears with an empty box, so the guide has three steps
 * in any case.
 */
export interface StepTexts {
  helpContentStep1?: string;
  helpContentStep2?: string;
  helpContentStep3?: string;
}

interface StepGuideMaskProps extends StepTexts {
  /** Runs after the last step. */
  finish: () => void;
}

/** Distance of the text from the top, for each step. */
const tops = [180, 80, 300];

/** Explains a payment by loan in three steps, over the whole screen. */
export function StepGuideMask({
  helpContentStep1,
  helpContentStep2,
  helpContentStep3,
  finish,
}: StepGuideMaskProps) {
  // Its length is also the number of steps. `tops` and the pictures in `StepPicture` need an entry
  // for each of them.
  const texts = [helpContentStep1, helpContentStep2, helpContentStep3];
  const [step, setStep] = useState(1);
  // A ref changes at once, whereas state would still be false for a second press before the next
  // render. It is never reset, so `finish` runs at most once for a mounted guide.
  const isFinished = useRef(false);
  const goOn = () => {
    // Presses at steps 1 and 2 lead to 2 and 3. At step 3 the condition 3 < 3 fails, and the guide
    // ends.
    if (step < texts.length) return setStep(step + 1);
    // The last step may start a payment, so a second press is ignored.
    if (isFinished.current) return;
    isFinished.current = true;
    finish();
  };
  return (
    <View style={local.cover}>
      <StepPicture step={step} />
      <View style={local.shade} />
      <View style={[local.explanation, { top: tops[step - 1] }]} accessibilityLiveRegion="polite">
        <View style={local.box}>
          <Text style={local.text}>{texts[step - 1]}</Text>
        </View>
        <Button
          ghost
          text="点击继续"
          color={Theme.WHITE}
          style={local.button}
          textStyle={local.buttonText}
          onPress={goOn}
        />
      </View>
    </View>
  );
}

/**
 * `cover` cuts off what reaches past it: the picture ends at 20 + 800 = 820, which is below the
 * edge of a shorter screen.
 */
const local = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: Theme.WHITE },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.28)' },
  explanation: {
    ...styles.layoutColumnStartCenter,
    position: 'absolute',
    left: Theme.PADDING_LG,
    right: Theme.PADDING_LG,
    gap: Theme.PADDING_LG,
  },
  box: {
    alignSelf: 'stretch',
    minHeight: 56,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  text: { fontSize: 16, lineHeight: 24, color: Theme.WHITE },
  button: {
    width: 124,
    height: 35,
    borderRadius: 18,
    borderColor: Theme.WHITE,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  buttonText: { fontSize: 15, color: Theme.WHITE },
});
