/*
 * Draws a round icon with a task's name beside it and the range of its dates below the name. It
 * keeps no state and takes just these three fields, so a caller needs no complete task.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ManagedTask } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** A task's name and dates. */
export const TaskHead = ({
  name,
  begin_date,
  end_date,
}: Pick<ManagedTask, 'name' | 'begin_date' | 'end_date'>) => (
  <View style={local.head}>
    <View style={local.icon}>
      <Glyph name="share-variant" size={20} color={Theme.WHITE} />
    </View>
    <View style={local.titles}>
      <Text numberOfLines={1} style={local.name}>
        {name}
      </Text>
      <Text style={local.dates}>
        {begin_date} ~ {end_date}
      </Text>
    </View>
  </View>
);

/**
 * `flex: 1` limits the titles to the width that the icon leaves, so a long name is cut off within
 * its single line. The icon's radius of 18 is half its side of 36, which makes it a circle.
 */
const local = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_MD },
  icon: {
    ...styles.layoutCenterCenter,
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: Theme.CORVAN_DEPUTY_COLOR,
  },
  titles: { flex: 1 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: Theme.TEXT_COLOR },
  dates: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
});
