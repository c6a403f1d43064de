/*
 * Shows action sheets in several setups, each opened by its own cell. `SheetCell` pairs a cell
 * with a sheet and passes the remaining props on to it, so a demo is described by sheet props
 * alone. A choice is reported in a toast, either by the cell or by the action's own callback.
 */
import { useRef } from 'react';
import { Cell } from '#components/layout/Cell.tsx';
import {
  ActionSheet,
  type ActionSheetProps,
  type ActionSheetRef,
} from '#components/popups/ActionSheet.tsx';
import { Theme } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Shared by the three sheets of the first block.
 */
const options = [{ name: '选项一' }, { name: '选项二' }, { name: '选项三', subname: '描述信息' }];

export function DemoActionSheetScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <SheetCell name="基础用法" actions={options} />
        <SheetCell
          name="展示取消按钮"
          actions={options}
          cancelText="取消"
          onCancel={() => Toast.info('取消')}
        />
        <SheetCell name="点击选项后自动隐藏" actions={options} closeOnPressAction />
      </DemoBlock>
      <DemoBlock title="选项状态">
        <SheetCell
          name="选项状态"
          actions={[
            { name: '选项一', color: Theme.DANGER_COLOR },
            { name: '选项二', disabled: true },
            { name: '选项三', loading: true },
          ]}
        />
      </DemoBlock>
      <DemoBlock title="自定义回调">
        <SheetCell
          name="自定义回调"
          actions={['选项一', '选项二', '选项三'].map((name) => ({
            name,
            // The cell passes no `onSelect` to this sheet, so the callback is what reports the
            // choice: 选项一 gives 调用选项一回调.
            callback: () => Toast.info(`调用${name}回调`),
          }))}
          closeOnPressAction
        />
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * A cell that opens an action sheet. Sheets without `closeOnPressAction` don't close by themselves: the cell closes
 * them after a choice, and shows the choice in a toast.
 */
function SheetCell({ name, ...sheet }: Omit<ActionSheetProps, 'ref'> & { name: string }) {
  // Filled once the sheet is mounted, which is before a press can happen, so the `!` below holds.
  const ref = useRef<ActionSheetRef>(null);
  // Used when the sheet stays open after a choice.
  const closeAndShowChoice = (action: { name: string }) => {
    ref.current!.hide();
    Toast.info(action.name);
  };
  // `ref` and `onSelect` come after the spread, so an `onSelect` given by the caller is
  // overridden, even by `undefined`.
  return (
    <>
      <Cell title={name} isLink onPress={() => ref.current!.show()} />
      <ActionSheet
        {...sheet}
        ref={ref}
        onSelect={sheet.closeOnPressAction ? undefined : closeAndShowChoice}
      />
    </>
  );
}
