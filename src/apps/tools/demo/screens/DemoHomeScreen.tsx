/*
 * Lists the demos, with the catalogue groups in a sidebar and the items of the chosen group next
 * to it. A press on an item opens its `link`, which is the key of its scene in the app, while the
 * back button leaves the mini app.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { Sidebar } from '#components/bars/Sidebar.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/index.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { BackHandler } from '#shell/services/device.ts';
import { DemoCatalogue } from '../catalogue';

/**
 * The value of a group is its index in the catalogue, and `current` holds the same index.
 */
const groups = DemoCatalogue.map(({ title }, value) => ({ title, value }));

export function DemoHomeScreen() {
  const router = useRouter();
  const [current, setCurrent] = useState(0);
  // The `!` holds as long as the catalogue has a first group, since later values come from
  // `groups`.
  const { items } = DemoCatalogue[current]!;
  // The last item has no border: of five items, index 4 goes without.
  return (
    <View style={styles.fullScreen}>
      <NavBar title="控件Demo" onBack={() => BackHandler.exitApp()} />
      <View style={local.body}>
        <Sidebar
          data={groups}
          value={current}
          onChange={({ value }) => setCurrent(value)}
          style={local.sidebar}
        />
        <ScrollView>
          {items.map(({ title, link }, i) => (
            <Cell
              key={link}
              size="large"
              title={title}
              isLink
              border={i < items.length - 1}
              onPress={() => router.open(link)}
            />
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
  sidebar: { width: 120 },
});
