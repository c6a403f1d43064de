/*
 * Shows what a guide has earned by sharing group purchases, above a paged list of the products to
 * share. Rewards and products come from two separate slices, and one reload function renews both.
 * The channel tabs filter the products; until one is tapped, the first channel counts as current.
 * Each product card reports its taps back here, where they open one of two popups shared by all
 * cards: the poster with the guide's code, or the explanation of the rewards.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { HelpButton } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type StaffRecord, useLaunch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { SalesTip } from '../SalesTip';
import { SharePosterPopup, type SharePosterPopupRef } from '../statistics/SharePosterPopup';
import { DistributionRulesPopup, type DistributionRulesPopupRef } from './DistributionRulesPopup';
import {
  type DistributionFigures,
  type DistributionProduct,
  DistributionProductAction,
  distribution,
  distributionProducts,
} from './distribution';
import { ProductCard } from './ProductCard';
import { RewardCarousel } from './RewardCarousel';

/** The guide's rewards for sharing group purchases, and the products to share. */
export function DistributionHomeScreen() {
  const dispatch = useDispatch();
  const { staff, mainHost } = useLaunch();
  // Both popups are mounted once, below the list, and opened through their refs with the data of
  // the tapped product.
  const poster = useRef<SharePosterPopupRef>(null);
  const rules = useRef<DistributionRulesPopupRef>(null);
  // Stays undefined until the user taps a tab, which is distinct from the channel that is shown as
  // current.
  const [chosenChannel, setChosenChannel] = useState<Id>();

  const rewards = useLoaded(distribution, {});
  // The query takes `chosenChannel`, not the derived `channel`. The latter turns from undefined
  // into the first id as soon as the channels arrive, which would change the query although the
  // user did nothing.
  const products = useLoaded(distributionProducts, { channelId: chosenChannel });
  // Serves the list both as its load and as its refresh, so that the rewards in the header are
  // renewed together with the products.
  const reload = () => {
    rewards.reload();
    // Unlike a refresh, this also updates the channels.
    dispatch(distributionProducts.load({ channelId: chosenChannel }));
  };
  // The channels stay on the screen while the products of another channel load.
  const { channels } = useSlice(distributionProducts);
  // The tapped channel, or else the first one. With channels 7 and 9 and no tap, this is 7: its
  // tab is highlighted and page 2 is requested for it. Without channels it is undefined and no
  // tabs are drawn.
  const channel = chosenChannel ?? channels[0]?.id;

  // Memoised so that the list gets the same function while staff and host stay the same. The refs
  // need no place in the dependencies, because they are read only at the tap. The optional rewards
  // are passed on as they are; the popup replaces undefined ones with 0.
  const drawProduct = useCallback(
    ({ item }: { item: DistributionProduct }) => (
      <ProductCard
        product={item}
        onShare={() => poster.current?.show(posterPath(item, staff), mainHost, item.id)}
        onExplain={() =>
          rules.current?.show({
            one: item.kol_level_one_reward,
            two: item.kol_level_two_reward,
            self: item.kol_self_buy_reward,
          })
        }
      />
    ),
    [staff, mainHost],
  );
  // The rewards and tabs are the list's header, so they scroll away with the products. The popups
  // stay outside the list.
  return (
    <View style={styles.navBodyStyle}>
      <SimplePagedList
        store={products}
        load={reload}
        refresh={reload}
        // A further page must name its channel, even if the user hasn't chosen one.
        loadMore={() =>
          dispatch(
            DistributionProductAction.loadMoreDistributionProduct(channel, products.page + 1),
          )
        }
        empty="没有找到符合条件的商品"
        itemView={drawProduct}
        ListHeaderComponent={
          <ProductsHead
            rewards={rewards.item}
            channels={channels}
            channel={channel}
            onChoose={setChosenChannel}
          />
        }
      />
      <SharePosterPopup ref={poster} />
      <DistributionRulesPopup ref={rules} />
    </View>
  );
}

/** The path of the poster with the guide's code, by which the guide earns the reward. */
const posterPath = ({ id }: DistributionProduct, staff: StaffRecord) =>
  urlAppend(`/free/velora/group/group_activity/${encodeURIComponent(id)}.png`, {
    base: 0,
    user_id: staff.id,
    org_code: staff.org.code,
  });

interface ProductsHeadProps {
  /**
   * Null while there are no figures; the carousel is drawn all the same, with dashes for its
   * counts.
   */
  rewards: DistributionFigures | null;
  /**
   * If empty, the whole row of tabs is left out.
   */
  channels: { id: Id; name: string }[];
  /** The channel whose products are listed. */
  channel?: Id;
  onChoose: (channel: Id) => void;
}

/** The rewards and the channels, above the products. */
const ProductsHead = ({ rewards, channels, channel, onChoose }: ProductsHeadProps) => (
  <>
    <SalesTip period="today" />
    <RewardCarousel figures={rewards} />
    {channels.length > 0 && (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={local.channels}>
        <PlainTabs
          options={channels.map(({ id, name }) => ({ label: name, value: id }))}
          chosen={channel}
          onChoose={onChoose}
          style={local.row}
          tabStyle={local.channel}
          chosenStyle={local.current}
          textStyle={local.name}
          chosenTextStyle={local.currentName}
        />
      </ScrollView>
    )}
    <View style={local.head}>
      <Text accessibilityRole="header" style={local.title}>
        当前可分销商品
      </Text>
      <HelpButton topic="FXFXDQFXSP" />
    </View>
  </>
);

export const shareDistributionScene: Scene = {
  key: 'shareDistribution',
  title: '拼团分销',
  screen: DistributionHomeScreen,
};

/**
 * A tab has a transparent bottom border of the same width as the coloured one of the current tab,
 * so choosing a tab changes only a colour and moves nothing.
 */
const local = StyleSheet.create({
  channels: {
    flexGrow: 0,
    marginTop: 6,
    borderBottomWidth: 6,
    borderBottomColor: Theme.GRAY_2,
    backgroundColor: Theme.WHITE,
  },
  row: { flexDirection: 'row', paddingHorizontal: 8 },
  channel: {
    ...styles.layoutCenterCenter,
    height: 44,
    marginHorizontal: 8,
    borderBottomWidth: 2,
    borderBottomColor: Theme.TRANSPARENT,
  },
  current: { borderBottomColor: Theme.DEPUTY_COLOR },
  name: { fontSize: 14, color: Theme.TEXT_COLOR },
  currentName: { color: Theme.DEPUTY_COLOR },
  head: { ...styles.layoutRowSpaceBetweenCenter, height: 40, paddingLeft: 12 },
  title: { fontSize: 15, fontWeight: '600', color: Theme.TEXT_COLOR },
});
