/*
 * Provides the common frame for short checklists on the home tab. The caller supplies the rows, a
 * function that draws one, and the load state, which goes on to `Card`. The header opens the full
 * list and gives the number of unfinished entries once the load is complete.
 */
import { Fragment, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { homeCardStyles } from '#apps/roles/home_card_styles.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card, type CardProps } from '#components/layout/Card.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface ChecklistCardProps<Row> extends Pick<CardProps, 'store' | 'onReload'> {
  title: string;
  /**
   * Passed separately because `rows` may include finished entries and is cut for display.
   */
  unfinishedCount: number;
  rows: Row[];
  /**
   * `isLast` refers to the rows shown, not to the whole list: of five rows, the third gets `true`.
   */
  drawRow: (row: Row, isLast: boolean) => ReactElement;
  onOpenAll: () => void;
}

const MAX_SHOWN = 3;

/** Shows the first three entries of a checklist, and a link to all. */
export function ChecklistCard<Row>({
  title,
  unfinishedCount,
  rows,
  drawRow,
  onOpenAll,
  ...card
}: ChecklistCardProps<Row>) {
  // A shorter list is shown whole, and an empty one leads to the empty view below.
  const shown = rows.slice(0, MAX_SHOWN);
  return (
    <Card
      {...card}
      hideTitle
      shadow={false}
      style={homeCardStyles.card}
      CardLoadingComponent={<LoadingView height={PLACEHOLDER_HEIGHT} />}
      CardHeaderComponent={
        <Touchable onPress={onOpenAll} style={local.head}>
          <Text style={[homeCardStyles.title, local.title]}>{title}</Text>
          <Text style={local.all}>
            查看全部
            {card.store?.loaded && (
              <>
                <Text style={local.count}>{unfinishedCount}</Text>项待办
              </>
            )}
          </Text>
          <Glyph name="chevron-right" size={18} color={Theme.CAPTION_TEXT_COLOR} />
        </Touchable>
      }
    >
      {shown.length ? (
        shown.map((row, index) => (
          <Fragment key={index}>{drawRow(row, index === shown.length - 1)}</Fragment>
        ))
      ) : (
        <LoadEmptyView style={local.empty} />
      )}
    </Card>
  );
}

/** The height of the card's content while it loads or has no entries. */
const PLACEHOLDER_HEIGHT = 150;

/**
 * `PLACEHOLDER_HEIGHT` must be declared above this call, which reads it as soon as the module
 * runs. The empty view shares it with the loading view, so the card keeps its size when a load
 * finds nothing.
 */
const local = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  title: { flex: 1 },
  all: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  count: { fontWeight: '600', color: Theme.IMPORTANT_COLOR },
  empty: { height: PLACEHOLDER_HEIGHT },
});
