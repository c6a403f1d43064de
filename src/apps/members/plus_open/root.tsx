import { scope } from '#features/own_shops/scope.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { openPlusHomeScene } from './screens/OpenPlusHome';
import { customerPart } from './store/customer';
import { guidesPart } from './store/guides';
import { openPlus, updateMember } from './store/opening';

/** Here a guide finds a customer by phone, and opens PLUS for them. */
export default miniApp({
  parts: [scope, customerPart, updateMember, openPlus, guidesPart],
  scenes: [openPlusHomeScene],
});
