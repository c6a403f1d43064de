import { articleScene } from '../../../articles/BusinessArticleDetail';
import { bossHelpScene } from '../../../boss/BossHelpScreen';
import { bossPart } from '../../../boss/boss_part';
import { signSmsScene } from '../../../boss/SignSmsNotice';
import { smartAssistantScene } from '../../../boss/SmartAssistantScreen';
import { todoHistoryScene } from '../../../boss/TodoHistoryScreen';
import { shopPickerScene } from '../../../components/ShopPickerModal';
import { targetHelperScene } from '../../../month_target/TargetHelperScreen';
import { miniApp } from '../../../shell/mini_app';
import { staffShell } from '../../../workbench/staff_shell';
import { BossV3MainScreen } from './BossV3MainScreen';
import { creditSummaryPart } from './store/credit_summary';
import { logoutPart } from './store/logout';

/** The store boss's app of the third generation. */
export default miniApp({
  parts: [bossPart, creditSummaryPart, logoutPart],
  sceneProps: staffShell.sceneProps,
  fillsContext: true,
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
