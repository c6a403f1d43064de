import { shareTaskGlossaryScene } from '#apps/sharing/ShareTaskGlossaryScreen.tsx';
import type { GlossaryTopic } from '#apps/sharing/share_task_glossary.ts';
import { HelpButton } from '#components/layout/Card.tsx';

interface HelpProps {
  topic: GlossaryTopic;
  /** Where it stands, for the usage analytics. */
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
