import { scopePart } from '#features/own_shops/scope.ts';
import { miniApp } from '#shell/mini_app.tsx';
import { routes } from '#shell/routes.ts';
import { openPlusHomeScene } from './screens/OpenPlusHome';
import { customerPart } from './store/customer';
import { guidesPart } from './store/guides';
import { openingPart } from './store/opening';

/** Guides open PLUS for customers who can't do it themselves. */
export default miniApp({
  parts: [scopePart, customerPart, openingPart, guidesPart],
  reducers: { routes },
  scenes: [openPlusHomeScene],
});
