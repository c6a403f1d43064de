/*
 * Draws a white panel with one row per question: a numbered badge on the left, the title above its
 * answer on the right. A line separates the rows, so the first row has none. The titles serve as
 * React keys and must therefore differ within one list.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** Lists common questions with their answers, numbered from "Q1". */
export const Questions = ({ questions }: { questions: { title: string; contents: string }[] }) => (
  <View style={local.panel}>
    {questions.map(({ title, contents }, index) => (
      <View key={title} style={[local.row, index > 0 && styles.bt]}>
        <Text style={local.number}>Q{index + 1}.</Text>
        <View style={styles.fill}>
          <Text style={local.title}>{title}</Text>
          <Text style={local.text}>{contents}</Text>
        </View>
      </View>
    ))}
  </View>
);

/**
 * Without `alignSelf` the badge would stretch to the height of the answer beside it. Its
 * `minWidth` lines up the titles as long as the labels fit, and `overflow` lets the rounded
 * corners clip the background.
 */
const local = StyleSheet.create({
  panel: { paddingHorizontal: Theme.PADDING_LG, borderRadius: 10, backgroundColor: Theme.WHITE },
  row: { flexDirection: 'row', gap: Theme.PADDING_SM, paddingVertical: Theme.PADDING_MD },
  number: {
    alignSelf: 'flex-start',
    minWidth: 32,
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    textAlign: 'center',
    color: Theme.WHITE,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
  title: { fontSize: 15, fontWeight: '500', lineHeight: 22, color: Theme.TEXT_COLOR },
  text: { marginTop: 4, fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
});
