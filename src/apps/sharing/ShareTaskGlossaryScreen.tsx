/*
 * Registers a scene under the key `helper` whose screen draws nothing, whatever the topic.
 */
import { scene } from '../../shell/router/router';

interface Props {
  params: { topic: string };
}

function ShareTaskGlossaryScreen(_: Props) {
  return null;
}

export const shareTaskGlossaryScene = scene({
  key: 'helper',
  title: '名词解释',
  screen: ShareTaskGlossaryScreen,
  hideNavBar: true,
  fromBelow: true,
});
