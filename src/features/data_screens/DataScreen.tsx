import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { ShopDataConstants } from '../shop_data/constants';
import { districtSelectScene, shopSelectScene } from '../shop_data/pickers';
import { ImageIcon } from '../shop_data/widgets/pictures';
import { ShopSelectBar } from '../shop_data/widgets/select_bars';
import type { Figures } from './figures';
import type { Reach, Scope } from './scope';

interface DataScreenProps {
  scope: Scope;
  title: string;
  /** Whose name follows the title. */
  named?: Reach;
  /** What the button in the bar changes; without it what the dashboard is about. */
  changes?: Reach | null;
  /** A manager chooses the shop on the screen. */
  hasShopBar?: boolean;
  /** Stays in place above the figures: the period and other choices. */
  bar?: ReactNode;
  /** Up to when the figures are counted, and of which days they are. */
  captions?: string[];
  /** Can be pulled down to load them again. */
  refreshes?: Figures[];
  /** The figures scroll on their own. */
  hasList?: boolean;
  children: ReactNode;
}

/** The frame of every screen of figures: whose they are, of when, and the figures below. */
export function DataScreen({
  scope,
  title,
  named,
  changes = scope.reach,
  hasShopBar,
  bar,
  captions = [],
  refreshes,
  hasList,
  children,
}: DataScreenProps) {
  const name = named && scope[named]?.nickname;
  useSceneBar({
    title: name ? `${title}-${name}` : title,
    right: changes && <ChangeButton changes={changes} />,
  });
  return (
    <View style={styles.fullScreen}>
      {hasShopBar && <ShopSelectBar shop={scope.shop} />}
      {bar}
      {captions.length > 0 && (
        <View style={local.captions}>
          {captions.map((caption) => (
            <Text key={caption} style={local.caption}>
              {caption}
            </Text>
          ))}
        </View>
      )}
      <LoadedView store={scope}>
        {hasList ? (
          children
        ) : (
          <ScrollView
            contentContainerStyle={styles.safeAreaInsetBottom}
            refreshControl={refreshes && drawRefresh(...refreshes)}
          >
            {children}
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

/** The caption of figures that are counted once a day. */
export const dailyCaption: string = ShopDataConstants.LAST_SALES_TIME_DEFAULT;

export const timeCaption = (lastSalesTime?: string | null) =>
  lastSalesTime ? `最后的订单时间: ${Formatter.formatDateTime(lastSalesTime)}` : dailyCaption;

export const daysCaption = ({ startDate, endDate }: { startDate: string; endDate: string }) =>
  `所选时间为: ${startDate}至${endDate}`;

const changeable = {
  shop: { label: '切换门店', icon: <ImageIcon.ChangeStore />, picker: shopSelectScene },
  district: { label: '切换分区', icon: <ImageIcon.ChangeDistrict />, picker: districtSelectScene },
};

function ChangeButton({ changes }: { changes: Reach }) {
  const router = useRouter();
  const { label, icon, picker } = changeable[changes];
  return (
    <NavBarButton accessibilityLabel={label} onPress={() => router.open(picker)}>
      {icon}
    </NavBarButton>
  );
}

const local = StyleSheet.create({
  captions: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    backgroundColor: '#FFF8E6',
  },
  caption: { fontSize: 12, lineHeight: Theme.LINE_HEIGHT_SM, color: '#4d4d4d' },
});
