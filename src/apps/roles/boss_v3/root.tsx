import { bossHelpScene } from '#apps/roles/boss_home/BossHelpScreen.tsx';
import { bossPart } from '#apps/roles/boss_home/boss_part.ts';
import { signSmsScene } from '#apps/roles/boss_home/SignSmsNotice.tsx';
import { smartAssistantScene } from '#apps/roles/boss_home/SmartAssistantScreen.tsx';
import { todoHistoryScene } from '#apps/roles/boss_home/TodoHistoryScreen.tsx';
import { shopPickerScene } from '#components/picker/ShopPickerModal.tsx';
import { articleScene } from '#features/articles/BusinessArticleDetail.tsx';
import { targetHelperScene } from '#features/month_target/TargetHelperScreen.tsx';
import { miniApp } from '#frame/mini_app.tsx';
import { BossV3MainScreen } from './BossV3MainScreen';
import { creditSummary } from './store/credit_summary';
import { logoutPart } from './store/logout';

/** The third version of the app for store bosses. */
export default miniApp({
  parts: [bossPart, creditSummary, logoutPart],
  scenes: [
    { key: 'home', title: 'vure', screen: BossV3MainScreen, hideNavBar: true },
    smartAssistantScene,
    articleScene,
    todoHistoryScene,
    signSmsScene,
    bossHelpScene,
    targetHelperScene,
    shopPickerScene,
  ],
});
