import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Cell } from '../../../../components/Cell';
import { NavBar } from '../../../../components/NavBar';
import { ScrollView } from '../../../../components/ScrollView';
import { Sidebar } from '../../../../components/Sidebar';
import { styles } from '../../../../shell/common';
import { useRouter } from '../../../../shell/router/hooks';
import { BackHandler } from '../../../../shell/services/device';
import { DemoCatalogue } from '../catalogue';

const groups = DemoCatalogue.map(({ title }, value) => ({ title, value }));

export function DemoHomeScreen() {
  const router = useRouter();
  const [current, setCurrent] = useState(0);
  const { items } = DemoCatalogue[current]!;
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
