import type { ComponentProps } from 'react';
import { FiguresCard } from '#features/data_screens/figures.tsx';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';

/** A card of figures. Its help icon opens the topics for guides. */
export const GuideCard = (props: ComponentProps<typeof FiguresCard>) => (
  <FiguresCard helperScene={helpTopicScene} {...props} />
);
