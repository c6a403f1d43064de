/*
 * Draws one person as a round picture with a short name, either just for display or as a checkbox.
 * The caller owns the mark: a press only calls `onPress`, and the check appears when `isMarked`
 * comes back as true. The styles in `face` are exported so that a neighboring button can have the
 * same size.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { TaskStaff } from '#features/routine_tasks/task_record.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { shortName } from './names';

interface StaffFaceProps {
  person: TaskStaff;
  /** The server of the picture, if it isn't the launch's content server. */
  imageSite?: string;
  /** Whether the person is marked as present. */
  isMarked?: boolean;
  onPress?: () => void;
}

/** The picture and name of a person. With `onPress` it is a checkbox. */
export function StaffFace({ person, imageSite, isMarked, onPress }: StaffFaceProps) {
  const { contentHost } = useLaunch();
  const { name, avatar } = person;
  // Without `onPress` the role and the state are undefined and the touchable is disabled, so
  // nothing presents itself as a checkbox. `!!` turns a missing `isMarked` into false, which reads
  // as unchecked. The label keeps the full name, although the text shows the shortened one. An
  // empty `imageSite` falls back to the content host as well.
  return (
    <Touchable
      accessibilityRole={onPress && 'checkbox'}
      accessibilityLabel={name}
      accessibilityState={onPress && { checked: !!isMarked }}
      disabled={!onPress}
      onPress={onPress}
      style={face.cell}
    >
      <View>
        {avatar ? (
          <Image
            source={{ uri: pictureAddress(avatar, imageSite || contentHost) }}
            style={face.disc}
          />
        ) : (
          <View style={face.disc}>
            <Text style={local.missing}>无头像</Text>
          </View>
        )}
        {isMarked && (
          <View style={local.mark}>
            <Glyph name="check-circle" size={20} color={Theme.SUCCESS_COLOR} />
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={face.name}>
        {shortName(name)}
      </Text>
    </Touchable>
  );
}

/** Shared with the button that stands beside the faces. */
export const face = StyleSheet.create({
  cell: { width: 68, paddingVertical: 6, gap: 4, alignItems: 'center' },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.GRAY_5,
  },
  name: { fontSize: 12, lineHeight: 16, color: '#4D4D4D' },
});

/**
 * The mark lies over the upper right corner of the picture, slightly beyond its edge, and takes no
 * room in the layout. Its radius of 10 is half the icon's size of 20, which gives a white disc
 * behind the check.
 */
const local = StyleSheet.create({
  missing: { fontSize: 12, color: Theme.WHITE },
  mark: {
    position: 'absolute',
    top: -4,
    right: -6,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
});
