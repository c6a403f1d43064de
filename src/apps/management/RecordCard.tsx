import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface RecordCardProps {
  name: string;
  /** The name with a label, such as "姓名：李娜". By default only the name. */
  title?: string;
  onPress: () => void;
  /** Opens the menu with further actions. */
  onMore?: (() => void) | false;
  /** Shown beside the title. */
  status?: ReactNode;
  children: ReactNode;
}

/** A shop or an account in a list. A press opens it. */
export function RecordCard({
  name,
  title = name,
  onPress,
  onMore,
  status,
  children,
}: RecordCardProps) {
  return (
    // An accessible card would hide the buttons in it from screen readers.
    <Touchable accessibilityRole="none" accessible={false} onPress={onPress} style={local.card}>
      <View style={local.head}>
        <Text numberOfLines={1} accessibilityRole="link" onPress={onPress} style={local.title}>
          {title}
        </Text>
        <View style={local.status}>{status}</View>
        {!!onMore && (
          <Touchable accessibilityLabel={`更多操作：${name}`} hitSlop={12} onPress={onMore}>
            <Glyph name="dots-horizontal" size={22} color={Theme.CAPTION_TEXT_COLOR} />
          </Touchable>
        )}
      </View>
      {children}
    </Touchable>
  );
}

const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_XS,
    marginTop: Theme.PADDING_SM,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowStartCenter, gap: 6 },
  title: {
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  status: { ...styles.layoutRowSpaceBetweenCenter, flexGrow: 1, gap: 6 },
});
