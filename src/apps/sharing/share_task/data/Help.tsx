/*
 * Ties the general help button to the share-task glossary: `topic` picks the explanation, while
 * the scene and the usage event stay fixed, so `source` tells the buttons apart.
 */
import { HelpButton } from '#components/layout/Card.tsx';
import { shareTaskGlossaryScene } from './ShareTaskGlossaryScreen';
import type { GlossaryTopic } from './share_task_glossary';

interface HelpProps {
  topic: GlossaryTopic;
  /** Names the place of the button in the usage analytics. */
  source: string;
  color?: string;
}

export const Help = ({ topic, source, color }: HelpProps) => (
  <HelpButton
    topic={topic}
    scene={shareTaskGlossaryScene}
    event="share_task_data_description"
    properties={{ source }}
    color={color}
  />
);
