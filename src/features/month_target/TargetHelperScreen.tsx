/*
 * Feeds fixed help texts to the shared `HelpTopicPage` and registers the result as a scene, which
 * the help icon in the head of the target table opens.
 */
import { type HelpTopic, HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { scene } from '#shell/router/router.ts';

/**
 * The rules told here are carried out in `targets.ts`, such as the rounding to whole hundreds and
 * the 0 for shops without a result, so both have to change together.
 */
const topic: HelpTopic = {
  title: '月度指标设置说明',
  sections: [
    {
      contents: [
        '月度指标包括每家门店当月的销售目标和新客目标，可以设置本月和上月的指标。',
        '销售目标以元为单位，100 元以上的部分按整百保存；新客目标以人为单位，按整数保存。',
      ],
    },
    {
      contents: [
        '“快速设置”以门店上月或去年同月的实际数据为参考值，按您填写的百分比增加或减少，一次算出所有门店的指标。',
        '没有参考数据的门店，指标会设为 0，请再单独填写。',
      ],
    },
    {
      contents: [
        '修改后请点“保存设置”。切换月份或页签、离开页面后，还没有保存的内容不再保留。',
        '点“还原”可以恢复到上次保存的指标。每次保存都会记入设置记录。',
      ],
    },
  ],
};

/** Explains how to set month targets. */
export const TargetHelperScreen = () => <HelpTopicPage {...topic} />;

export const targetHelperScene = scene({
  key: 'targetHelper',
  title: '指标设置说明',
  screen: TargetHelperScreen,
  hideNavBar: true,
});
