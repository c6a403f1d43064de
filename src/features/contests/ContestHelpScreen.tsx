/*
 * Shows the help topic whose key is in the route's parameters, or a placeholder if there is no
 * such topic.
 */
import { type HelpTopic, HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';

/** The help of each card, by the card's `helperId`. */
const topics: Record<string, HelpTopic | undefined> = {
  CJDG: {
    title: '运营PK赛',
    sections: [
      {
        title: '使用场景',
        contents: [
          '查看企业正在进行的PK赛，以及最近一个月已结算的PK赛。',
          '点击一场PK赛，查看军团、门店和导购的排名；指标还未拆分时，查看拆分进度。',
          '点击“点击查看详情”，查看全部PK赛。',
        ],
      },
      {
        title: '数据解读',
        contents: [
          '未结算：还没有结算的PK赛，包括尚未开始的。',
          '完成率：到目前为止的实际达成与PK赛指标之比。',
        ],
      },
    ],
  },
};

/**
 * Keeps the screen usable for a card whose `helperId` has no entry in `topics`.
 */
const missingTopic: HelpTopic = { title: '数据解读', sections: [{ contents: ['暂无数据解读'] }] };

/**
 * Only topics that were found are drawn with `numbered`; the placeholder has a single line.
 */
function HelpScreen({ params }: { params: { topic: string } }) {
  const topic = topics[params.topic];
  return topic ? <HelpTopicPage {...topic} numbered /> : <HelpTopicPage {...missingTopic} />;
}

/**
 * Whoever opens this scene must pass `topic`, which is matched exactly, including upper case.
 */
export const helpScene = scene({ key: 'helper', screen: HelpScreen, ...fromBelow });
