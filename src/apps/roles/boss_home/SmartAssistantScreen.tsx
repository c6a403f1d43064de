/*
 * Shows how far the set-up of a retailer has come: the number of open entries at the top, then a
 * list of the open ones and one of the finished ones. `setupChecklist` supplies both lists through
 * `useLoaded`, and the button at the top dispatches a new check. While the store refreshes, the
 * screen is treated as not loaded. A press on an open entry goes to `openSetupHelp`; finished
 * entries only inform.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { ConfigActions } from '#features/boss_home/home_actions.ts';
import { NoviceTaskRow } from '#features/novice_tasks/NoviceTaskRow.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { type ChecklistItem, openSetupHelp, setupChecklist } from './assistant';

/** The checklist for setting up the retailer's business. */
export function SmartAssistantScreen() {
  const dispatch = useDispatch();
  const { staff } = useLaunch();
  // Used for loading and for the new check alike, so that both concern the same retailer.
  const query = { orgCode: staff.retailer.code };
  const store = useLoaded(setupChecklist, query);
  // Hides the old result while the checklist is checked again.
  const loaded = store.loaded && !store.refreshing;
  // The background comes first, so that the bar and the summary are painted over it. It reaches
  // 120 below the bar, where the white text of the summary needs it. `LoadedView` gets the store
  // with only `loaded` replaced, so the background and the content disappear together.
  return (
    <View style={styles.fullScreen}>
      {loaded && <View style={[local.background, { height: Theme.NAV_BAR_HEIGHT + 120 }]} />}
      <BackHeaderBar backgroundColor={Theme.CORVAN_PRIMARY_COLOR} pageTitle="智能助手" />
      <LoadedView store={{ ...store, loaded }}>
        {({ unfinished, finished }) => (
          <>
            <View style={local.summary}>
              <View>
                <Text style={local.onBrand}>待处理</Text>
                <Text style={local.onBrand}>
                  <Text style={[styles.number, local.count]}>{unfinished.length}</Text> 项
                </Text>
              </View>
              <Button
                round
                size="small"
                color={Theme.WHITE}
                textColor={Theme.CORVAN_PRIMARY_COLOR}
                text="重新检测"
                // Makes the back-end check every entry again.
                onPress={() => dispatch(ConfigActions.loadChecked(query))}
              />
            </View>
            <ScrollView contentContainerStyle={[local.lists, styles.safeAreaInsetBottom]}>
              <Checklist
                title="未完成配置"
                action="去配置"
                items={unfinished}
                onPress={openSetupHelp}
              />
              <Checklist title="已完成配置" action="已完成" items={finished} />
            </ScrollView>
          </>
        )}
      </LoadedView>
    </View>
  );
}

interface ChecklistProps {
  title: string;
  action: string;
  items: ChecklistItem[];
  /**
   * Left out for a list that is only to be read: its rows are then disabled.
   */
  onPress?: (item: ChecklistItem) => void;
}

function Checklist({ title, action, items, onPress }: ChecklistProps) {
  // Drops the whole card, so that no title stands over an empty list.
  if (!items.length) return null;
  // A row gets either a function bound to its own entry or undefined, never a function that does
  // nothing. `isLast` is true for one row alone: index 2 in a list of 3.
  return (
    <View style={local.card}>
      <Text accessibilityRole="header" style={local.title}>
        {title}
      </Text>
      {items.map((item, index) => (
        <NoviceTaskRow
          key={index}
          label={item.config_name}
          action={action}
          disabled={!onPress}
          isLast={index === items.length - 1}
          onPress={onPress && (() => onPress(item))}
        />
      ))}
    </View>
  );
}

/**
 * The screen draws its own `BackHeaderBar`, so the scene's bar has to be hidden, or there would be
 * two. The title is therefore written in both places.
 */
export const smartAssistantScene = scene({
  key: 'config',
  title: '智能助手',
  screen: SmartAssistantScreen,
  hideNavBar: true,
});

/**
 * `background` has no height here, because the component adds one that depends on the bar.
 */
const local = StyleSheet.create({
  background: {
    position: 'absolute',
    left: 0,
    right: 0,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  summary: {
    ...styles.layoutRowSpaceBetweenCenter,
    paddingHorizontal: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_MD,
  },
  onBrand: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.WHITE },
  count: { fontSize: 36 },
  lists: { gap: Theme.PADDING_SM, paddingHorizontal: Theme.PADDING_MD },
  card: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingTop: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
});
