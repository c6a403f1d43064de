/*
 * Opens popups from cells, covering plain content, titles, round corners and close icons. Each
 * cell owns the ref of its popup and passes a close function to its content, which lets the first
 * sample close itself after a simulated two-second submit. The loading flag and the timer for that
 * submit live in the screen.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { Popup, type PopupProps, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoPopupScreen({ title }: { title: string }) {
  const [loading, setLoading] = useState(false);
  const submitTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancels a pending submit when the screen unmounts, so no toast or state update follows. The
  // ref is read at cleanup time and therefore yields the latest timer; clearing undefined does
  // nothing.
  useEffect(() => () => clearTimeout(submitTimer.current), []);
  // Takes the close function as an argument because the popup's ref is private to its cell.
  const submit = (close: () => void) => {
    setLoading(true);
    submitTimer.current = setTimeout(() => {
      Toast.success('操作成功');
      setLoading(false);
      close();
    }, 2000);
  };
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <PopupCell name="底部弹出">
          {(close) => (
            <>
              <Content />
              <ActionBar safeAreaInsetBottom={false}>
                <Button
                  type="primary"
                  round
                  block
                  text="确定"
                  loading={loading}
                  onPress={() => submit(close)}
                />
              </ActionBar>
            </>
          )}
        </PopupCell>
        <PopupCell name="标题" title="标题文字" round />
      </DemoBlock>
      <DemoBlock title="圆角弹窗">
        <PopupCell name="圆角弹窗" round>
          {() => <Content />}
        </PopupCell>
      </DemoBlock>
      <DemoBlock title="关闭图标">
        <PopupCell name="关闭图标" title="标题" closeIcon />
        <PopupCell name="自定义图标" closeIcon={<SvgIcon.CheckCircle />} />
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * The ref is left out because the cell creates its own, and children becomes a function so that
 * the content can receive the close callback. Without children the popup opens with an empty body.
 */
interface PopupCellProps extends Omit<PopupProps, 'ref' | 'children'> {
  name: string;
  children?: (close: () => void) => ReactNode;
}

/** A cell that opens a popup. */
function PopupCell({ name, children, ...popup }: PopupCellProps) {
  // Both handlers assert that the ref is set, which relies on the popup being rendered next to the
  // cell and so mounted before a press.
  const ref = useRef<PopupRef>(null);
  return (
    <>
      <Cell title={name} isLink onPress={() => ref.current!.show()} />
      <Popup {...popup} ref={ref} style={local.popup}>
        {children?.(() => ref.current!.hide())}
      </Popup>
    </>
  );
}

const Content = () => (
  <View style={local.content}>
    <Text>Popup 内容</Text>
  </View>
);

/**
 * Gives the popups a fixed height of 400, within which the content's flex value lets it fill the
 * space that is left and centre its text.
 */
const local = StyleSheet.create({
  popup: { height: 400 },
  content: { ...styles.layoutCenterCenter, flex: 1 },
});
