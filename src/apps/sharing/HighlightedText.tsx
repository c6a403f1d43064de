/*
 * Renders a text whose parts in braces get a colour of their own, while the braces themselves
 * disappear.
 */
import { Text, type TextProps } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface HighlightedTextProps extends TextProps {
  /** Words in braces are highlighted: "还差{3}人". */
  text: string;
}

export const HighlightedText = ({ text, ...props }: HighlightedTextProps) => (
  <Text {...props}>
    {text.split(/\{(.*?)\}/).map((part, index) => {
      // A capture group makes `split` keep the captured parts, at the odd indexes: "还差{3}人" gives
      // "还差", "3" and "人".
      const isInBraces = index % 2 === 1;
      return isInBraces ? (
        <Text key={index} style={highlight}>
          {part}
        </Text>
      ) : (
        part
      );
    })}
  </Text>
);

const highlight = { color: Theme.IMPORTANT_COLOR };
