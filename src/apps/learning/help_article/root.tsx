import { StyleSheet, View } from 'react-native';
import { askToConfigure } from '#apps/learning/help_articles/ask_to_configure.ts';
import {
  type HelpArticleProps,
  HelpArticleScreen,
  helpArticleScene,
} from '#apps/learning/help_articles/HelpArticleScreen.tsx';
import { helpArticle } from '#apps/learning/help_articles/help_articles.ts';
import { BackButton } from '#components/bars/BackButton.tsx';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { BackHandler } from '#shell/services/device.ts';

/** The `from_app` of links from the boss's list of unfinished tasks. */
const BOSS_APP = 'dezovodari2';

/** Shows the article of the link. The articles that it recommends open in this scene too, with an `id`. */
function LinkedArticleScreen(props: Partial<HelpArticleProps>) {
  const { id, url, from_app } = useLaunch().params;
  const isTask = from_app === BOSS_APP && !props.id;
  return (
    <View style={styles.fill}>
      <HelpArticleScreen {...props} id={props.id ?? id} />
      {isTask && (
        <View style={[local.foot, styles.safeAreaInsetBottom]}>
          <Button block round type="primary" text="去完成" onPress={() => askToConfigure(url)} />
        </View>
      )}
    </View>
  );
}

/** One help article, opened by a link. */
export default miniApp({
  parts: [helpArticle],
  scenes: [
    {
      ...helpArticleScene,
      screen: LinkedArticleScreen,
      left: <BackButton color={lightBar.titleStyle.color} onPress={BackHandler.exitApp} />,
    },
  ],
});

const local = StyleSheet.create({
  foot: { margin: Theme.PADDING_MD },
});
