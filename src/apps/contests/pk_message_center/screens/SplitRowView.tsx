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
import { contestFigure, nameOrDashes } from '../store/metric';
import type { SplitRow } from '../store/split';

/** The texts of `split_status`. */
const statusTexts = ['未拆分,点击提醒', '已拆分', '已提醒'];

interface SplitStateProps {
  contestId?: Id;
  crowd: SplitCrowd;
}

/** Tells whether a legion (a group of shops) or a shop has split its target. If not, a press sends one reminder. */
export function SplitState({ contestId, crowd }: SplitStateProps) {
  const { id, name, split_status } = crowd;
  const [remind] = useSaving(remindSplit, { stay: true });
  const text = split_status == null ? '' : statusTexts[split_status];
  if (split_status !== 0) return <Text style={splitTable.state}>{text}</Text>;
  return (
    <Touchable
      accessibilityLabel={`${nameOrDashes(name)}${text}`}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => remind({ id: contestId, crowdId: id })}
    >
      <Text style={[splitTable.state, local.reminder]}>{text}</Text>
    </Touchable>
  );
}

interface SplitRowViewProps extends SplitStateProps {
  row: SplitRow;
  isGuide: boolean;
  /** Left out if the row is read-only. */
  onChange?: (row: Partial<SplitRow>) => void;
}

/** The target of a shop or guide. Guides can be excluded from the split. */
export function SplitRowView({
  row: { target, isIncluded },
  crowd,
  contestId,
  isGuide,
  onChange,
}: SplitRowViewProps) {
  const text = contestFigure(target);
  const name = nameOrDashes(crowd.name);
  const toggleText = isIncluded ? '排除' : '排入';
  const toggleButton = onChange && (
    <Touchable
      accessibilityLabel={`${toggleText}${name}`}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => onChange({ isIncluded: !isIncluded, target: isIncluded ? null : 0 })}
    >
      <Text style={[splitTable.state, local.link]}>{toggleText}</Text>
    </Touchable>
  );
  // Until the targets are saved, the shops can't split them.
  const splitState = onChange ? (
    <View style={splitTable.state} />
  ) : (
    <SplitState contestId={contestId} crowd={crowd} />
  );
  return (
    <View style={splitTable.row}>
      <Text numberOfLines={2} style={[splitTable.name, !isIncluded && splitTable.caption]}>
        {name}
      </Text>
      {isIncluded && onChange ? (
        <TargetCell
          label={`${name}目标`}
          value={target}
          text={text}
          // Only whole numbers. Cutting at the point keeps a pasted 5000.00 from becoming 500000.
          filter={(typed) => Regex.formatNonnegativeFloat(typed).replace(/\..*/, '')}
          onChange={(typed) => onChange({ target: typed })}
          style={splitTable.target}
          textStyle={local.editable}
        />
      ) : (
        <Text style={splitTable.target}>{isIncluded ? text : '-'}</Text>
      )}
      {isGuide ? toggleButton : splitState}
    </View>
  );
}

/** Styles of the tables that show the targets of shops and guides. */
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
  reminder: { color: Theme.IMPORTANT_COLOR },
  editable: { fontSize: 13, color: BLUE },
  link: { color: BLUE },
});
