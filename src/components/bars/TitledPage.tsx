import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Text } from '../text/Text';
import { StatusBarOn } from './StatusBarOn';

interface TitledPageProps {
  title: string;
  /** Stands at the left of the title. */
  button?: ReactNode;
  children?: ReactNode;
}

/** The page of a scene that comes up from below, whose title bar is its own. */
export const TitledPage = ({ title, button, children }: TitledPageProps) => (
  <View style={local.page}>
    <StatusBarOn color={Theme.PRIMARY_COLOR} />
    <View style={styles.titleBarStyle}>
      <Text accessibilityRole="header" style={styles.titleBarLabelStyle}>
        {title}
      </Text>
      {button}
    </View>
    {children}
  </View>
);

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
