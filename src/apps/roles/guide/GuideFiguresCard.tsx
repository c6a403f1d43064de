import type { ComponentProps } from 'react';
import { FiguresCard } from '#features/data_screens/figures.tsx';
import { helpTopicScene } from '#features/product_sharing/HelpTopicPopup.tsx';

/** A card of figures whose help icon opens the help for shopping guides. */
export const GuideFiguresCard = (props: ComponentProps<typeof FiguresCard>) => (
  <FiguresCard helperScene={helpTopicScene} {...props} />
);
