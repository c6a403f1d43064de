/*
 * Draws one task as a label with a badge beside it. Two things are decided separately: `onPress`
 * tells whether the row can be pressed, and `disabled` only changes the colours of the badge.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

export interface NoviceTaskRowProps {
  label: string;
  /** The text of the badge, such as "去完成". */
  action: string;
  /**
   * Leaves out the line below, which otherwise separates the row from the next one.
   */
  isLast?: boolean;
  /** Fills the badge to mark a finished task. The row can still be pressed. */
  disabled?: boolean;
  /**
   * Without it the row can't be pressed and isn't announced as a button.
   */
  onPress?: () => void;
}

/**
 * `disabled` is renamed at once, so that it isn't mistaken for the `disabled` of `Touchable`,
 * which depends on `onPress` alone.
 */
export function NoviceTaskRow({
  label,
  action,
  isLast,
  disabled: isFinished,
  onPress,
}: NoviceTaskRowProps) {
  return (
    <Touchable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={[local.row, !isLast && local.lineBelow]}
    >
      <Text style={local.label}>{label}</Text>
      <View style={[local.badge, isFinished && local.filled]}>
        <Text style={[local.action, isFinished && local.white]}>{action}</Text>
      </View>
    </Touchable>
  );
}

/**
 * `label` may shrink, so a long text wraps instead of pushing the badge out of the row.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingVertical: Theme.PADDING_MD,
  },
  lineBelow: { borderBottomWidth: 1, borderBottomColor: Theme.GRAY_2 },
  label: {
    flexShrink: 1,
    marginRight: Theme.H_SPACING_MD,
    fontSize: 14,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  badge: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: 'rgba(81,126,255,0.06)',
  },
  filled: { backgroundColor: '#48ACBA' },
  action: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CORVAN_DEPUTY_COLOR },
  white: { color: Theme.WHITE },
});
