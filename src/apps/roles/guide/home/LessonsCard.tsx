/*
 * Lists the newest lessons in a card and opens them in the help pages. The store has already cut
 * the list to at most 5, so the rows are drawn as they come. The card's link opens the page of all
 * lessons, and a row opens the same page at its own lesson.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { CardHead } from '#components/layout/CardHead.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { Page } from '#shell/services/page.ts';
import type { Lesson } from './home_data';

/**
 * The parameters must come before the `#`, so the rows append their route to this finished
 * address. An id of "a/b" ends as `#/docs/a%2Fb` and stays one path segment.
 */
const lessonsPage = urlAppend('/webapps/h5/documents_v2/app.html', {
  title: '使用帮助',
  activity_types: 'user_help',
});

/** The newest lessons on doing business. */
export const LessonsCard = memo(function LessonsCard({
  lessons,
}: {
  lessons: Figures<{ items: Lesson[] }>;
}) {
  const { items } = lessons;
  // The list is also empty before the first load and after a first load that failed, so the card
  // stays hidden then too and shows no error.
  if (items.length === 0) return null;
  return (
    <FiguresCard
      figures={lessons}
      CardTitleComponent={
        <CardHead title="生意课堂" link="全部" onPress={() => Page.jump(lessonsPage)} />
      }
    >
      {items.map(({ id, name }, index) => (
        <Touchable
          key={id}
          onPress={() => Page.jump(`${lessonsPage}#/docs/${encodeURIComponent(id)}`)}
          style={[local.row, index > 0 && styles.bt]}
        >
          <Text numberOfLines={1} style={local.name}>
            {name}
          </Text>
          <Text style={local.learn}>学习</Text>
          <Glyph name="chevron-right" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
      ))}
    </FiguresCard>
  );
});

const local = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 44, marginHorizontal: 12 },
  name: { flex: 1, fontSize: 14, color: Theme.TEXT_COLOR },
  learn: { marginLeft: 8, fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
});
