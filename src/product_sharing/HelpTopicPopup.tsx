/*
 * A scene for help texts: `params.topic` picks an entry of `HelpTopics`, whose fields become the
 * props of a numbered `HelpTopicPage`.
 */
import { HelpTopicPage } from '../components/HelpTopicPage';
import { fromBelow, scene } from '../shell/router/router';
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
