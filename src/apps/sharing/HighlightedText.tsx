import { Text, type TextProps } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface MarkedProps extends TextProps {
  /** The parts in braces are highlighted: "还差{3}人". */
  text: string;
}

/** A text with highlighted words or figures. */
export const Marked = ({ text, ...props }: MarkedProps) => (
  <Text {...props}>
    {text.split(/\{(.*?)\}/).map((part, index) =>
      index % 2 ? (
        <Text key={index} style={marked}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

const marked = { color: Theme.IMPORTANT_COLOR };
