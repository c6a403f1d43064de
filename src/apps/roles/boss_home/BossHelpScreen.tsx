/*
 * Holds the help texts for the boss's sales figures, and the scene that shows one topic of them. A
 * caller picks the topic by its key; without one, `MENDIANJINGYING` is shown.
 */
import { type HelpTopic, HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';

/**
 * `satisfies` checks the shape of each topic but keeps the exact keys. The type of `params.topic`
 * is derived from them, so a topic added here can be opened without another change.
 */
const BossHelpTexts = {
  MENDIANJINGYING: {
    title: '门店经营数据说明',
    sections: [
      {
        title: '统计范围',
        contents: [
          '统计您名下所有门店的数据。',
          '今日和当月的数据会随门店收银更新，更新时间显示在数据下方。',
        ],
      },
      {
        title: '门店交易额',
        contents: ['所选时间内门店收银的销售金额，以元为单位。'],
      },
      {
        title: '交易会员数',
        contents: ['所选时间内在门店消费过的会员人数。'],
      },
      {
        title: '发展新会员数',
        contents: ['所选时间内新登记的会员人数。今日的人数还在增加，所以不与其他日期对比。'],
      },
      {
        title: '环比',
        contents: [
          '与对比时间的同类数据相比，增加或减少的百分比。',
          '点右上角的设置图标，可以选择与前一天还是上周同一天对比，会员日和法定节假日也可以单独对比。',
        ],
      },
    ],
  },
} satisfies Record<string, HelpTopic>;

interface BossHelpScreenProps {
  params?: { topic?: keyof typeof BossHelpTexts };
}

export const BossHelpScreen = ({ params }: BossHelpScreenProps) => (
  <HelpTopicPage {...BossHelpTexts[params?.topic ?? 'MENDIANJINGYING']} />
);

export const bossHelpScene = scene({
  key: 'helper',
  screen: BossHelpScreen,
  ...fromBelow,
});
