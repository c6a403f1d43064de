/*
 * Shows an action bar with two icons, one of them with a badge, and a main button. A press on any
 * of the three shows its own toast, which tells them apart.
 */
import { StyleSheet } from 'react-native';
import { ActionBar, ActionBarIcon, Button, SvgIcon, Toast } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * The bar sits in the middle of a scrolling demo rather than at the screen's edge, hence no bottom
 * safe area inset.
 */
export function DemoActionBarScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <ActionBar safeAreaInsetBottom={false} contentContainerStyle={local.row}>
          <ActionBarIcon
            text="购物车"
            icon={<SvgIcon.Cart />}
            badge={10}
            onPress={() => Toast.info('点击图标1')}
          />
          <ActionBarIcon
            text="客服"
            icon={<SvgIcon.Cart />}
            onPress={() => Toast.info('点击图标2')}
          />
          <Button
            type="primary"
            size="normal"
            round
            text="加入购物车"
            style={local.button}
            onPress={() => Toast.info('点击按钮')}
          />
        </ActionBar>
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * `flex: 1` gives the button the width that the icons leave.
 */
const local = StyleSheet.create({ row: { gap: 5 }, button: { flex: 1 } });
