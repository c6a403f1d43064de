/*
 * Registers a help page that hides the navigation bar and shows the glossary entry picked by the
 * `topic` parameter, whose properties are spread into `HelpTopicPage` with numbering turned on.
 */
import { HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { scene } from '#shell/router/router.ts';
import { type GlossaryTopic, ShareTaskGlossary } from './share_task_glossary';

interface ShareTaskGlossaryScreenProps {
  params: { topic: GlossaryTopic };
}

/** Explains the figures of a screen. */
const ShareTaskGlossaryScreen = ({ params }: ShareTaskGlossaryScreenProps) => (
  <HelpTopicPage {...ShareTaskGlossary[params.topic]} numbered />
);

export const shareTaskGlossaryScene = scene({
  key: 'helper',
  title: '名词解释',
  screen: ShareTaskGlossaryScreen,
  hideNavBar: true,
  fromBelow: true,
});
