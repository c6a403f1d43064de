import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { LoadEmptyView } from '../loading/LoadEmptyView';
import { ImageAutoSize } from '../picture/ImageAutoSize';
import { ImageShow } from '../picture/ImageShow';
import { Text } from '../text/Text';
import { type HtmlBlock, html2json, isInline } from './html2json';

export interface HtmlTextProps {
  content?: string | null;
  /** Shows only the beginning. */
  showSimple?: boolean;
}

/** Shows an HTML article with native texts and pictures. A pressed picture opens in the full-screen viewer. */
export function HtmlText({ content, showSimple }: HtmlTextProps) {
  const [shownImage, showImage] = useState<number | null>(null);
  const { blocks, images } = useMemo(
    () => withImages(html2json(content, showSimple)),
    [content, showSimple],
  );
  const closeViewer = () => showImage(null);
  if (blocks.length === 0) return <LoadEmptyView message="暂无内容..." />;
  return (
    <View>
      {blocks.map((block, index) => (
        <HtmlRow key={index} block={block} onPressImage={showImage} />
      ))}
      {shownImage !== null && (
        <ImageShow images={images} imgIndex={shownImage} visibleImgView={closeViewer} />
      )}
    </View>
  );
}

/** Sets the `imageIndex` of the pictures among the blocks, and lists the pictures for the viewer. */
export function withImages(blocks: HtmlBlock[]) {
  const images: { url: string }[] = [];
  const numbered = blocks.map((block) => {
    if (block.tag !== 'img') return block;
    images.push({ url: String(block.content) });
    return { ...block, imageIndex: images.length - 1 };
  });
  return { blocks: numbered, images };
}

interface HtmlRowProps {
  block: HtmlBlock;
  /** Called with the `imageIndex` of a pressed picture. */
  onPressImage?: (index: number) => void;
  /** Lets a text inherit the styles of its paragraph and of all elements in between, not only of the nearest one. */
  inherit?: boolean;
}

/** One block of an article. */
export function HtmlRow({ block, onPressImage, inherit = false }: HtmlRowProps) {
  const { imageIndex } = block;
  if (imageIndex === undefined || !onPressImage)
    return <BlockContent {...block} inherit={inherit} />;
  return (
    <Touchable
      accessibilityLabel={`查看第${imageIndex + 1}张图片`}
      onPress={() => onPressImage(imageIndex)}
    >
      <ImageAutoSize source={{ uri: String(block.content) }} />
    </Touchable>
  );
}

function BlockContent({ style, content, inherit }: HtmlBlock & { inherit: boolean }) {
  // Texts are always drawn by `drawWords`, so a string is the address of a picture here.
  if (typeof content === 'string') return <ImageAutoSize source={{ uri: content }} />;
  return (
    <View>
      {groupLines(content).map((line, index) =>
        Array.isArray(line) ? (
          <Text key={index} style={[local.line, { marginTop: style?.marginTop }]}>
            {line.map((block, position) => drawWords(block, style, inherit, position))}
          </Text>
        ) : (
          <BlockContent key={index} {...line} inherit={inherit} />
        ),
      )}
    </View>
  );
}

const hasOnlyText = ({ tag, content }: HtmlBlock): boolean =>
  isInline(tag) && (typeof content === 'string' || content.every(hasOnlyText));

/** Puts adjacent blocks of text into a common array, as they are drawn in one line. Other blocks stay single. */
function groupLines(blocks: HtmlBlock[]): (HtmlBlock | HtmlBlock[])[] {
  const lines: (HtmlBlock | HtmlBlock[])[] = [];
  for (const block of blocks) {
    const lastLine = lines.at(-1);
    if (!hasOnlyText(block)) lines.push(block);
    else if (Array.isArray(lastLine)) lastLine.push(block);
    else lines.push([block]);
  }
  return lines;
}

/** Draws the texts of a block. `inherit` is explained at `HtmlRowProps`. */
function drawWords(
  { content, style }: HtmlBlock,
  outerStyle: TextStyle | undefined,
  inherit: boolean,
  key: number,
): ReactNode {
  if (typeof content !== 'string') {
    const innerStyle = inherit ? { ...outerStyle, ...style } : style;
    return content.map((block, position) => drawWords(block, innerStyle, inherit, position));
  }
  return (
    <Text key={key} style={[outerStyle, style]}>
      {content}
    </Text>
  );
}

const local = StyleSheet.create({
  line: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_LG,
    color: Theme.TEXT_COLOR,
  },
});
