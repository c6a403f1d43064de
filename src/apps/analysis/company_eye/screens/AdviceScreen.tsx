/*
 * Shows a rich text about one indicator, either the reasons for a weak value or the ways to
 * improve it. Two scenes share one component: a scene passes on the id it was opened with and adds
 * its own kind of advice. The screen then loads the definition by the company's code and that id.
 * The loaded record holds both texts, so the kind merely selects which heading and which field are
 * shown.
 */
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { HtmlText } from '#components/rich_text/HtmlText.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { dataIndicator } from '../indicators';

interface AdviceScreenProps {
  /** The id of the indicator's definition. */
  id?: Id;
  /**
   * Serves as the key of the scene, of the heading and of the field in the loaded record, so the
   * three must keep the same names.
   */
  advice: 'reason' | 'suggestion';
}

/**
 * The name is known only after loading, so these headings are built inside LoadedView, while the
 * title of the scene is fixed beforehand.
 */
const headings = {
  reason: (name: string) => `可能造成“${name}”的原因`,
  suggestion: (name: string) => `可以改善“${name}”的经营方案`,
};

/** Explains why an indicator may be weak, or how to improve it. */
function AdviceScreen({ id, advice }: AdviceScreenProps) {
  const { staff } = useLaunch();
  const definition = useLoaded(dataIndicator, { orgCode: staff.retailer.code, id });
  return (
    <View style={local.page}>
      <LoadedView store={definition}>
        {(indicator) => (
          <>
            <Text accessibilityRole="header" style={local.heading}>
              {headings[advice](indicator.name)}
            </Text>
            <ScrollView
              style={styles.fill}
              contentContainerStyle={[local.content, styles.safeAreaInsetBottom]}
              refreshControl={pullToRefresh(definition)}
            >
              <HtmlText content={indicator[advice]} />
            </ScrollView>
          </>
        )}
      </LoadedView>
    </View>
  );
}

/**
 * Binds the kind of advice to the scene, so that whoever opens it passes just the id.
 */
const adviceScene = (advice: AdviceScreenProps['advice'], title: string) =>
  scene({
    key: advice,
    title,
    screen: ({ id }: { id?: Id }) => <AdviceScreen id={id} advice={advice} />,
    ...lightBar,
  });

export const reasonScene = adviceScene('reason', '找原因');
export const suggestionScene = adviceScene('suggestion', '学方案');

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  heading: {
    padding: Theme.PADDING_LG,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
  content: { paddingHorizontal: Theme.PADDING_LG },
});
