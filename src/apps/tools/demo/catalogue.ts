/*
 * Holds the table of component demos: titled groups, each with the demos that belong to it. It is
 * plain data, built once when the module loads, and it imports every screen directly, so importing
 * the catalogue loads all the demo screens as well. The arrays fix the order of the groups and of
 * the demos within them for whoever walks the table. A new demo needs an import and an entry in
 * one of the groups.
 */
import type { ComponentType } from 'react';
import { DemoActionBarScreen } from './screens/DemoActionBarScreen';
import { DemoActionSheetScreen } from './screens/DemoActionSheetScreen';
import { DemoBadgeScreen } from './screens/DemoBadgeScreen';
import { DemoButtonScreen } from './screens/DemoButtonScreen';
import { DemoCascaderScreen } from './screens/DemoCascaderScreen';
import { DemoCellScreen } from './screens/DemoCellScreen';
import { DemoCheckboxScreen } from './screens/DemoCheckboxScreen';
import { DemoDatePickerScreen } from './screens/DemoDatePickerScreen';
import { DemoFieldScreen } from './screens/DemoFieldScreen';
import { DemoFlexScreen } from './screens/DemoFlexScreen';
import { DemoFormScreen } from './screens/DemoFormScreen';
import { DemoImagePreviewScreen } from './screens/DemoImagePreviewScreen';
import { DemoImageScreen } from './screens/DemoImageScreen';
import { DemoIndicatorScreen } from './screens/DemoIndicatorScreen';
import { DemoListScreen } from './screens/DemoListScreen';
import { DemoNavBarScreen } from './screens/DemoNavBarScreen';
import { DemoNotificationScreen } from './screens/DemoNotificationScreen';
import { DemoPickerScreen } from './screens/DemoPickerScreen';
import { DemoPopupScreen } from './screens/DemoPopupScreen';
import { DemoPriceScreen } from './screens/DemoPriceScreen';
import { DemoRegionFieldScreen } from './screens/DemoRegionFieldScreen';
import { DemoSearchScreen } from './screens/DemoSearchScreen';
import { DemoSidebarScreen } from './screens/DemoSidebarScreen';
import { DemoStepsScreen } from './screens/DemoStepsScreen';
import { DemoSvgIconScreen } from './screens/DemoSvgIconScreen';
import { DemoTableScreen } from './screens/DemoTableScreen';
import { DemoTabsScreen } from './screens/DemoTabsScreen';
import { DemoTagScreen } from './screens/DemoTagScreen';
import { DemoToastScreen } from './screens/DemoToastScreen';

/**
 * One entry of a group. All fields are required, so an entry that lacks one doesn't compile. The
 * keys in `link` follow the component names: `DemoButtonScreen` has `buttonDemo`, and
 * `DemoRegionFieldScreen` has `regionFieldDemo`. The type is a plain string, though, so the
 * compiler notices neither a misspelled key nor one that is used twice.
 */
interface Demo {
  /**
   * Text for the user: the component's English name followed by a Chinese one. It can be reworded
   * freely, as `link` carries the key.
   */
  title: string;
  /** Key of the demo's scene. */
  link: string;
  /**
   * The component itself and not a rendered element, so nothing is drawn until a caller renders
   * it. The caller has to supply `title`, and a screen that requires further props doesn't fit
   * this type.
   */
  component: ComponentType<{ title: string }>;
}

/** All demos, by group. */
export const DemoCatalogue: { title: string; items: Demo[] }[] = [
  {
    title: '基础组件',
    items: [
      { title: 'Button 按钮', link: 'buttonDemo', component: DemoButtonScreen },
      { title: 'Image 图片', link: 'imageDemo', component: DemoImageScreen },
      { title: 'Cell 单元格', link: 'cellDemo', component: DemoCellScreen },
      { title: 'Flex 弹性布局', link: 'flexDemo', component: DemoFlexScreen },
      { title: 'Popup 弹出层', link: 'popupDemo', component: DemoPopupScreen },
    ],
  },
  {
    title: '表单组件',
    items: [
      { title: 'Form 表单', link: 'formDemo', component: DemoFormScreen },
      { title: 'Field 输入框', link: 'fieldDemo', component: DemoFieldScreen },
      { title: 'Picker 选择器', link: 'pickerDemo', component: DemoPickerScreen },
      { title: 'DatePicker 日期选择', link: 'datePickerDemo', component: DemoDatePickerScreen },
      { title: 'Checkbox 复选框', link: 'checkboxDemo', component: DemoCheckboxScreen },
      { title: 'Cascader 级联选择', link: 'cascaderDemo', component: DemoCascaderScreen },
      { title: 'Search 搜索', link: 'searchDemo', component: DemoSearchScreen },
    ],
  },
  {
    title: '反馈组件',
    items: [
      { title: 'ActionSheet 动作面板', link: 'actionSheetDemo', component: DemoActionSheetScreen },
      { title: 'Toast 轻提示', link: 'toastDemo', component: DemoToastScreen },
      { title: 'Notification 提醒', link: 'notificationDemo', component: DemoNotificationScreen },
    ],
  },
  {
    title: '导航组件',
    items: [
      { title: 'ActionBar 动作栏', link: 'actionBarDemo', component: DemoActionBarScreen },
      { title: 'NavBar 导航栏', link: 'navBarDemo', component: DemoNavBarScreen },
      { title: 'Sidebar 侧边导航', link: 'sidebarDemo', component: DemoSidebarScreen },
      { title: 'Tabs 标签页', link: 'tabsDemo', component: DemoTabsScreen },
    ],
  },
  {
    title: '展示组件',
    items: [
      { title: 'SvgIcon 图标', link: 'svgIconDemo', component: DemoSvgIconScreen },
      { title: 'Badge 徽标', link: 'badgeDemo', component: DemoBadgeScreen },
      {
        title: 'ImagePreview 图片预览',
        link: 'imagePreviewDemo',
        component: DemoImagePreviewScreen,
      },
      { title: 'Tag 标签', link: 'tagDemo', component: DemoTagScreen },
      { title: 'List 列表', link: 'listDemo', component: DemoListScreen },
      { title: 'Table 表格', link: 'tableDemo', component: DemoTableScreen },
      { title: 'Indicator 状态指示器', link: 'indicatorDemo', component: DemoIndicatorScreen },
      { title: 'Steps 步骤条', link: 'stepsDemo', component: DemoStepsScreen },
    ],
  },
  {
    title: '业务组件',
    items: [
      { title: 'Price 金额', link: 'priceDemo', component: DemoPriceScreen },
      {
        title: 'Region Field 地区选择框',
        link: 'regionFieldDemo',
        component: DemoRegionFieldScreen,
      },
    ],
  },
];
