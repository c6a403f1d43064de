import type { StyleProp, TextStyle } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Notification } from '#shell/services/notification.ts';

interface EllipsisWordProps {
  word?: string;
  style?: StyleProp<TextStyle>;
}

/** Cuts a text to one line. A press shows the whole text. */
export const EllipsisWord = ({ word = '', style }: EllipsisWordProps) => (
  <Touchable
    // The blank title replaces the default "提示".
    onPress={() => Notification.alert({ title: ' ', message: word, okText: '确认' })}
    style={styles.fill}
  >
    <Text numberOfLines={1} style={style}>
      {word}
    </Text>
  </Touchable>
);
