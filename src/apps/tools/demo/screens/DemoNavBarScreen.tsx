/*
 * Shows one navigation bar in many configurations, all restyled together by the tab chosen at the
 * top. The chosen type goes into local state and reaches the samples through a shared props
 * object, while a separate bar outside the scroll view carries the screen's title. Scrolling
 * drives the opacity of the immersive sample through a ref, so it causes no render. The button in
 * one custom title opens an action sheet at the end of the screen, and the picked role flows back
 * through state into that title.
 */
import { useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { NavBar, type NavBarRef } from '#components/bars/NavBar.tsx';
import { Tabs } from '#components/bars/Tabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Flex } from '#components/layout/Flex.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles, Theme } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { WhiteSpace } from '../widgets/WhiteSpace';
import { DemoBlock } from './DemoScreen';

/**
 * The const assertions keep each value a literal instead of a plain string, so that a chosen tab's
 * value fits the two-value state it is stored in.
 */
const types = [
  { title: 'Default', value: 'default' as const },
  { title: 'Primary', value: 'primary' as const },
];
/**
 * Each role is wrapped as an object with a name because the action sheet takes its actions in that
 * form, and its select handler reads the same name back.
 */
const roles = ['老板', '店长', '导购'].map((name) => ({ name }));

export function DemoNavBarScreen({ title }: { title: string }) {
  const [type, setType] = useState<'default' | 'primary'>('default');
  // Starts as the first entry of roles, so the title reads "老板工作台" until another role is picked.
  const [role, setRole] = useState('老板');
  const immersiveBar = useRef<NavBarRef>(null);
  const roleSheet = useRef<ActionSheetRef>(null);

  // Spread first into every sample, so props written after it can add to or override these. The
  // type comes from state, which is why switching tabs restyles all samples at once.
  const bar = { type, safeAreaInsetTop: false, style: local.bar };
  const textButton = (text: string) => (
    <NavBar.Button type={type} text={text} onPress={() => Toast.info(text)} />
  );
  // Left undefined for the default type. The title's style entry then evaluates to false, which
  // React Native skips, and the colour from local.role stays in force.
  const color = type === 'primary' ? Theme.WHITE : undefined;
  /** Fades the immersive bar in over the first 44 points of scrolling. */
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // An offset of 22 gives 0.5 and an offset of 88 gives 2, so the result has to be clamped
    // before use.
    const opacity = nativeEvent.contentOffset.y / 44;
    // The lower clamp matters when a bounce at the top reports a negative offset: -22 gives -0.5,
    // which becomes 0. The optional call skips the update while the bar is not mounted.
    immersiveBar.current?.setOpacity(Math.min(1, Math.max(0, opacity)));
  };
  return (
    <View style={styles.fullScreen}>
      <NavBar title={title} type={type} border={false} />
      <Tabs data={types} value={type} onChange={({ value }) => setType(value)} />
      <ScrollView scrollEventThrottle={16} onScroll={followScroll}>
        <DemoBlock title="基础用法">
          <NavBar {...bar} title="导航栏" />
        </DemoBlock>
        <DemoBlock title="沉浸式">
          <NavBar {...bar} ref={immersiveBar} title="沉浸式标题" immersive />
        </DemoBlock>
        <DemoBlock title="标题">
          <NavBar {...bar} title="超长标题超长标题超长标题超长标题超长标题超长标题" />
          <WhiteSpace.VSpace size={10} />
          <NavBar
            {...bar}
            title={
              <Flex.Row align="center center" gap={Theme.PADDING_SM}>
                <Text style={[local.role, !!color && { color }]}>{role}工作台</Text>
                <Button
                  size="small"
                  round
                  ghost
                  type={type}
                  color={color}
                  text="切换岗位"
                  onPress={() => roleSheet.current?.show()}
                />
              </Flex.Row>
            }
          />
        </DemoBlock>
        <DemoBlock title="图标按钮">
          <NavBar
            {...bar}
            title="标题"
            backButton={false}
            left={
              <NavBar.Icon
                type={type}
                icon={<SvgIcon.Close />}
                accessibilityLabel="关闭"
                onPress={() => Toast.info('按钮1')}
              />
            }
            right={
              <NavBar.Icon
                type={type}
                icon={<SvgIcon.Search />}
                accessibilityLabel="搜索"
                onPress={() => Toast.info('按钮2')}
              />
            }
          />
        </DemoBlock>
        <DemoBlock title="自定义左侧按钮">
          <NavBar
            {...bar}
            title="标题"
            backButton={false}
            left="取消"
            onLeftPress={() => Toast.info('取消')}
          />
          <WhiteSpace.VSpace size={10} />
          <NavBar
            {...bar}
            title="标题"
            backButton={false}
            left={
              <Flex.Row align="start center">
                {textButton('按钮1')}
                {textButton('按钮2')}
              </Flex.Row>
            }
          />
        </DemoBlock>
        <DemoBlock title="自定义右侧按钮">
          <NavBar {...bar} title="标题" right="按钮" onRightPress={() => Toast.info('按钮')} />
          <WhiteSpace.VSpace size={10} />
          <NavBar
            {...bar}
            title="标题"
            right={
              <Flex.Row align="end center">
                {textButton('按钮1')}
                {textButton('按钮2')}
              </Flex.Row>
            }
          />
        </DemoBlock>
        <WhiteSpace.VSpace size={500} />
      </ScrollView>
      <ActionSheet
        ref={roleSheet}
        actions={roles}
        cancelText="取消"
        onCancel={() => Toast.info('取消')}
        onSelect={({ name }) => {
          // The sheet is closed through the same ref that opened it.
          roleSheet.current?.hide();
          setRole(name);
          // Uses the picked name rather than role, because role still holds the previous value in
          // this closure until the next render.
          Toast.info(`切换到${name}岗位`);
        }}
      />
    </View>
  );
}

const local = StyleSheet.create({
  bar: { width: '100%' },
  role: { fontSize: Theme.HEADING_FONT_SIZE, color: Theme.TEXT_COLOR },
});
