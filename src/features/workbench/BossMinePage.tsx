/*
 * Draws the boss's page from two sources: the `mine` slice with counters and staff data, and the
 * allowance of text messages for the same `org.code`. Until the counters arrive, a notice takes
 * the whole page. Afterwards header, counters and menu stay, and an error only adds a retry above
 * the counters. `load` serves the first visit and the retries, `refresh` the pull.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { PullToRefresh } from '#components/list/PullToRefresh.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { Dudod } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { useLoad, useLoaded, useSlice } from '#store/hooks.ts';
import { noteAllowance } from '../sms_allowance/sms_allowance';
import { MineActions, mine } from './mine';
import {
  MineHeader,
  MineMenu,
  type MineMenuProps,
  MineNotice,
  type MinePageProps,
} from './mine_pieces';

interface BossMinePageProps extends MinePageProps {
  /** Whether a press on the number of product bundles opens the list of bundles. */
  canOpenBundles?: boolean;
  /** What menu entries do instead of opening their link, by code. */
  actions?: MineMenuProps['actions'];
  /** Shown below the menu, even if the page fails to load. */
  children?: ReactNode;
}

/** The personal page of the store boss, with the retailer's counters. */
export function BossMinePage({
  canOpenBundles = true,
  actions,
  children,
  ...props
}: BossMinePageProps) {
  const { org, phone } = useLaunch().staff;
  const dispatch = useDispatch();
  const router = useRouter();
  // Two requests fill this slice, so there can be an error although the counters are loaded.
  const { refreshing, error, staffsInfo, tranOptions: counters } = useSlice(mine);
  const query = { org_code: org.code };
  const smsAllowance = useLoaded(noteAllowance, query);
  // The user may come back from buying text messages.
  useSceneReturn(smsAllowance.refresh);
  // While this is undefined the menu shows no note. The check below compares with `undefined`,
  // because a count of 0 is falsy too and has to show the used-up text.
  const { sms_count } = smsAllowance.result;
  const load = () => {
    dispatch(MineActions.loadMine(query));
    dispatch(MineActions.getStaffsLogo({ code: org.code, phone }));
    // `useLoaded` loads the allowance by itself, so it is asked for again here just when it
    // failed. A retry after a failed picture leaves a loaded allowance alone.
    if (smsAllowance.error) smsAllowance.reload();
  };
  // Unlike `load`, this asks for the allowance even if it is there, and leaves out the logo
  // request.
  const refresh = () => {
    dispatch(MineActions.refreshMine(query));
    smsAllowance.refresh();
  };
  useLoad(load);
  // During the first load there is no error, so the children stay away; after a failure they
  // appear below the notice. An empty list of counters is truthy and goes on to the full page.
  if (!counters) {
    return (
      <>
        <MineNotice error={error} onRetry={load} />
        {!!error && children}
      </>
    );
  }
  // The caller's `actions` are spread after the two of this page, so an entry with the same code
  // replaces the page's own.
  return (
    <View style={styles.fill}>
      <MineHeader {...props} staffsInfo={staffsInfo} />
      <ScrollView refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}>
        {!!error && <LoadFailed onRetry={load} />}
        <View style={local.counters}>
          {counters.map(({ label, number, url }) => {
            // Only the counter of the product bundles has a `url`.
            const canOpen = !!url && canOpenBundles;
            return (
              <Touchable
                key={label}
                accessibilityRole={canOpen ? 'button' : undefined}
                disabled={!canOpen}
                onPress={() => {
                  // `url` is the key of a scene, not a web address. A disabled counter takes no
                  // press, so `url` is present here.
                  router.open(url);
                  Dudod.uploadDudodInfo('visit_package_list');
                }}
                style={local.counter}
              >
                <Text style={[styles.number, local.number]}>{number}</Text>
                <Text style={local.label}>{label}</Text>
              </Touchable>
            );
          })}
        </View>
        <MineMenu
          {...props}
          actions={{
            'preparations-attention-to-us': () => router.open('attention'),
            'hqt-retailer-preparations-app': ({ url }) =>
              Page.jump(urlAppend(url, { hideTab: true })),
            ...actions,
          }}
          notes={{
            'note-recharge': sms_count === undefined ? null : <SmsAllowance count={sms_count} />,
          }}
        />
        {children}
      </ScrollView>
    </View>
  );
}

/**
 * A negative count is treated like 0: both -3 and 0 give the used-up text.
 */
function SmsAllowance({ count }: { count: number }) {
  return count > 0 ? (
    <Text style={local.allowance}>剩余：{Formatter.formatNumberWithUnit(count)}条</Text>
  ) : (
    <Text style={[local.allowance, local.usedUp]}>已用完请尽快充值</Text>
  );
}

/**
 * Later styles win in the arrays above, so `usedUp` has to follow `allowance` to change its
 * colour.
 */
const local = StyleSheet.create({
  counters: {
    flexDirection: 'row',
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    paddingVertical: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  counter: { flex: 1, minHeight: 56, ...styles.layoutCenterCenter },
  number: { fontSize: 20, color: Theme.TEXT_COLOR },
  label: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  allowance: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CAPTION_TEXT_COLOR },
  usedUp: { color: Theme.DANGER_COLOR },
});
