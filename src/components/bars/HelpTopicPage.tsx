/*
 * Draws help texts as titled sections of lines, either as a whole page with its own bar and close
 * button or as the bare scrolling text. The page keeps the title for its bar and passes everything
 * else on to the text, so both look the same inside.
 */
import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { ScrollView } from '../list/ScrollView';
import { Text } from '../text/Text';
import { TitleButton, TitledPage } from './TitledPage';

export interface HelpTopic {
  title: string;
  /**
   * Within a section the lines serve as their own React keys, so no two of them may be equal. A
   * missing or empty section title draws no header.
   */
  sections: { title?: string; contents: string[] }[];
}

/** A help page with its own title bar, for a scene that opens from below. */
export function HelpTopicPage({ title, ...text }: HelpTopic & HelpTextProps) {
  const router = useRouter();
  return (
    <TitledPage title={title} button={<TitleButton text="关闭" onPress={router.back} />}>
      <HelpText {...text} />
    </TitledPage>
  );
}

/**
 * Numbers start again at 1 in each section: two sections of two lines read 1, 2, 1, 2.
 */
interface HelpTextProps {
  sections: HelpTopic['sections'];
  /** Numbers the lines of each section. */
  numbered?: boolean;
}

/** The text of a help page, for a scene that already has a title bar. */
export const HelpText = ({ sections, numbered = false }: HelpTextProps) => (
  <ScrollView
    style={local.page}
    contentContainerStyle={[local.content, styles.safeAreaInsetBottom]}
  >
    {sections.map((section, index) => (
      <View key={index} style={local.section}>
        {!!section.title && (
          <Text accessibilityRole="header" style={local.title}>
            {section.title}
          </Text>
        )}
        {section.contents.map((text, line) => (
          <View key={text} style={local.line}>
            {numbered && <Text style={[local.text, local.number]}>{line + 1}.</Text>}
            <Text style={[local.text, styles.fill]}>{text}</Text>
          </View>
        ))}
      </View>
    ))}
  </ScrollView>
);

/**
 * The number has a fixed width, so the texts beside it line up, and a text that wraps stays clear
 * of the number column.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { paddingHorizontal: Theme.PADDING_LG },
  section: { marginTop: Theme.PADDING_LG },
  title: {
    marginBottom: Theme.V_SPACING_SM,
    paddingBottom: Theme.V_SPACING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  line: { flexDirection: 'row', marginBottom: Theme.V_SPACING_XS },
  number: { width: 20 },
  text: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
