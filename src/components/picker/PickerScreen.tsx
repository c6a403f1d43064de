import { StyleSheet, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { SheetBar } from '../bars/SheetBar';
import { ChoiceList, type ChoiceListProps } from './ChoiceList';

/** A screen to choose one of several options, for a `scene({ …, ...fromBelow })`. It closes after the choice. */
export function PickerScreen<Choice extends { id?: unknown; code?: unknown }>({
  title,
  onChoose,
  ...list
}: ChoiceListProps<Choice> & { title: string }) {
  const router = useRouter();
  return (
    <View style={local.page}>
      <SheetBar title={title} button="取消" />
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
