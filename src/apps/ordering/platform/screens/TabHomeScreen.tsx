import { type ComponentType, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon, type SvgIconName } from '#components/icon/SvgIcon.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { SceneVisibleContext, useBackKey } from '#shell/router/hooks.tsx';
import { leavePlatform } from '../leave_platform';
import { CartScreen } from './CartScreen';
import { CategoryScreen } from './CategoryScreen';
import { OrderListScreen } from './OrderListScreen';

const tabs: { title: string; icon: SvgIconName; screen: ComponentType<{ onLeave: () => void }> }[] =
  [
    { title: '商品', icon: 'Category', screen: CategoryScreen },
    { title: '购物车', icon: 'Cart', screen: CartScreen },
    { title: '订单', icon: 'Order', screen: OrderListScreen },
  ];

/** The tabs of the mini app. A tab is drawn when it is first opened, and then stays as the user left it. */
export function TabHomeScreen() {
  const [current, setCurrent] = useState(0);
  const [opened, setOpened] = useState([0]);
  const isSceneVisible = useContext(SceneVisibleContext);
  useBackKey(leavePlatform);
  return (
    <View style={styles.fullScreen}>
      {tabs.map(({ title, screen: Screen }, index) => {
        const isCurrent = index === current;
        return (
          opened.includes(index) && (
            <View key={title} style={isCurrent ? styles.fill : local.hidden}>
              <SceneVisibleContext value={isSceneVisible && isCurrent}>
                <Screen onLeave={leavePlatform} />
              </SceneVisibleContext>
            </View>
          )
        );
      })}
      <View accessibilityRole="tablist" style={[styles.tabBarStyle, local.bar]}>
        {tabs.map(({ title, icon }, index) => {
          const color = index === current ? Theme.PRIMARY_COLOR : '#7F8389';
          return (
            <Touchable
              key={title}
              accessibilityRole="tab"
              accessibilityState={{ selected: index === current }}
              onPress={() => {
                setCurrent(index);
                setOpened([...new Set([...opened, index])]);
              }}
              style={local.tab}
            >
              <SvgIcon name={icon} size={27} color={color} />
              <Text style={[styles.tabBarTabTextStyle, { color }]}>{title}</Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  hidden: { display: 'none' },
  bar: { flexDirection: 'row' },
  tab: { flex: 1, ...styles.layoutCenterCenter },
});
