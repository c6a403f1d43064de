import { noteAllowance } from '#features/sms_allowance/sms_allowance.ts';
import { minePart } from '#features/workbench/mine.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { noteRechargeHomeScene } from './screens/NoteRechargeHome';
import { rechargeFailureScene, rechargeSuccessScene } from './screens/recharge_results';
import { smsPart } from './store/sms';

/** The retailer's text messages: balance, usage and recharges. */
export default miniApp({
  // `minePart` tells whether the retailer has an SMS gateway of its own.
  parts: [minePart, noteAllowance, smsPart],
  // The payment sheet opens the success and the failure scene by their keys.
  scenes: [noteRechargeHomeScene, rechargeSuccessScene, rechargeFailureScene],
});
