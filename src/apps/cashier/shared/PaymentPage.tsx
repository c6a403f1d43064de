import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TitledPage } from '#components/bars/TitledPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { markPageOpen } from './announce_result';

interface PaymentPageProps {
  /** Id of the payment. */
  id: string;
  title: string;
  /** Whether the content already has a back button. */
  contentHasBack: boolean;
  /** Whether the user has left the page and opens it again. The back button then shows at once. */
  isReopened?: boolean;
  /** The state of the payment, usually one of `ResultPages`. */
  children: ReactNode;
}

/** Milliseconds until an unfinished payment gets a back button. iPhones have no back key to leave the page with. */
export const BACK_BUTTON_DELAY = 60 * 1000;

/** The page of a payment in any state. Leaving the page doesn't end the payment. */
export function PaymentPage({
  id,
  title,
  contentHasBack,
  isReopened = false,
  children,
}: PaymentPageProps) {
  const router = useRouter();
  // While the page is open, no toast announces the result.
  useEffect(() => markPageOpen(id), [id]);
  const [isBackDue, setBackDue] = useState(isReopened);
  useEffect(() => {
    const timer = setTimeout(() => setBackDue(true), BACK_BUTTON_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return (
    <TitledPage title={title}>
      <ScrollView contentContainerStyle={local.content}>
        {children}
        {isBackDue && !contentHasBack && (
          <View style={[local.foot, styles.safeAreaBottom(Theme.PADDING_LG)]}>
            <Button size="large" type="ghost" text="返回" onPress={() => router.back()} />
          </View>
        )}
      </ScrollView>
    </TitledPage>
  );
}

const local = StyleSheet.create({
  content: { flexGrow: 1 },
  foot: { marginTop: 'auto', paddingHorizontal: 20 },
});
