import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { insets } from './insets';
import { Screen } from './screen';
import { Theme } from './theme';

const directions = { Row: 'row', Column: 'column' } as const;
const distributions = {
  Start: 'flex-start',
  End: 'flex-end',
  Center: 'center',
  SpaceBetween: 'space-between',
  SpaceAround: 'space-around',
} as const;
const alignments = {
  Start: 'flex-start',
  End: 'flex-end',
  Center: 'center',
  Stretch: 'stretch',
} as const;

type LayoutName =
  `layout${keyof typeof directions}${keyof typeof distributions}${keyof typeof alignments}`;

/** All layouts by direction, `justifyContent` and `alignItems`: `layoutRowStartCenter`, `layoutColumnEndStretch`, … */
const layouts = {} as Record<LayoutName, ViewStyle>;
for (const [direction, flexDirection] of Object.entries(directions)) {
  for (const [distribution, justifyContent] of Object.entries(distributions)) {
    for (const [alignment, alignItems] of Object.entries(alignments)) {
      const name = `layout${direction}${distribution}${alignment}` as LayoutName;
      layouts[name] = { flexDirection, justifyContent, alignItems };
    }
  }
}

const page = { flex: 1, backgroundColor: Theme.BACKGROUND_COLOR } satisfies ViewStyle;

const barText = { color: Theme.PRIMARY_TEXT_COLOR } satisfies TextStyle;
const barTitle = {
  ...barText,
  fontSize: Theme.HEADING_FONT_SIZE,
  fontWeight: '500',
} satisfies TextStyle;

/** Styles of all mini apps. Styles that depend on the phone are getters, because the window may change. */
export const styles = {
  ...layouts,
  layoutRow: { flexDirection: 'row' } satisfies ViewStyle,
  layoutColumn: { flexDirection: 'column' } satisfies ViewStyle,
  layoutCenterCenter: { justifyContent: 'center', alignItems: 'center' } satisfies ViewStyle,
  /** Takes the remaining space. */
  fill: { flex: 1 } satisfies ViewStyle,
  /** Adds space above, between and below the groups of a form or record. */
  groups: { gap: Theme.PADDING_MD, paddingVertical: Theme.PADDING_MD } satisfies ViewStyle,

  get screenHeight() {
    return { height: Screen.height, backgroundColor: Theme.BACKGROUND_COLOR };
  },
  // These four are equal, because a page only fills the space that the title bar and the tab bar leave.
  fullScreen: page,
  navBodyStyle: page,
  navBodyWithTabBarStyle: page,
  hasTabBarPage: page,
  get safeAreaInsetTop() {
    return { paddingTop: insets.top };
  },
  get safeAreaInsetBottom() {
    return { paddingBottom: insets.bottom };
  },
  /** Adds the height of the home indicator to the bottom padding of a view. */
  safeAreaBottom: (padding: number) => ({ paddingBottom: padding + insets.bottom }),

  // The scene router sets the height of the bar.
  navBarStyle: { backgroundColor: Theme.PRIMARY_COLOR, borderBottomWidth: 0 },
  /** In the colour of the partner host. */
  newNavBarStyle: { backgroundColor: Theme.CORVAN_PRIMARY_COLOR, borderBottomWidth: 0 },
  navBarTitleStyle: barTitle,
  navBarButtonIconStyle: { width: 24, height: 24, tintColor: Theme.PRIMARY_TEXT_COLOR },

  /** A title bar that a screen draws itself: a button at each end, and the label centred on the whole bar. */
  get titleBarStyle() {
    return {
      ...layouts.layoutRowSpaceBetweenCenter,
      height: Theme.NAV_BAR_HEIGHT,
      paddingTop: insets.top,
      backgroundColor: Theme.PRIMARY_COLOR,
    };
  },
  get titleBarLabelStyle() {
    return {
      ...barTitle,
      position: 'absolute',
      left: 72,
      right: 72,
      bottom: 0,
      lineHeight: Theme.NAV_BAR_HEIGHT - insets.top,
      textAlign: 'center',
    } satisfies TextStyle;
  },
  titleBarButtonStyle: {
    ...layouts.layoutRowCenterCenter,
    minWidth: 44,
    height: 44,
    paddingHorizontal: Theme.PADDING_LG,
  },
  titleBarButtonTextStyle: { ...barText, fontSize: Theme.FONT_SIZE_LG },

  get tabBarStyle() {
    return {
      height: 50 + insets.bottom,
      paddingBottom: insets.bottom,
      backgroundColor: Theme.WHITE,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: Theme.BORDER_COLOR,
    };
  },
  tabBarTabTextStyle: { fontSize: Theme.CAPTION_FONT_SIZE_XS, lineHeight: Theme.LINE_HEIGHT_XS },
  tabBarTabIconStyle: { width: 24, height: 24 },

  /** For pressed elements. */
  pressed: { opacity: 0.6 },
  /** Digits of the same width, so that amounts line up. */
  number: { fontWeight: '600', fontVariant: ['tabular-nums'] } satisfies TextStyle,
  /** A line at the top. */
  bt: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Theme.BORDER_COLOR },
};
