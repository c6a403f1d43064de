import { miniApp } from '#frame/mini_app.tsx';
import { bindWizardScene } from './screens/SpeakerBindWizard';
import { speakerListScene } from './screens/SpeakerDeviceList';
import { resultScene } from './screens/SpeakerResultScreen';
import { sampleScene } from './screens/SpeakerSetupVideo';
import { bindingPart } from './store/binding';
import { speakers } from './store/devices';
import { shops } from './store/speaker_shops';

/** Manages the speakers that announce payments in the shops. Each speaker is bound to a payment code and a shop. */
export default miniApp({
  parts: [speakers, shops, bindingPart],
  scenes: [speakerListScene, bindWizardScene, resultScene, sampleScene],
});
