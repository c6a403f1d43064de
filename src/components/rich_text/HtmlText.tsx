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

/** Shows an article in HTML with native texts and pictures. Pressed pictures open over the whole screen. */
export function HtmlText({ content, showSimple }: HtmlTextProps) {
  const [shownImage, showImage] = useState<number | null>(null);
  const { blocks, images } = useMemo(
    () => withImages(html2json(content, showSimple)),
    [content, showSimple],
  );
  if (blocks.length === 0) return <LoadEmptyView message="暂无内容..." />;
  return (
    <View>
      {blocks.map((block, index) => (
        <HtmlRow key={index} block={block} onPressImage={showImage} />
      ))}
      {shownImage !== null && (
        <ImageShow images={images} imgIndex={shownImage} visibleImgView={() => showImage(null)} />
      )}
    </View>
  );
}

/** Numbers the pictures among the blocks, and lists them for the viewer. */
export function withImages(blocks: HtmlBlock[]) {
  const images: { url: string }[] = [];
  const numbered = blocks.map((block) =>
    block.tag === 'img'
      ? { ...block, imageIndex: images.push({ url: String(block.content) }) - 1 }
      : block,
  );
  return { blocks: numbered, images };
}

interface HtmlRowProps {
  block: HtmlBlock;
  /** Called with the `imageIndex` of a pressed picture. */
  onPressImage?: (index: number) => void;
  /** Lets a text inherit the styles of all elements around it, not only of the nearest one. */
  inherit?: boolean;
}

/** One block of an article, for lists with many blocks. */
export function HtmlRow({ block, onPressImage, inherit = false }: HtmlRowProps) {
  const { imageIndex } = block;
  if (imageIndex === undefined || !onPressImage) return <Element {...block} inherit={inherit} />;
  return (
    <Touchable
      accessibilityLabel={`查看第${imageIndex + 1}张图片`}
      onPress={() => onPressImage(imageIndex)}
    >
      <ImageAutoSize source={{ uri: String(block.content) }} />
    </Touchable>
  );
}

function Element({ style, content, inherit }: HtmlBlock & { inherit: boolean }) {
  if (typeof content === 'string') return <ImageAutoSize source={{ uri: content }} />;
  return (
    <View>
      {lines(content).map((line, index) =>
        Array.isArray(line) ? (
          <Text key={index} style={[local.line, { marginTop: style?.marginTop }]}>
            {line.map((block, position) => words(block, style, inherit, position))}
          </Text>
        ) : (
          <Element key={index} {...line} inherit={inherit} />
        ),
      )}
    </View>
  );
}

const isInLine = ({ tag, content }: HtmlBlock): boolean =>
  isInline(tag) && (typeof content === 'string' || content.every(isInLine));

/** Groups blocks that belong to the same line of text. */
function lines(blocks: HtmlBlock[]): (HtmlBlock | HtmlBlock[])[] {
  const all: (HtmlBlock | HtmlBlock[])[] = [];
  for (const block of blocks) {
    const last = all.at(-1);
    if (!isInLine(block)) all.push(block);
    else if (Array.isArray(last)) last.push(block);
    else all.push([block]);
  }
  return all;
}

/** Draws a text with its own style and that of the element around it. */
function words(
  { content, style }: HtmlBlock,
  outer: TextStyle | undefined,
  inherit: boolean,
  key: number,
): ReactNode {
  const look = inherit ? { ...outer, ...style } : style;
  if (typeof content !== 'string') {
    return content.map((block, position) => words(block, look, inherit, position));
  }
  return (
    <Text key={key} style={[outer, style]}>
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
