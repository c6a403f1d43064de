import { noteAllowance } from '#features/sms_allowance/sms_allowance.ts';
import { minePart } from '#features/workbench/mine.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { noteRechargeHomeScene } from './screens/NoteRechargeHome';
import { rechargeFailureScene, rechargeSuccessScene } from './screens/recharge_results';
import { smsPart } from './store/sms';

/** The retailer's text messages: what is left, what they were used for, and more of them. */
export default miniApp({
  parts: [minePart, noteAllowance, smsPart],
  // The payment sheet names its results.
  scenes: [noteRechargeHomeScene, rechargeSuccessScene, rechargeFailureScene],
});
