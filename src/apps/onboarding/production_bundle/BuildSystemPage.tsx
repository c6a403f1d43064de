/*
 * Sends the order for the chosen bundles as soon as the page loads, then shows one of three views:
 * building, built, or an error with a retry. `build` drives all of them through `error` and
 * `isBuilt`, and serves both the first attempt and the retry. The change to "built" follows the
 * successful order after a fixed delay; the page doesn't ask for any progress in between. Only the
 * finished view offers the button that leads on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Utils } from '#shell/common/utils.ts';
import { scene } from '#shell/router/router.ts';
import type { RequestError } from '#shell/services/http.ts';
import { Page } from '#shell/services/page.ts';
import { useLoad } from '#store/hooks.ts';
import { saveErrorText } from '#store/submit.ts';
import { useSaving } from '#store/use_saving.ts';
import { type BundleSubscription, buildSystem } from './build_system';

/** How long the page still says "系统搭建中" after the order has succeeded. */
const BUILDING_SHOWN_MS = 2000;

/** Orders the chosen bundles, and shows that the system is being built from them. */
function BuildSystemPage({ params }: { params: BundleSubscription }) {
  const [send] = useSaving(buildSystem, { stay: true });
  const [isBuilt, setBuilt] = useState(false);
  const [error, setError] = useState<RequestError | null>(null);
  const build = async () => {
    // Clears the error of the last attempt, so a retry shows the building view again while the
    // order is under way.
    setError(null);
    const outcome = await send(params);
    if (outcome?.error) {
      // Copies the error and replaces only its message with the text meant for failed saves.
      // Returning here keeps `isBuilt` false, so a failed order can't reach the finished view.
      return setError({ ...outcome.error, message: saveErrorText(outcome.error, '') });
    }
    await Utils.delay(BUILDING_SHOWN_MS);
    setBuilt(true);
  };
  // `build` returns a promise that nobody waits for here; its result reaches the page through the
  // state.
  useLoad(() => void build());

  // Stands below the hooks, since React needs them to run in the same order on every render.
  if (error) return <ErrorIndicator message={error} onRetry={build} style={styles.fill} />;
  return (
    <View style={local.page}>
      <Glyph
        name={isBuilt ? 'storefront-outline' : 'store-cog'}
        size={142}
        color={Theme.CORVAN_PRIMARY_COLOR}
      />
      <Text style={local.title}>{isBuilt ? '搭建完成' : '系统搭建中'}</Text>
      <Text style={local.text}>
        {isBuilt ? '恭喜您，系统搭建已完成' : '正在搭建系统，请耐心等待'}
      </Text>
      {isBuilt && (
        <Button
          round
          color={Theme.CORVAN_PRIMARY_COLOR}
          text="一键开启栖枫之旅"
          style={local.button}
          onPress={() => Page.jump('/rn.html?app=DezovOdarI2')}
        />
      )}
    </View>
  );
}

export const buildSystemScene = scene({
  key: 'buildSystem',
  title: '系统搭建',
  screen: BuildSystemPage,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: 80, backgroundColor: Theme.WHITE },
  title: {
    marginTop: Theme.PADDING_LG,
    fontSize: Theme.HEADING_FONT_SIZE,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
  text: {
    marginTop: Theme.V_SPACING_SM,
    fontSize: Theme.BASE_FONT_SIZE,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  button: { marginTop: 40, minWidth: 220 },
});
