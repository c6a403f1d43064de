import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { pausePresses } from '#shell/common/press_throttle.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { changeWizard } from '../store/change_wizard';

interface StepPageProps {
  title: string;
  /** The buttons at the bottom. */
  actions: ReactNode;
  children: ReactNode;
}

/** Frames one step of the wizard. The title shows the number of the step, such as "(2/4)". */
export function StepPage({ title, actions, children }: StepPageProps) {
  const { steps, currentStep } = useSlice({ changeWizard });
  // A double press must not reach the next step, whose buttons are in the same place.
  useLayoutEffect(pausePresses, []);
  return (
    <>
      <ScrollView style={local.scroll}>
        <Card
          title={`${title}(${steps.indexOf(currentStep!) + 1}/${steps.length})`}
          color={Theme.DEPUTY_COLOR}
          bodyStyle={local.body}
        >
          {children}
        </Card>
      </ScrollView>
      <ActionBar border>{actions}</ActionBar>
    </>
  );
}

const local = StyleSheet.create({
  scroll: { flex: 1 },
  body: { gap: Theme.V_SPACING_MD, paddingVertical: Theme.PADDING_MD, paddingHorizontal: 4 },
});
