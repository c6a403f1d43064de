import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/mini_app.tsx';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ManagerCandidate, managers } from './shop_records';

interface ManagerPickerProps {
  onChoose: (manager: ManagerCandidate) => void;
}

/** Chooses who manages a shop. */
export function ManagerPicker({ onChoose }: ManagerPickerProps) {
  const org_code = useLaunch().staff.org.code;
  const router = useRouter();
  const [keywords, setKeywords] = useState<string | null>(null);
  const [drawRow] = useState(() => ({ item }: { item: ManagerCandidate }) => (
    <Pressable
      accessibilityRole="radio"
      accessibilityState={{ checked: !!item.isSelected }}
      onPress={() => {
        onChoose(item);
        router.back();
      }}
      style={({ pressed }) => [local.row, pressed && styles.pressed]}
    >
      <View style={styles.fill}>
        <Text style={local.name}>
          {item.nick_name} <Text style={local.more}>{item.phone}</Text>
        </Text>
        <Text style={local.more}>{item.no}</Text>
      </View>
      {!!item.isSelected && <Glyph name="check" size={24} color={Theme.DEPUTY_COLOR} />}
    </Pressable>
  ));
  return (
    <View style={styles.fullScreen}>
      <SimpleSearchBar
        keywords={keywords}
        search={setKeywords}
        placeholder="搜索姓名、手机号或工号"
      />
      <SimplePagedList store={useLoaded(managers, { org_code, keywords })} itemView={drawRow} />
    </View>
  );
}

export const managerScene = scene({ key: 'managerlist', title: '选择店长', screen: ManagerPicker });

const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    minHeight: 60,
    paddingVertical: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  more: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
});
