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
  /** Id of the payment. While the page is open, it shows how the payment ends. */
  id: string;
  title: string;
  /** Whether the content has a back button of its own. */
  hasBack: boolean;
  /** Whether the user has left the payment before. The back button then shows at once. */
  isEarlier?: boolean;
  /** The state of the payment, usually one of `ResultPages`. */
  children: ReactNode;
}

/** Time until the back button shows at the latest, because iPhones have no back key. The payment goes on. */
export const LATEST_BACK = 60 * 1000;

/** The page of a payment in any state. */
export function PaymentPage({ id, title, hasBack, isEarlier = false, children }: PaymentPageProps) {
  const router = useRouter();
  useEffect(() => markPageOpen(id), [id]);
  const [isLate, setLate] = useState(isEarlier);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), LATEST_BACK);
    return () => clearTimeout(timer);
  }, []);
  return (
    <TitledPage title={title}>
      <ScrollView contentContainerStyle={local.content}>
        {children}
        {isLate && !hasBack && (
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
