/*
 * Draws the attendance item in one of two ways. While it is open and there is a role, the shop's
 * staff are loaded and a press on a face marks or unmarks that person; otherwise the marked people
 * are just listed. Presses go through `useAttendance`, which sends a complete new list and not a
 * single change. People from other shops are picked on the scene behind the plus tile, and show up
 * here because they are in the attendance list but not among the shop's staff.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { shopStaffs } from '#features/shop_data/shop_data.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useAttendance } from '../attendance';
import { replacedStaffScene } from '../ReplacedStaffScreen';
import { face, StaffFace } from '../StaffFace';
import { ItemCard, type TaskItemProps } from './ItemCard';

/** Marks who is at work today: the shop's own staff, and staff of other shops who help out. */
export function Attendance(props: TaskItemProps<'attendance'>) {
  const { item, role } = props;
  const present = item.attendance ?? [];
  // Both are needed: a settled item can't be changed even by someone with a role, and an open one
  // can't be changed without a role.
  const canChange = item.state === 'init' && !!role;
  // `item` has to come after the spread, so that the copy with the empty description replaces the
  // original. `ItemCard` draws no instruction for an empty string.
  return (
    <ItemCard
      {...props}
      // The card shows no instruction.
      item={{ ...item, description: '' }}
      titleStyle={local.bar}
      CardTitleComponent={
        <View style={local.titles}>
          <Text numberOfLines={2} accessibilityRole="header" style={local.title}>
            {item.name}
          </Text>
          <Text style={local.count}>
            实到<Text style={local.number}> {present.length} </Text>人
          </Text>
        </View>
      }
    >
      {canChange ? (
        <AttendanceChoice {...props} />
      ) : (
        <View style={local.people}>
          {present.map((person) => (
            <StaffFace key={person.id} person={person} />
          ))}
        </View>
      )}
    </ItemCard>
  );
}

/**
 * A component of its own so that its hooks run, and the staff are loaded, only when the item can
 * be changed.
 */
function AttendanceChoice({ item, shop }: TaskItemProps<'attendance'>) {
  const router = useRouter();
  const staffs = useLoaded(shopStaffs, { shopCode: shop.code });
  const { attendance, isPresent, toggle } = useAttendance(item);
  const ownStaff = staffs.loaded ? staffs.data : [];
  // With own staff 1 and 2 and attendance 2 and 7, the only helper is 7, so the faces are 1, 2, 7
  // and nobody appears twice. Until the staff have loaded, everyone marked counts as a helper, so
  // 2 and 7 are still shown.
  const helpers = attendance.filter(({ id }) => !ownStaff.some((own) => isSameId(own.id, id)));
  // Unmarking a helper takes the face away too, since only the attendance list holds that person.
  // A member of the own staff stays and merely loses the mark.
  return (
    <>
      <View style={local.people}>
        {[...ownStaff, ...helpers].map((person) => (
          <StaffFace
            key={person.id}
            person={person}
            isMarked={isPresent(person)}
            onPress={() => toggle(person)}
          />
        ))}
        <Touchable
          onPress={() => router.open(replacedStaffScene, { stepItem: item, shop })}
          style={face.cell}
        >
          <View style={face.disc}>
            <Glyph name="plus" color={Theme.WHITE} />
          </View>
          <Text style={face.name}>更多</Text>
        </Touchable>
      </View>
      {!!staffs.error && <LoadFailed onRetry={staffs.reload} />}
    </>
  );
}

const local = StyleSheet.create({
  bar: { height: 'auto', minHeight: 33 },
  titles: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  title: { flex: 1, fontSize: 16, color: '#636363' },
  count: { fontSize: 14, color: Theme.ACCENT_COLOR },
  number: { fontSize: 18, fontWeight: '700' },
  people: { flexDirection: 'row', flexWrap: 'wrap' },
});
