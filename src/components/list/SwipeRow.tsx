import { type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { ScrollView } from './ScrollView';

interface SwipeRowProps {
  /** The buttons that a swipe uncovers. A press on one also moves the row back. */
  actions: { text: string; color: string; onPress: () => void }[];
  /** The row. It is as wide as the window. */
  children: ReactNode;
}

const ACTION_WIDTH = 72;

/** A row that is swiped to the left to show its actions. */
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
        <Touchable
          key={text}
          onPress={() => {
            // Not animated: a scene that `onPress` opens would stop the animation halfway.
            row.current?.scrollTo({ x: 0, animated: false });
            onPress();
          }}
          style={[local.action, { backgroundColor: color }]}
        >
          <Text style={local.text}>{text}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const local = StyleSheet.create({
  action: { ...styles.layoutCenterCenter, width: ACTION_WIDTH },
  text: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.WHITE },
});
