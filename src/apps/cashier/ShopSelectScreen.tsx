import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { StatusBarOn } from '#components/bars/StatusBarOn.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { FlatList } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLeave } from '#shell/router/use_leave.ts';
import { useSlice } from '#store/hooks.ts';
import { ShopAction, shops } from './current_shop';

interface ShopSelectScreenProps {
  /** `required`: only shops that have a code. */
  params?: { required?: boolean };
  /** Of the current shop's name. */
  color?: string;
}

export function ShopSelectScreen({ params, color = Theme.DEPUTY_COLOR }: ShopSelectScreenProps) {
  const { shops: all, currentShop } = useSlice({ shops });
  const dispatch = useDispatch();
  const leave = useLeave();
  return (
    <View style={local.page}>
      <StatusBarOn color={Theme.PRIMARY_COLOR} />
      <View style={styles.titleBarStyle}>
        <Text accessibilityRole="header" style={styles.titleBarLabelStyle}>
          选择门店
        </Text>
        <Pressable
          accessibilityRole="button"
          onPress={() => leave()}
          style={({ pressed }) => [styles.titleBarButtonStyle, pressed && styles.pressed]}
        >
          <Text style={styles.titleBarButtonTextStyle}>取消</Text>
        </Pressable>
      </View>
      <FlatList
        data={params?.required ? all.filter(({ code }) => code) : all}
        keyExtractor={({ id, code }) => String(id ?? code)}
        renderItem={({ item }) => {
          const isCurrent = item.code === currentShop?.code;
          return (
            <Pressable
              accessibilityRole="button"
              accessibilityState={{ selected: isCurrent }}
              onPress={() => leave(() => dispatch(ShopAction.setCurrentShop(item)))}
              style={({ pressed }) => [local.row, pressed && styles.pressed]}
            >
              <Text style={[local.name, isCurrent && { color }]}>{item.name}</Text>
              {isCurrent && <Glyph name="check" color={color} />}
            </Pressable>
          );
        }}
      />
    </View>
  );
}

export const shopSelectScene = scene({
  key: 'shopSelect',
  screen: ShopSelectScreen,
  ...fromBelow,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    minHeight: 60,
    marginLeft: Theme.PADDING_LG,
    paddingRight: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  name: { flexShrink: 1, fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
});
