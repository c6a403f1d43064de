/*
 * Shows what the figures of a card mean, as a sheet that other cards open through `DataCard`. The
 * texts of the topics come from the `helps` slice, where the route's `topic` picks one. This
 * component dispatches a load only when the user retries after an error. `Topic` lays out the
 * chosen text with `Section` and `LabelledText`, which take care of missing parts.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SheetBar } from '#components/bars/SheetBar.tsx';
import { Card, type CardProps } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import type { HelpTopic } from './records';
import { helps } from './shop_data';
import { ShopDataActions } from './shop_data_actions';

/**
 * `topic` must match a key of the loaded texts exactly, otherwise `datas` is shown, and without
 * `datas` a line saying that there is no explanation.
 */
interface DataHelperModalProps {
  params: {
    /** The code of the topic, such as "MDXST". */
    topic: string;
    /** Shown if the back-end has no text for the topic. */
    datas?: HelpTopic;
  };
}

/** Explains the figures of a card. */
export function DataHelperModal({ params: { topic, datas } }: DataHelperModalProps) {
  // `request` is the load the slice remembers; a retry takes its `app` from there because the
  // route parameters do not carry it.
  const { data, loading, error, request } = useSlice(helps);
  const dispatch = useDispatch();
  // The `!` relies on the failed load having left its request in the slice. Call this only from
  // the error view.
  const reload = () => dispatch(ShopDataActions.HelpsAction.loadHelps(request!.app as string));
  // Means no more than "not loading and not failed". Loading view, error view and content exclude
  // each other through these two values.
  const isLoaded = !loading && error == null;
  // The slice's text wins over `datas`. While loading or after an error this is undefined, even if
  // `datas` was given, so the sheet has no title then.
  const explanation = isLoaded ? (data[topic] ?? datas) : undefined;
  return (
    <View style={local.page}>
      <SheetBar title={explanation?.scene?.column_name} />
      {loading && <LoadingView />}
      {!loading && error != null && (
        <ErrorIndicator message={error} onRetry={reload} style={local.error} />
      )}
      {isLoaded && (
        <ScrollView contentContainerStyle={[local.content, styles.safeAreaBottom(8)]}>
          {explanation ? <Topic {...explanation} /> : <Text style={local.title}>暂无数据解读</Text>}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * `scene` is renamed to `usage` because the router's `scene` function is imported under the same
 * name. `||` replaces an empty text as well as a missing one. The columns are numbered from 1, so
 * index 0 shows "1.".
 */
function Topic({ scene: usage, columns }: HelpTopic) {
  return (
    <>
      <Section title="使用场景">
        <Text style={local.text}>{usage?.column_spec || '暂无'}</Text>
      </Section>
      <Section title="数据解读及注意事项">
        {columns.length === 0 && <Text style={[local.text, local.none]}>暂无</Text>}
        {columns.map(({ column_name, column_spec, column_algorithm, memo }, index) => (
          <View key={index} style={local.column}>
            <Text style={[local.text, local.number]}>{`${index + 1}.`}</Text>
            <View style={local.body}>
              <Text style={local.text}>{`${column_name ?? ''}: ${column_spec ?? ''}`}</Text>
              <LabelledText label="算法: " text={column_algorithm} />
              <LabelledText label="注释: " text={memo} />
            </View>
          </View>
        ))}
      </Section>
    </>
  );
}

/**
 * The header role lets screen readers announce the title as a heading and jump between sections.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={local.section}>
    <Text accessibilityRole="header" style={[local.title, local.heading]}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * Without a text nothing is drawn, not even the label, so a column lacking an algorithm or a memo
 * leaves no gap. The label is nested in the outer text so that both flow as one paragraph.
 */
const LabelledText = ({ label, text }: { label: string; text?: string }) =>
  text ? (
    <Text style={local.text}>
      <Text style={local.label}>{label}</Text>
      {text}
    </Text>
  ) : null;

/**
 * `fromBelow` is spread last, so its settings win over the fields above. In `DataCard` the order
 * is the reverse: the props follow `helperScene`, so a card can pass a scene of its own.
 */
export const dataHelperScene = scene({
  key: 'helper',
  screen: DataHelperModal,
  ...fromBelow,
});

/** A card of figures with a help icon, which opens their explanation. */
export const DataCard = (props: CardProps) => <Card helperScene={dataHelperScene} {...props} />;

/**
 * `number` has a fixed width and `body` takes the rest of the row, so wrapped lines align beneath
 * the text and not beneath the number.
 */
const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  error: { flex: 1 },
  content: { padding: 8 },
  section: { marginBottom: 16 },
  title: { fontSize: 14, color: '#24292e' },
  heading: {
    marginBottom: 8,
    paddingBottom: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#eaeaea',
  },
  none: { padding: 10 },
  column: { flexDirection: 'row', marginBottom: 8 },
  number: { width: 28 },
  body: { flex: 1 },
  text: { fontSize: 12, lineHeight: 16, color: '#4d4d4d' },
  label: { fontWeight: '700' },
});
