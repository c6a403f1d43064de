/*
 * Lets the caller's fields scroll while the buttons to cancel and confirm stay in place below. It
 * keeps no state: the caller owns the entries and says when they are ready and when they are being
 * saved.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';

interface GuidePageProps {
  /** Everything that it takes is there. */
  isReady: boolean;
  isSaving: boolean;
  /**
   * Must also see to leaving the page if that is wanted; only the cancel button goes back by
   * itself.
   */
  onConfirm: () => void;
  children: ReactNode;
}

/** What is entered about a guide, over the buttons that leave and confirm. */
export function GuidePage({ isReady, isSaving, onConfirm, children }: GuidePageProps) {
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
          disabled={!isReady}
          loading={isSaving}
          onPress={onConfirm}
        />
      </ActionBar>
    </View>
  );
}
