import type { ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { Touchable } from '../buttons/Touchable';
import { type TrackableProps, trackedPress } from '../buttons/tracked_press';
import { Glyph } from '../icon/Glyph';
import { ErrorIndicator, type ErrorIndicatorProps } from '../loading/ErrorIndicator';
import { LoadFailed } from '../loading/LoadFailed';
import { LoadingView } from '../loading/LoadingView';
import { renderSlot, type Slot } from '../slot';
import { Text } from '../text/Text';

interface HelperProps {
  params: { topic: string };
}

export interface CardProps {
  /** The slice whose loading state the body shows. Without a slice the children are always shown. */
  store?: { error?: Failure; loading?: boolean; loaded?: boolean };
  title?: string;
  /** A small text at the right end of the title row. */
  secondTitle?: string;
  /** Colour of the mark before the title. */
  color?: string;
  hideTitle?: boolean;
  /** A help topic, opened by a help icon in the title row. */
  helperId?: string;
  /** The scene that shows the help topic. By default the scene "helper" of the mini app. */
  helperScene?: Scene<HelperProps>;
  /** Drawn in place of the titles and the help icon. */
  CardTitleComponent?: Slot | null;
  CardHeaderComponent?: Slot | null;
  CardFooterComponent?: Slot | null;
  CardLoadingComponent?: Slot | null;
  /** Drawn when the first loading has failed. With null, a failed refresh isn't shown either. */
  CardErrorComponent?: Slot<Pick<ErrorIndicatorProps, 'message' | 'onRetry' | 'style'>> | null;
  onReload?: () => void;
  shadow?: boolean;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  /** Style of the title row. */
  titleStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/** A white panel with a title. Its body may show the loading state of a slice. */
export function Card({
  store,
  title,
  secondTitle,
  color = '#FF5C8C',
  hideTitle = false,
  helperId,
  helperScene,
  CardTitleComponent,
  CardHeaderComponent,
  CardFooterComponent,
  CardLoadingComponent = <LoadingView style={local.state} />,
  CardErrorComponent = ErrorIndicator,
  onReload,
  shadow = true,
  style,
  bodyStyle,
  titleStyle,
  titleTextStyle,
  onLayout,
  children,
}: CardProps) {
  const isLoaded = !store || !!store.loaded;
  const hasLoadFailed = !isLoaded && !!store.error;
  const hasRefreshFailed = isLoaded && !!store?.error;
  return (
    <View style={[local.card, shadow && local.shadow, style]} onLayout={onLayout}>
      {!hideTitle && (
        <View style={[local.titleRow, titleStyle]}>
          <View style={[local.mark, { backgroundColor: color }]} />
          {renderSlot(CardTitleComponent) ?? (
            <>
              <Text
                numberOfLines={1}
                accessibilityRole="header"
                style={[local.title, titleTextStyle]}
              >
                {title}
              </Text>
              {!!secondTitle && (
                <Text numberOfLines={1} style={local.secondTitle}>
                  {secondTitle}
                </Text>
              )}
              {!!helperId && <HelpButton topic={helperId} scene={helperScene} />}
            </>
          )}
        </View>
      )}
      {renderSlot(CardHeaderComponent)}
      <View style={bodyStyle}>
        {hasLoadFailed
          ? renderSlot(CardErrorComponent, {
              message: store.error,
              onRetry: onReload,
              style: local.state,
            })
          : store?.loading && renderSlot(CardLoadingComponent)}
        {isLoaded && children}
        {hasRefreshFailed && CardErrorComponent && <LoadFailed onRetry={onReload} />}
      </View>
      {renderSlot(CardFooterComponent)}
    </View>
  );
}

interface HelpButtonProps extends Omit<TrackableProps, 'onPress'> {
  topic: string;
  scene?: Scene<HelperProps>;
  color?: string;
}

export function HelpButton({ topic, scene, color = '#158efe', ...tracked }: HelpButtonProps) {
  const router = useRouter();
  const help = { params: { topic } };
  const open = () => (scene ? router.open(scene, help) : router.open('helper', help));
  return (
    <Touchable
      accessibilityLabel="数据解读"
      hitSlop={10}
      onPress={trackedPress({ ...tracked, onPress: open })}
      style={local.help}
    >
      <Glyph name="help-circle" size={20} color={color} />
    </Touchable>
  );
}

const local = StyleSheet.create({
  card: {
    margin: 8,
    borderRadius: 5,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#dadada',
    backgroundColor: Theme.WHITE,
  },
  shadow: { boxShadow: '0 0 4px #cdcdcd' },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 33,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#dadada',
  },
  mark: { alignSelf: 'stretch', width: 5, borderTopLeftRadius: 6 },
  title: { flex: 1, marginHorizontal: 10, fontSize: 16, color: '#636363' },
  secondTitle: { marginRight: 10, fontSize: 12, color: '#636363' },
  help: { marginRight: 10 },
  state: { flexGrow: 1, padding: Theme.PADDING_LG },
});
