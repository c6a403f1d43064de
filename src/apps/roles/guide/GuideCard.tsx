import type { ComponentProps } from 'react';
import { FiguresCard } from '../../../data_screens/figures';
import { helpTopicScene } from '../../../product_sharing/HelpTopicPopup';

/** A card of figures, which the guide's own topics explain. */
export const GuideCard = (props: ComponentProps<typeof FiguresCard>) => (
  <FiguresCard helperScene={helpTopicScene} {...props} />
);
