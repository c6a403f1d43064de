import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { ArrowLink } from '../buttons/ArrowLink';
import { Text } from '../text/Text';
import { HelpButton } from './Card';

interface CardHeadProps {
  title: string;
  /** Drawn beside the title. */
  children?: ReactNode;
  /** Text of the link at the right end. */
  link: string;
  /** Called by the link. */
  onPress: () => void;
  /** A help topic, opened by a help icon. */
  topic?: string;
}

/** A title with a link at the right end, for the `CardTitleComponent` of a card. */
export const CardHead = ({ title, children, link, onPress, topic }: CardHeadProps) => (
  <View style={local.head}>
    <Text accessibilityRole="header" style={local.title}>
      {title}
    </Text>
    {children}
    <View style={styles.fill} />
    <ArrowLink text={link} onPress={onPress} style={local.link} />
    {!!topic && <HelpButton topic={topic} />}
  </View>
);

const local = StyleSheet.create({
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 10 },
  title: { fontSize: 16, color: '#636363' },
  link: { marginRight: 8 },
});
