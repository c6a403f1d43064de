/*
 * Shows tabs used as a bare bar, built from data, and with content of automatic or fixed height.
 * All samples share one active value and one change handler, so choosing a tab in any of them
 * switches all four.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tab, Tabs } from '#components/bars/Tabs.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Has the title and value fields that both forms need: the array is passed whole as data, or
 * spread item by item into child tabs.
 */
const tabs = [1, 2, 3, 4, 5].map((value) => ({ title: `标签${value}`, value }));

export function DemoTabsScreen({ title }: { title: string }) {
  // Equals the value of the first tab, not an index, as the values count from 1.
  const [activeTab, setActiveTab] = useState(1);
  const choice = {
    value: activeTab,
    onChange({ value }: { value: number }) {
      Toast.info(String(value));
      setActiveTab(value);
    },
  };
  // In the automatic sample the panels grow from 50 to 90 (50 + 10 * 4), so the height visibly
  // changes between tabs. In the fixed one, six rows of 60 make 360 inside a height of 200, so the
  // content scrolls; nested scrolling has to be enabled for that on Android, because the page is a
  // scroll view itself.
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法" desc="Tab内无内容，仅作标签栏使用">
        <Tabs {...choice} style={local.wide}>
          {tabs.map((tab) => (
            <Tab key={tab.value} {...tab} />
          ))}
        </Tabs>
      </DemoBlock>
      <DemoBlock
        title="数组方式定义tabs"
        desc="数组元素支持属性: title、value、badge, 不支持定义children"
      >
        <Tabs {...choice} data={tabs} style={local.wide} />
      </DemoBlock>
      <DemoBlock title="Tabs高度自适应" desc="Tabs容器高度随Tab内容变化">
        <Tabs {...choice} style={[local.wide, { height: 'auto' }]}>
          {tabs.map((tab, i) => (
            <Tab key={tab.value} {...tab}>
              <View style={[local.panel, { height: 50 + 10 * i }]}>
                <Text>{tab.title}的内容</Text>
              </View>
            </Tab>
          ))}
        </Tabs>
      </DemoBlock>
      <DemoBlock title="Tabs高度固定" desc="Tab内容自适应Tabs容器高度">
        <Tabs {...choice} style={[local.wide, { height: 200 }]}>
          {tabs.map((tab) => (
            <Tab key={tab.value} {...tab}>
              <ScrollView nestedScrollEnabled>
                {[0, 1, 2, 3, 4, 5].map((row) => (
                  <View key={row} style={[local.panel, { height: 60 }]}>
                    <Text>
                      {tab.title}的内容{row}
                    </Text>
                  </View>
                ))}
              </ScrollView>
            </Tab>
          ))}
        </Tabs>
      </DemoBlock>
    </DemoScreen>
  );
}

const local = StyleSheet.create({
  wide: { width: '100%' },
  panel: { alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.WHITE },
});
