import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { NavBar } from '../bars/NavBar';
import { ChoiceList, type ChoiceListProps } from './ChoiceList';

/** A scene from below in which one of several things is chosen. */
export function PickerScreen<Choice extends { id?: unknown; code?: unknown }>({
  title,
  onChoose,
  ...list
}: ChoiceListProps<Choice> & { title: string }) {
  const router = useRouter();
  return (
    <View style={local.page}>
      <NavBar
        type="primary"
        title={title}
        backButton={false}
        left="取消"
        onLeftPress={router.back}
      />
      <ChoiceList
        {...list}
        onChoose={(choice) => {
          onChoose(choice);
          router.back();
        }}
      />
    </View>
  );
}

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
