import { miniApp } from '#frame/mini_app.tsx';
import { accountDetailsScene, amountUsedDetailedScene } from './screens/AccountDetailsScreen';
import { CreditHomeScreen } from './screens/CreditHomeScreen';
import { creditManageScene } from './screens/CreditManageScreen';
import { creditLinesPart } from './store/credit_lines';

/** The credit that banks grant to the legal persons of the retailer. */
export default miniApp({
  parts: [creditLinesPart],
  scenes: ({ params: { initialScene } }) => [
    { key: 'home', title: '我的额度', screen: CreditHomeScreen },
    { ...creditManageScene, initial: initialScene === 'financeManage' },
    { ...accountDetailsScene, initial: initialScene === 'bill' },
    // No screen opens this scene so far.
    amountUsedDetailedScene,
  ],
});
