import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TitledPage } from '#components/bars/TitledPage.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { showPayment } from './tell_ending';

interface PaymentPageProps {
  /** The payment's id. How it ends is told here while the page is open. */
  id: string;
  title: string;
  /** Whether the content has a way back of its own. */
  hasBack: boolean;
  /** The page shows a payment that was left before: the way back shows at once. */
  isEarlier?: boolean;
  /** How the payment stands: mostly one of `ResultPages`, with icon, title and buttons. */
  children: ReactNode;
}

/** The way back shows at the latest after so long, for iPhones have no back key. The payment goes on. */
export const LATEST_BACK = 60 * 1000;

/** The page of a payment, whatever its state. */
export function PaymentPage({ id, title, hasBack, isEarlier = false, children }: PaymentPageProps) {
  const router = useRouter();
  useEffect(() => showPayment(id), [id]);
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
