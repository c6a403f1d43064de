/*
 * Lets a retailer tick bundles within one service package at a time and order them. The packages
 * come from `productionList`; `useChoice` lays the user's ticks over the defaults in the loaded
 * data, and both the checkboxes and the bar at the bottom read from it. On confirming, the bar
 * checks the number, asks again if some of the bundles are already owned, and opens the scene that
 * sends the order. With the launch parameter `disabled`, the checkboxes and the bar are left out,
 * so the page only displays.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Tag } from '#components/layout/Tag.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { BundleCard } from '#features/product_bundles/BundleCard.tsx';
import {
  type PackageBundle,
  productionList,
  type ServicePackage,
} from '#features/product_bundles/product_bundles.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useFormScene, useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded } from '#store/hooks.ts';
import { buildSystemScene } from './BuildSystemPage';
import { findOwnedBundles, subscriptionOf } from './build_system';

/**
 * The alert isn't awaited, so the callers can end with `return showMessage(...)` and get
 * undefined.
 */
const showMessage = (message: string) => void Notification.alert({ message, okText: '确定' });

/** A retailer chooses the bundles that its system is built from. */
function BundleChooserPage() {
  const { staff, params } = useLaunch();
  const isReadOnly = !!params.disabled;
  const store = useLoaded(productionList, { org_code: staff.org.code });
  const packages = store.result;
  // An index into `packages`, which may point past the end: with `tab` at 2 and two packages left,
  // the one at index 1 is shown. The tab bar gets its position from `current` and not from `tab`,
  // so it marks the package that is really shown.
  const [tab, setTab] = useState(0);
  // After a refresh there may be fewer packages than before.
  const current = packages[tab] ?? packages.at(-1);
  const choice = useChoice(packages);
  // A form scene isn't refreshed automatically, so the ticks stay.
  useFormScene();
  // The check of `current` is repeated inside because JSX children are evaluated before
  // `LoadedView` decides what to show. With no packages, reading `current.description` would
  // throw.
  return (
    <LoadedView store={store} isEmpty={!current} empty="没有找到符合条件的产品包套餐">
      {current && (
        <View style={styles.fullScreen}>
          <View style={local.tabs}>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={local.allTabs}
            >
              <NavigationTabs
                tabs={packages.map(({ name }, index) => ({ label: name, index }))}
                currentTab={packages.indexOf(current)}
                toggleTab={setTab}
                itemStyle={local.tab}
              />
            </ScrollView>
          </View>
          {!!current.description && <Text style={local.description}>{current.description}</Text>}
          <ScrollView
            style={styles.fill}
            contentContainerStyle={local.bundles}
            refreshControl={pullToRefresh(store)}
          >
            {current.special_packages.map((bundle) => (
              <View key={bundle.id}>
                {!!bundle.tip && <Text style={local.tip}>{bundle.tip}</Text>}
                <BundleCard
                  bundle={bundle}
                  mark={
                    !isReadOnly && (
                      <Checkbox
                        size={18}
                        value={choice.isTicked(current, bundle)}
                        disabled={bundle.alternative === 'disable'}
                        checkedColor={Theme.CORVAN_PRIMARY_COLOR}
                        style={local.check}
                        onPress={() => choice.toggle(current, bundle)}
                      />
                    )
                  }
                  note={<Advice {...bundle} />}
                />
              </View>
            ))}
          </ScrollView>
          {!isReadOnly && <ChoiceBar servicePackage={current} choice={choice} />}
        </View>
      )}
    </LoadedView>
  );
}

/** The ticked bundles of each service package. Loading the packages again resets the ticks. */
function useChoice(packages: ServicePackage[]) {
  // Keeps only what the user has changed, along with the array of packages that the changes belong
  // to.
  const [choice, setChoice] = useState({ packages, ticks: {} as Record<string, boolean> });
  // Compares by reference. Once the store delivers another array, the old ticks are ignored in
  // that very render, with no effect needed to clear them. This relies on the array staying the
  // same between loads.
  const ticks = choice.packages === packages ? choice.ticks : {};
  // Includes the package's id, so a bundle id that occurs in two packages has separate ticks, and
  // ticks survive a change of tabs.
  const keyOf = (servicePackage: ServicePackage, { id }: PackageBundle) =>
    `${servicePackage.id}/${id}`;
  // `??` lets a stored false win over the default. A bundle with `checked` true counts as ticked
  // until the user unticks it; then the entry is false and stays so, whereas `||` would bring the
  // default back.
  const isTicked = (servicePackage: ServicePackage, bundle: PackageBundle) =>
    ticks[keyOf(servicePackage, bundle)] ?? !!bundle.checked;
  const tickedBundles = (servicePackage: ServicePackage) =>
    servicePackage.special_packages.filter((bundle) => isTicked(servicePackage, bundle));
  return {
    isTicked,
    tickedBundles,
    toggle(servicePackage: ServicePackage, bundle: PackageBundle) {
      // Ends before any state is changed, so a press on a required bundle only shows the message.
      if (bundle.alternative === 'required')
        return showMessage('该产品包为必选产品包，无法取消选择');
      const isAdded = !isTicked(servicePackage, bundle);
      // The limit applies to adding only. With a `count` of 2 and two bundles ticked, a third is
      // refused, but either of the two can be unticked, as `isAdded` is false then. Defaults count
      // towards the limit as well.
      if (isAdded && tickedBundles(servicePackage).length >= servicePackage.count)
        return showMessage(`您只能选择${servicePackage.count}个产品包`);
      // Stores the current `packages` with the ticks, or the next render would discard them.
      // `ticks` is already empty if the packages have changed, so nothing outdated is carried
      // over.
      setChoice({ packages, ticks: { ...ticks, [keyOf(servicePackage, bundle)]: isAdded } });
    },
  };
}

function Advice({ alternative, recommend }: PackageBundle) {
  if (alternative === 'required')
    return (
      <Tag type="danger" style={local.advice}>
        必选
      </Tag>
    );
  // The recommendation shows only on bundles that the user is free to choose; a required one has
  // returned above.
  if (alternative !== 'optional' || !recommend) return null;
  return (
    <Tag color={Theme.CORVAN_PRIMARY_COLOR} style={local.advice}>
      推荐
    </Tag>
  );
}

interface ChoiceBarProps {
  servicePackage: ServicePackage;
  /**
   * The object made by the page's `useChoice`. Calling the hook again in the bar would create
   * separate ticks.
   */
  choice: ReturnType<typeof useChoice>;
}

function ChoiceBar({ servicePackage, choice }: ChoiceBarProps) {
  const { org } = useLaunch().staff;
  const router = useRouter();
  const { count } = servicePackage;
  // Counts the shown package alone. Ticks made in other packages are kept but don't enter this
  // order.
  const bundles = choice.tickedBundles(servicePackage);
  const ifStillHere = useStillHere();
  const [submit, isSubmitting] = useAsyncAction(async () => {
    // Checks only for too few bundles; going over `count` by a press is prevented in `toggle`.
    if (bundles.length < count) return showMessage(`请选择${count}个产品包`);
    // If they can't be loaded, the order goes on without the question.
    const ownedBundles = await ifStillHere(findOwnedBundles(org.code, bundles).catch(() => []));
    // An empty list, whether nothing is owned or the loading failed, leads straight to the order.
    if (ownedBundles.length > 0) {
      const names = ownedBundles.map(({ name }) => name).join('、');
      const message = `您已开通：${names}。\n继续将再次订购所选的产品包，确定要继续吗？`;
      // Declining ends the action here; the page and its ticks stay as they are.
      if (!(await Notification.confirm({ message, okText: '再次订购' }))) return;
    }
    // Nothing has been ordered up to this point. The opened scene sends the subscription when it
    // loads, so all questions must come before this line.
    router.open(buildSystemScene, { params: subscriptionOf(org, servicePackage, bundles) });
  });
  return (
    <ActionBar>
      <Text style={local.count}>
        您已选择
        <Text style={[styles.number, local.figures]}>
          {' '}
          {bundles.length}/{count}
        </Text>
      </Text>
      <Button
        round
        color={Theme.CORVAN_PRIMARY_COLOR}
        loading={isSubmitting}
        text="确认选择"
        onPress={() => submit()}
      />
    </ActionBar>
  );
}

export const bundleChooserScene = scene({
  key: 'productionList',
  title: '选择产品包',
  screen: BundleChooserPage,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  advice: { alignSelf: 'center' },
  tabs: { backgroundColor: Theme.CORVAN_PRIMARY_COLOR },
  allTabs: { minWidth: '100%' },
  tab: { flexBasis: 'auto', paddingHorizontal: Theme.PADDING_LG },
  description: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CORVAN_PRIMARY_COLOR,
    backgroundColor: 'rgba(81,126,255,0.08)',
  },
  bundles: { padding: Theme.PADDING_MD },
  tip: {
    marginBottom: Theme.V_SPACING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.DANGER_COLOR,
  },
  check: { marginRight: Theme.PADDING_SM },
  count: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  figures: { fontSize: Theme.FONT_SIZE_LG, color: Theme.CORVAN_PRIMARY_COLOR },
});
