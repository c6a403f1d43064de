import { type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Press } from '../buttons/Press';
import { Text } from '../text/Text';
import { ScrollView } from './ScrollView';

interface SwipeRowProps {
  /** They come out from under the right edge, and go back after a press. */
  actions: { text: string; color: string; onPress: () => void }[];
  /** As wide as the window. */
  children: ReactNode;
}

const ACTION_WIDTH = 72;

/** A row that is drawn to the left for what can be done with it. */
export function SwipeRow({ actions, children }: SwipeRowProps) {
  const row = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  return (
    <ScrollView
      ref={row}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      snapToOffsets={[0, ACTION_WIDTH * actions.length]}
    >
      <View style={{ width }}>{children}</View>
      {actions.map(({ text, color, onPress }) => (
        <Press
          key={text}
          onPress={() => {
            // At once: the scene that it opens would stop the movement.
            row.current?.scrollTo({ x: 0, animated: false });
            onPress();
          }}
          style={[local.action, { backgroundColor: color }]}
        >
          <Text style={local.text}>{text}</Text>
        </Press>
      ))}
    </ScrollView>
  );
}

const local = StyleSheet.create({
  action: { ...styles.layoutCenterCenter, width: ACTION_WIDTH },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.WHITE },
});
