/*
 * Shows the same sidebar built in two ways, from a data array and from child elements. Both report
 * to one handler and read one selected value, so a choice in either moves the highlight in both
 * and updates the number shown beside them.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sidebar, SidebarItem } from '#components/bars/Sidebar.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

const items = [1, 2, 3, 4].map((value) => ({ title: `标签名${value}`, value }));

export function DemoSidebarScreen({ title }: { title: string }) {
  // Matches the value of the first item, so 标签名1 is active at first.
  const [value, setValue] = useState(1);
  const onChange = (choice: { value: number }) => {
    Toast.info(String(choice.value));
    setValue(choice.value);
  };
  // Lays a sidebar out next to a pane with the current value, so both samples share the same
  // frame.
  const besideValue = (sidebar: ReactNode) => (
    <View style={local.row}>
      {sidebar}
      <View style={local.pane}>
        <Text>{value}</Text>
      </View>
    </View>
  );
  // The data form receives the selected value itself, while in the children form each item's
  // active flag is worked out here by comparing values.
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法" desc="数组方式声明子元素">
        {besideValue(
          <Sidebar data={items} value={value} onChange={onChange} style={local.sidebar} />,
        )}
      </DemoBlock>
      <DemoBlock title="children方式声明">
        {besideValue(
          <Sidebar onChange={onChange} style={local.sidebar}>
            {items.map((item) => (
              <SidebarItem key={item.value} {...item} active={item.value === value} />
            ))}
          </Sidebar>,
        )}
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * The row has a fixed height of 240; the sidebar takes 90 of its width and the pane the rest.
 */
const local = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', height: 240 },
  sidebar: { width: 90 },
  pane: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.WHITE,
  },
});
