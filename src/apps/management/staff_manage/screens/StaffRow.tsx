import { Pressable, StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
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

/** An account in the list. */
export function StaffRow({ staff, onMore }: StaffRowProps) {
  const router = useRouter();
  const { id, nick_name, no, phone, status, auth_backend_roles } = staff;
  const open = () => router.open(staffDetailScene, { params: { id } });
  const isActive = status === 'active';
  return (
    // Not one thing to a screen reader: it would hide the buttons in it.
    <Pressable
      accessible={false}
      onPress={open}
      style={({ pressed }) => [local.card, pressed && styles.pressed]}
    >
      <View style={local.line}>
        <Text accessibilityRole="link" onPress={open} style={local.name}>
          姓名：{nick_name}
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`更多操作：${nick_name}`}
          hitSlop={12}
          onPress={onMore}
        >
          <Glyph name="more-horiz" size={22} color={Theme.CAPTION_TEXT_COLOR} />
        </Pressable>
      </View>
      <Text style={local.text}>工号：{no}</Text>
      <View style={local.line}>
        <View style={local.roles}>
          {auth_backend_roles?.map(({ code, name }) => (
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
    </Pressable>
  );
}

const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_XS,
    marginTop: Theme.PADDING_SM,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  name: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: Theme.TEXT_COLOR },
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
