import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';

interface GuideFormPageProps {
  /** Whether everything required is filled in. */
  isComplete: boolean;
  isSaving: boolean;
  onConfirm: () => void;
  children: ReactNode;
}

/** The layout of all guide forms: the fields, and below them the buttons to cancel and confirm. */
export function GuideFormPage({ isComplete, isSaving, onConfirm, children }: GuideFormPageProps) {
  const router = useRouter();
  return (
    <View style={styles.fullScreen}>
      <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
      <ActionBar>
        <Button text="取消" onPress={router.back} />
        <Button
          type="primary"
          text="确认"
          disabled={!isComplete}
          loading={isSaving}
          onPress={onConfirm}
        />
      </ActionBar>
    </View>
  );
}
