import { Text, type TextProps } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';

interface MarkedProps extends TextProps {
  /** What stands in braces is marked: "还差{3}人". */
  text: string;
}

/** A text in which some words or figures stand out. */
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
