/*
 * Draws one staff account as a pressable card with its name, staff number and role names. A press
 * on the card opens the detail scene with nothing but the `id` as parameter, while the further
 * actions are left to the parent through `onMore`. The status picks one of two parts that exclude
 * each other: the call button or the stamp.
 */
import { StyleSheet, View } from 'react-native';
import { RecordCard } from '#apps/management/RecordCard.tsx';
import { Text } from '#components/text/Text.tsx';
import type { StaffListRow } from '#features/staff_records/staff_records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { CallCircle } from './CallCircle';
import { staffDetailScene } from './StaffDetailScreen';

interface StaffRowProps {
  staff: StaffListRow;
  onMore: () => void;
}

export function StaffRow({ staff, onMore }: StaffRowProps) {
  const router = useRouter();
  const { id, nick_name, no, phone, status, auth_backend_roles } = staff;
  // Any status but 'active', even a missing one, counts as disabled here, so it hides the call
  // button and shows the stamp.
  const isActive = status === 'active';
  return (
    <RecordCard
      title={`姓名：${nick_name}`}
      name={nick_name}
      onPress={() => router.open(staffDetailScene, { params: { id } })}
      onMore={onMore}
    >
      <Text style={local.text}>工号：{no}</Text>
      <View style={local.line}>
        <View style={local.roles}>
          {auth_backend_roles.map(({ code, name }) => (
            <Text key={code} style={local.role}>
              {name}
            </Text>
          ))}
        </View>
        {isActive && <CallCircle name={nick_name} phone={phone} />}
      </View>
      {!isActive && (
        <View pointerEvents="none" style={local.stamp}>
          <Text style={local.stampText}>已禁用</Text>
        </View>
      )}
    </RecordCard>
  );
}

/**
 * `roles` takes the free width and wraps, which keeps the call button in the row however many
 * roles there are. The stamp lies over the content without taking up space, so its view lets
 * touches through to the card.
 */
const local = StyleSheet.create({
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  text: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  roles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  role: {
    paddingHorizontal: 6,
    borderRadius: 3,
    fontSize: 12,
    lineHeight: 20,
    color: Theme.DEPUTY_COLOR,
    backgroundColor: Theme.OPACITY_PRIMARY_COLOR,
  },
  stamp: {
    ...styles.layoutCenterCenter,
    position: 'absolute',
    top: 8,
    right: 52,
    width: 50,
    height: 50,
    borderRadius: 25,
    borderWidth: 2,
    borderColor: Theme.GRAY_5,
    transform: [{ rotate: '-20deg' }],
  },
  stampText: { fontSize: 12, fontWeight: '600', color: Theme.CAPTION_TEXT_COLOR },
});
