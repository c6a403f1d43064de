import { BusinessArticleDetail } from '../../../articles/BusinessArticleDetail';
import { article, studyHome } from '../../../articles/documents';
import { styles } from '../../../shell/common/styles';
import { miniApp } from '../../../shell/mini_app';
import { shopPickerScene, staffShell } from '../../../workbench/staff_shell';
import { SuperAdminHome } from './screens/SuperAdminHome';

/** For the super administrator of a retailer. */
export default miniApp({
  ...staffShell,
  reducers: { ...staffShell.reducers, studyHome, article },
  scenes: [
    { key: 'home', screen: SuperAdminHome, hideNavBar: true },
    {
      key: 'article',
      title: '详情',
      screen: BusinessArticleDetail,
      navBarStyle: styles.newNavBarStyle,
    },
    shopPickerScene,
  ],
});
