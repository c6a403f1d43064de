import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Helper } from '#shell/common/helper.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { type IconShape, IconTable } from './icon_table';

export type SvgIconName = keyof typeof IconTable;

export interface SvgIconProps {
  name?: SvgIconName;
  /** Edge length as a number in points or a text in rpx. By default the width in `style`. */
  size?: number | string;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon of the kit. Screen readers skip it: the element around it needs a text or a label. */
function Icon({ name, size, color = Theme.TEXT_COLOR, style }: SvgIconProps) {
  const edge = typeof size === 'string' ? Helper.rpx(size) : (size ?? widthOf(style));
  const shape: IconShape | undefined = name && IconTable[name];
  // An unknown name leaves an empty space.
  const { path, viewportSize } = shape ?? { path: [], viewportSize: 1 };
  return (
    <View style={[styles.layoutColumnCenterCenter, { width: edge, height: edge }, style]}>
      <Svg width={edge} height={edge} viewBox={`0 0 ${viewportSize} ${viewportSize}`} aria-hidden>
        {[path].flat().map((data, i) => (
          <Path key={i} d={data} fill={color} />
        ))}
      </Svg>
    </View>
  );
}

function widthOf(style: StyleProp<ViewStyle>): number {
  const width = StyleSheet.flatten(style)?.width;
  return typeof width === 'number' ? width : Theme.ICON_SIZE_MD;
}

const names = Object.keys(IconTable) as SvgIconName[];
const shortcuts = Object.fromEntries(
  names.map((name) => [name, (props: SvgIconProps) => <Icon name={name} {...props} />]),
) as Record<SvgIconName, typeof Icon>;

/** `<SvgIcon name="Close" />`, or in short `<SvgIcon.Close />`. `SvgIcon.icons` is the table of all icons. */
export const SvgIcon = Object.assign(Icon, shortcuts, { icons: IconTable });
