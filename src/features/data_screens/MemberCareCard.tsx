/*
 * Draws a card with one coloured tile for each member-care scheme, three to a row. It keeps no
 * state: the figures, the month and the stepper belong to the caller, and presses go back through
 * their callbacks. The header chooses the month and the shop or guide, the footer leads to the
 * details. Tiles get their look from their position, so the order of the records matters.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { MemberOperationScheme } from '../shop_data/people_records';
import { AppIconImages } from '../shop_data/widgets/pictures';
import { type Figures, FiguresCard } from './figures';
import { MonthPills } from './PeriodBar';
import type { PeriodChoice } from './period';
import type { Stepper } from './steppers';

interface MemberCareCardProps {
  care: Figures<{ records: MemberOperationScheme[] }>;
  period: PeriodChoice;
  /** Changes the shop or guide whose members are counted. */
  stepper: Stepper;
  onDetails: () => void;
}

/** For each member-care scheme: how many members were cared for, and how many came back to the shop. */
export const MemberCareCard = ({ care, period, stepper, onDetails }: MemberCareCardProps) => (
  <FiguresCard
    figures={care}
    title="门店会员经营情况"
    helperId="MDHYJYQK"
    CardHeaderComponent={
      <View style={local.header}>
        <View style={local.months}>
          <MonthPills period={period} onWhite />
        </View>
        <Touchable hitSlop={{ top: 6, bottom: 6 }} onPress={stepper.pick} style={local.name}>
          <Text numberOfLines={2} style={local.nameText}>
            {stepper.name}
          </Text>
          <Glyph name="menu-down" size={16} color="#4d4d4d" />
        </Touchable>
        <Step label="上一个" icon="arrow-up" onPress={stepper.previous} />
        <Step label="下一个" icon="arrow-down" onPress={stepper.next} />
      </View>
    }
    CardFooterComponent={
      <Touchable onPress={onDetails} style={local.details}>
        <Glyph name="eye-outline" size={18} color={Theme.DEPUTY_COLOR} />
        <Text style={local.detailsText}>查看详情</Text>
      </Touchable>
    }
  >
    <View style={local.tiles}>
      {care.records.map((scheme, index) => (
        <Tile key={index} {...scheme} index={index} />
      ))}
    </View>
  </FiguresCard>
);

interface StepProps {
  label: string;
  icon: 'arrow-up' | 'arrow-down';
  /**
   * Left out when there is nothing to step to. The missing handler is what disables the button and
   * greys its icon, so no separate flag can disagree with it.
   */
  onPress?: () => void;
}

/**
 * The label is needed for screen readers, as the button shows only an icon. The button is 30
 * points high, and the extra 8 above and below make the touch area 46.
 */
const Step = ({ label, icon, onPress }: StepProps) => (
  <Touchable
    accessibilityLabel={label}
    accessibilityState={{ disabled: !onPress }}
    disabled={!onPress}
    hitSlop={{ top: 8, bottom: 8 }}
    onPress={onPress}
    style={local.step}
  >
    <Glyph name={icon} size={20} color={onPress ? '#4d4d4d' : '#cfcfcf'} />
  </Touchable>
);

/** The icon and colour of each tile, in the order of the schemes. */
const tileStyles = [
  { icon: 'users', color: '#1FA3FF' },
  { icon: 'user-cart', color: '#D68181' },
  { icon: 'trending-down', color: '#F4A969' },
  { icon: 'milk-powder', color: '#F4A969' },
  { icon: 'diaper', color: '#1FA3FF' },
  { icon: 'schedule', color: '#D68181' },
  { icon: 'pregnant', color: '#D68181' },
  { icon: 'birthday-cake', color: '#F4A969' },
  { icon: 'chats', color: '#1FA3FF' },
];

/**
 * `index` is the scheme's place in the records. Leaving out or moving a record shifts the icon and
 * colour of those after it.
 */
function Tile({
  scheme_name,
  task_num,
  finish_num,
  return_num,
  index,
}: MemberOperationScheme & { index: number }) {
  // There are nine styles, for the places 0 to 8. A tenth scheme gets undefined here, and the
  // checks below then leave out its icon and colour instead of throwing.
  const tileStyle = tileStyles[index];
  // The capital letter is required: JSX treats a lower-case name as a built-in element and not as
  // this variable.
  const Icon = tileStyle && AppIconImages[tileStyle.icon];
  // Counts that are null or undefined are shown as 0, so a `finish_num` of 3 without a `task_num`
  // reads "3/0人".
  return (
    <View style={[local.tile, { backgroundColor: tileStyle?.color }]}>
      <View style={styles.layoutRowStartCenter}>
        {Icon && <Icon size={16} />}
        <Text numberOfLines={1} style={[local.white, local.scheme]}>
          {scheme_name}
        </Text>
      </View>
      <Text numberOfLines={1} style={local.white}>
        {`${finish_num ?? 0}/${task_num ?? 0}人`}
      </Text>
      <Text numberOfLines={1} style={[local.white, local.returned]}>
        {`返店:${return_num ?? 0}人`}
      </Text>
    </View>
  );
}

/**
 * Three tiles of 33.33% make 99.99%, just under the full width, so the third does not wrap. Nine
 * schemes fill three rows of 60 points, 180 in all.
 */
const local = StyleSheet.create({
  header: { ...styles.layoutRowStartCenter, gap: 6, padding: 8 },
  months: { flexDirection: 'row', gap: 6, width: 116 },
  name: {
    ...styles.layoutRowStartCenter,
    flex: 1,
    height: 30,
    paddingLeft: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#cfcfcf',
    borderRadius: 15,
  },
  nameText: { flex: 1, fontSize: 12, lineHeight: 14, color: '#4d4d4d' },
  step: { ...styles.layoutCenterCenter, width: 30, height: 30 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    width: '33.33%',
    height: 60,
    padding: 5,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.WHITE,
  },
  white: { fontSize: 11, lineHeight: 16, color: Theme.WHITE },
  scheme: { flex: 1, marginLeft: 4, fontSize: 12 },
  returned: { textAlign: 'right' },
  details: { ...styles.layoutRowCenterCenter, gap: 4, height: 44 },
  detailsText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
});
