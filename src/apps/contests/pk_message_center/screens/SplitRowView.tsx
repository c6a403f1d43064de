import { StyleSheet, View } from 'react-native';
import { TargetCell } from '#apps/contests/TargetCell.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Regex } from '#shell/common/regex.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import { BLUE } from '../blue_bar';
import { remindSplit, type SplitCrowd } from '../store/contests';
import { contestFigure, nameOf } from '../store/metric';
import type { SplitRow } from '../store/split';

const states = ['未拆分,点击提醒', '已拆分', '已提醒'];

interface SplitStateProps {
  contest?: Id;
  crowd: SplitCrowd;
}

/** Whether a legion or a shop has split its target; a press reminds the one that hasn't. */
export function SplitState({ contest, crowd: { id, name, split_status = -1 } }: SplitStateProps) {
  const [remind] = useSaving(remindSplit, { stay: true });
  const text = states[split_status];
  if (split_status !== 0) return <Text style={splitTable.state}>{text}</Text>;
  return (
    <Touchable
      accessibilityLabel={`${nameOf(name)}${text}`}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => remind({ id: contest, crowdId: id })}
    >
      <Text style={[splitTable.state, local.open]}>{text}</Text>
    </Touchable>
  );
}

interface SplitRowViewProps extends SplitStateProps {
  row: SplitRow;
  ofGuides: boolean;
  /** Without it the row can only be read. */
  onChange?: (row: Partial<SplitRow>) => void;
}

/** The row of a shop or guide in the split. */
export function SplitRowView({
  row: { target, isIn },
  crowd,
  contest,
  ofGuides,
  onChange,
}: SplitRowViewProps) {
  const text = contestFigure(target);
  const name = nameOf(crowd.name);
  return (
    <View style={splitTable.row}>
      <Text numberOfLines={2} style={[splitTable.name, !isIn && splitTable.caption]}>
        {name}
      </Text>
      {isIn && onChange ? (
        <TargetCell
          label={`${name}目标`}
          value={target}
          text={text}
          // Cuts off the decimals: without the point, a pasted 5000.00 would read 500000.
          filter={(typed) => Regex.formatNonnegativeFloat(typed).replace(/\..*/, '')}
          onChange={(typed) => onChange({ target: typed })}
          style={splitTable.target}
          textStyle={local.typed}
        />
      ) : (
        <Text style={splitTable.target}>{isIn ? text : '-'}</Text>
      )}
      {ofGuides && onChange && (
        <Touchable
          accessibilityLabel={`${isIn ? '排除' : '排入'}${name}`}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => onChange({ isIn: !isIn, target: isIn ? null : 0 })}
        >
          <Text style={[splitTable.state, local.link]}>{isIn ? '排除' : '排入'}</Text>
        </Touchable>
      )}
      {!ofGuides && !onChange && <SplitState contest={contest} crowd={crowd} />}
      {!ofGuides && onChange && <View style={splitTable.state} />}
    </View>
  );
}

/** The columns of the tables in which targets are split. */
export const splitTable = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    gap: 8,
    paddingHorizontal: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  name: { flex: 1, fontSize: 13, color: Theme.TEXT_COLOR },
  target: { flex: 1, fontSize: 13, textAlign: 'right', color: Theme.TEXT_COLOR },
  state: { width: 108, fontSize: 13, textAlign: 'right', color: Theme.TEXT_COLOR },
  caption: { color: Theme.CAPTION_TEXT_COLOR },
});

const local = StyleSheet.create({
  open: { color: Theme.IMPORTANT_COLOR },
  typed: { fontSize: 13, color: BLUE },
  link: { color: BLUE },
});
