/*
 * Opens a help page from below, with its content looked up in `HelpTopics` by the topic key that
 * the route passes.
 */
import { HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { HelpTopics } from './help_topics';

interface HelpTopicPopupProps {
  params: { topic: keyof typeof HelpTopics };
}

export const HelpTopicPopup = ({ params }: HelpTopicPopupProps) => (
  <HelpTopicPage {...HelpTopics[params.topic]} numbered />
);

export const helpTopicScene = scene({
  key: 'helper',
  screen: HelpTopicPopup,
  ...fromBelow,
});
