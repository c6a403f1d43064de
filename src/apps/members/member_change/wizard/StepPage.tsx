import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { changeWizard } from '../store/change_wizard';

interface StepPageProps {
  title: string;
  /** The buttons at the bottom. */
  actions: ReactNode;
  children: ReactNode;
}

/** The second half of a double press must not take the next step as well, unread. */
const DOUBLE_PRESS = 400;

/** One step: its place among the others stands in its title. */
export function StepPage({ title, actions, children }: StepPageProps) {
  const { steps, currentStep } = useSlice({ changeWizard });
  const [isNew, setNew] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setNew(false), DOUBLE_PRESS);
    return () => clearTimeout(timer);
  }, []);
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
      <ActionBar border style={isNew && local.resting}>
        {actions}
      </ActionBar>
    </>
  );
}

const local = StyleSheet.create({
  scroll: { flex: 1 },
  resting: { pointerEvents: 'none' },
  body: { gap: Theme.V_SPACING_MD, paddingVertical: Theme.PADDING_MD, paddingHorizontal: 4 },
});
