import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles, Theme } from '#shell/common/index.ts';

interface DemoScreenProps {
  title: string;
  backgroundColor?: string;
  children: ReactNode;
}

/** The page of a demo, with a title bar and its sections. */
export function DemoScreen({
  title,
  backgroundColor = Theme.BACKGROUND_COLOR,
  children,
}: DemoScreenProps) {
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <NavBar title={title} />
      <ScrollView>{children}</ScrollView>
    </View>
  );
}

interface DemoBlockProps {
  title: string;
  desc?: string;
  /**
   * Indents the whole section. Otherwise only its title and description are indented, and cells take the full width.
   */
  padding?: boolean;
  children?: ReactNode;
}

/** A titled section of a demo. */
export function DemoBlock({ title, desc, padding = false, children }: DemoBlockProps) {
  return (
    <View style={[local.block, padding && local.inset]}>
      <Text style={[local.title, !padding && local.inset]}>{title}</Text>
      {!!desc && <DemoDesc padding={!padding}>{desc}</DemoDesc>}
      {children}
    </View>
  );
}

/** A line that explains a demo. */
export function DemoDesc({
  padding = false,
  children,
}: {
  padding?: boolean;
  children: ReactNode;
}) {
  return <Text style={[local.desc, padding && local.inset]}>{children}</Text>;
}

const local = StyleSheet.create({
  block: { paddingTop: Theme.PADDING_LG, alignItems: 'flex-start' },
  inset: { paddingHorizontal: Theme.H_SPACING_LG },
  title: {
    paddingBottom: Theme.V_SPACING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  desc: {
    paddingBottom: Theme.V_SPACING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
