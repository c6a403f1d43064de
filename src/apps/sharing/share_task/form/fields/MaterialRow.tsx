/*
 * Draws one row of a material list: the picture or a text in its place, the name, the buttons
 * below it and two arrows at the side. The row keeps no state; each press goes straight to a
 * callback of the parent, which owns the list and its order. Which controls appear depends on the
 * callbacks passed and on `disabled`.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { ShareImageMaterial } from '#features/share_tasks/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface MaterialRowProps {
  image: ShareImageMaterial;
  /**
   * Hides the remove and edit buttons, but leaves the arrows visible in a lighter grey and without
   * effect. The picture can still be opened.
   */
  disabled?: boolean;
  onOpen: () => void;
  onRemove: () => void;
  onEdit?: () => void;
  /**
   * Left out when the row can't move that way. The arrow then gives way to an empty space.
   */
  onUp?: () => void;
  onDown?: () => void;
}

/** One picture of a task, with the buttons to change, remove and move it. */
export function MaterialRow({
  image: { image_url, name, title },
  disabled,
  onOpen,
  onRemove,
  onEdit,
  onUp,
  onDown,
}: MaterialRowProps) {
  // `||` rather than `??`, so that an empty `name` also falls back to `title`.
  const text = name || title;
  return (
    <View style={local.row}>
      {image_url ? (
        <Touchable accessibilityLabel="查看图片" onPress={onOpen}>
          <Image source={{ uri: image_url }} style={local.picture} resizeMode="cover" />
        </Touchable>
      ) : (
        <View style={[local.picture, styles.layoutCenterCenter]}>
          <Text style={local.nothing}>暂无图片</Text>
        </View>
      )}
      <View style={local.middle}>
        <Text numberOfLines={2} style={local.name}>
          {text}
        </Text>
        {!disabled && (
          <View style={local.buttons}>
            <Button plain size="mini" text="删除" onPress={onRemove} />
            {onEdit && <Button plain size="mini" text="编辑" onPress={onEdit} />}
          </View>
        )}
      </View>
      <View style={local.arrows}>
        <Arrow up disabled={disabled} onPress={onUp} />
        <Arrow disabled={disabled} onPress={onDown} />
      </View>
    </View>
  );
}

/**
 * Without `onPress` it draws a blank view 24 high, the size of the glyph. The other arrow
 * therefore keeps its place in the centred column.
 */
const Arrow = ({
  up,
  disabled,
  onPress,
}: {
  up?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}) =>
  onPress ? (
    <Touchable
      accessibilityLabel={up ? '上移' : '下移'}
      disabled={disabled}
      hitSlop={10}
      onPress={onPress}
    >
      <Glyph
        name={up ? 'arrow-up-circle-outline' : 'arrow-down-circle-outline'}
        size={24}
        color={disabled ? Theme.GRAY_4 : Theme.GRAY_6}
      />
    </Touchable>
  ) : (
    <View style={local.noArrow} />
  );

const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  picture: {
    width: 78,
    height: 100,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_2,
  },
  nothing: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  middle: { flex: 1, justifyContent: 'space-between', marginHorizontal: Theme.PADDING_MD },
  name: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_SM },
  arrows: { justifyContent: 'center', gap: Theme.PADDING_LG },
  noArrow: { height: 24 },
});
