/*
 * Draws the delivery address of an order as one row, with a line of stripes in two alternating
 * colours below it while the address can be changed. The component keeps no state of its own: the
 * caller passes the address in, and a press goes straight to the caller's `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import type { OrderConsignee } from '../order_records';

interface ConsigneeCellProps {
  value?: OrderConsignee;
  /**
   * Turns off `isLink` and the stripes. `onPress` is still handed to the cell, so a caller that
   * wants no press has to leave it out.
   */
  readOnly?: boolean;
  onPress?: () => void;
}

/** The delivery address of an order. If it can be changed, it has a striped edge like an airmail letter. */
export function ConsigneeCell({ value, readOnly = false, onPress }: ConsigneeCellProps) {
  // Without a `value` the title asks for an address. With one whose shown address is empty, the
  // title is "-".
  const { area_name = [], address = '', name, phone } = value ?? {};
  const { isCorvan: isDistributor } = useLaunch();
  // Only distributors see the region.
  const shownAddress = isDistributor ? [...area_name, address].join('') : address;
  return (
    <View>
      <Cell
        center
        border={false}
        icon={<SvgIcon.Location size={18} />}
        title={value ? shownAddress || '-' : '请选择收货地址'}
        titleTextStyle={local.title}
        label={value && [name, phone].filter(Boolean).join(' ')}
        isLink={!readOnly}
        onPress={onPress}
      />
      {!readOnly && (
        <View style={styles.layoutRow}>
          {Array.from({ length: 12 }, (_, index) => (
            <View key={index} style={[local.stripe, index % 2 === 1 && local.secondColor]} />
          ))}
        </View>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600' },
  stripe: {
    flex: 1,
    height: 3,
    marginRight: 3,
    backgroundColor: Theme.PRIMARY_COLOR,
    transform: [{ skewX: '-45deg' }],
  },
  secondColor: { backgroundColor: Theme.ACCENT_COLOR },
});
