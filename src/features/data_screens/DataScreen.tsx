import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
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
import type { Scope } from './scope';

interface DataScreenProps {
  scope: Scope;
  title: string;
  /** Adds the name of the current shop or of the current district to the title. */
  titleWithNameOf?: 'shop' | 'district';
  /** What the button in the title bar changes: the shop or the district. Null hides the button. */
  switchTarget?: 'shop' | 'district' | null;
  /** Shows a bar in which a manager chooses the shop. */
  hasShopBar?: boolean;
  /** Choices above the figures that don't scroll, such as the period. */
  bar?: ReactNode;
  /** Notes above the figures, such as the time of the last sale. */
  captions?: string[];
  /** The figures that are loaded again when the user pulls the screen down. */
  refreshes?: Figures[];
  /** Set if the children are a list, which scrolls by itself. */
  hasList?: boolean;
  children: ReactNode;
}

/** The frame of every data screen. */
export function DataScreen({
  scope,
  title,
  titleWithNameOf,
  switchTarget = scope.dashboard,
  hasShopBar,
  bar,
  captions = [],
  refreshes,
  hasList,
  children,
}: DataScreenProps) {
  const name = titleWithNameOf && scope[titleWithNameOf]?.nickname;
  useSceneBar({
    title: name ? `${title}-${name}` : title,
    right: switchTarget && <SwitchButton target={switchTarget} />,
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
            refreshControl={refreshes && pullToRefresh(...refreshes)}
          >
            {children}
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

/** The caption for figures that are updated once a day. */
export const dailyCaption: string = ShopDataConstants.LAST_SALES_TIME_DEFAULT;

/** The caption with the time of the last sale. */
export const timeCaption = (lastSalesTime?: string | null) =>
  lastSalesTime ? `最后的订单时间: ${Formatter.formatDateTime(lastSalesTime)}` : dailyCaption;

export const daysCaption = ({ startDate, endDate }: { startDate: string; endDate: string }) =>
  `所选时间为: ${startDate}至${endDate}`;

const pickers = {
  shop: { label: '切换门店', icon: <ImageIcon.ChangeStore />, picker: shopSelectScene },
  district: { label: '切换分区', icon: <ImageIcon.ChangeDistrict />, picker: districtSelectScene },
};

function SwitchButton({ target }: { target: keyof typeof pickers }) {
  const router = useRouter();
  const { label, icon, picker } = pickers[target];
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
