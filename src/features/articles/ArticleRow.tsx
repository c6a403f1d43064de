/*
 * Draws one pressable list entry from the fields of a single document and keeps no state of its
 * own. The preview takes the first that exists of list picture, video cover and parsed text, so a
 * row shows just one of them. The price part depends on the restriction fields alone and may draw
 * nothing. What a press does is decided by the list that passes `onPress`.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ImageAutoSize } from '#components/picture/ImageAutoSize.tsx';
import { HtmlRow } from '#components/rich_text/HtmlText.tsx';
import { html2json } from '#components/rich_text/html2json.ts';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { ArticleTag } from './ArticleTag';
import type { BusinessDocument } from './documents';
import { LimitedOffer } from './LimitedOffer';
import { VideoCover } from './VideoCover';

interface ArticleRowProps {
  document: BusinessDocument;
  onPress: () => void;
}

/** An article in a list, with its picture, its video or the beginning of its text. */
export function ArticleRow({ document, onPress }: ArticleRowProps) {
  const { title, author } = document;
  return (
    <Touchable onPress={onPress} style={local.row}>
      <Text style={local.title}>{title}</Text>
      <Text style={local.author}>{author}</Text>
      <Preview {...document} />
      <View style={local.facts}>
        <Price {...document} />
        <Text style={local.count}>{document.master_browse_count}阅读</Text>
        <Text style={local.count}>{document.praise_count}点赞</Text>
      </View>
    </Touchable>
  );
}

function Preview({ list_image, video, content }: BusinessDocument) {
  const { contentHost } = useLaunch();
  // The picture wins over the video: a document with both shows the picture. An empty `list_image`
  // counts as none.
  if (list_image) {
    return <ImageAutoSize source={{ uri: pictureAddress(list_image, contentHost) }} />;
  }
  // `VideoCover` handles no press, so a press here goes to the row and does not start the video.
  if (video) return <VideoCover pictureUrl={video.snapshot_url} />;
  return <Beginning content={content} />;
}

function Beginning({ content }: { content: string }) {
  // Parsing is repeated only when the content changes, not each time the row renders.
  const blocks = useMemo(() => html2json(content, true), [content]);
  return blocks.map((block, index) => <HtmlRow key={index} block={block} />);
}

function Price({ restriction_type, restriction_params }: BusinessDocument) {
  if (restriction_type === 'free') {
    return (
      <ArticleTag
        label="免费"
        color={Theme.ACCENT_COLOR}
        backgroundColor="rgba(255, 145, 0, 0.12)"
      />
    );
  }
  // An unknown or missing type draws no price at all.
  if (restriction_type !== 'charge') return null;
  // With cost 5 and no `free`, the row shows ￥5. With `free` set, it shows the 限免 tag and the
  // crossed-out ￥5 with the end date.
  if (!restriction_params?.free) {
    return <Text style={[styles.number, local.price]}>￥{restriction_params?.cost}</Text>;
  }
  return (
    <>
      <ArticleTag label="限免" />
      <LimitedOffer {...restriction_params} />
    </>
  );
}

const local = StyleSheet.create({
  row: {
    paddingVertical: Theme.PADDING_LG,
    marginHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  title: { fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: Theme.TEXT_COLOR },
  author: { marginTop: 4, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Theme.H_SPACING_SM,
    marginTop: 12,
  },
  price: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.PRICE_COLOR },
  count: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
});
