import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';

interface PickerPageProps {
  title: string;
  /** Text of the button that leaves without a change. */
  backText: string;
  onConfirm: () => void;
  children: ReactNode;
}

/** The frame of a picker whose choice only counts after a press on "确认". */
export function PickerPage({ title, backText, onConfirm, children }: PickerPageProps) {
  const router = useRouter();
  return (
    <View style={local.page}>
      <SheetBar
        title={title}
        button={backText}
        right="确认"
        onRightPress={() => {
          onConfirm();
          router.back();
        }}
      />
      {children}
    </View>
  );
}

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
