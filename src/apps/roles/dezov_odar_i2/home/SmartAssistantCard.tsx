/*
 * Loads the organisation's configuration and lists its unfinished items in a checklist card.
 * Pressing a row jumps to a help article, while the card's own link opens the configuration
 * screen.
 */
import { useDispatch } from 'react-redux';
import { config } from '../../../../boss/assistant';
import { ConfigActions } from '../../../../boss/boss_groups';
import { NoviceTaskRow } from '../../../../novice_tasks/NoviceTaskRow';
import { urlAppend } from '../../../../shell/common/url';
import { useLaunch } from '../../../../shell/mini_app';
import { useRouter } from '../../../../shell/router/hooks';
import { Page } from '../../../../shell/services/page';
import { useLoaded } from '../../../../store/hooks';
import { ChecklistCard } from './ChecklistCard';

/** What is still to be set up, each with the article that explains it. */
export function SmartAssistantCard() {
  const dispatch = useDispatch();
  const router = useRouter();
  const { staff } = useLaunch();
  // The first load and the reload use this same action, so both ask for the same organisation.
  const request = ConfigActions.loadConfig({ orgCode: staff.retailer.code });
  const store = useLoaded({ config }, request);
  const { unfinished } = store.result;
  // An empty list means that nothing is left to do only once it has loaded. Until then the card
  // stays, so that it can show the loading or offer a reload after a failure.
  if (store.loaded && !unfinished.length) return null;
  return (
    <ChecklistCard
      title="智能助手"
      store={store}
      open={unfinished.length}
      rows={unfinished}
      drawRow={({ config_name, article_id, link }, isLast) => (
        <NoviceTaskRow
          key={config_name}
          label={config_name}
          action="去配置"
          isLast={isLast}
          onPress={() =>
            Page.jump(
              urlAppend('/rn.html?app=HelpCenterArticleApp', {
                id: article_id,
                url: link,
                from_app: 'dezovodari2',
              }),
            )
          }
        />
      )}
      onOpenAll={() => router.open('config')}
      onReload={() => dispatch(request)}
    />
  );
}
