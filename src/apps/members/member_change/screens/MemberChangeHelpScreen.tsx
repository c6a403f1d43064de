/*
 * Holds the help texts as plain data and shows topic `P1` on a numbered help page. The scene made
 * from that page takes its presentation from `fromBelow`, and the help button opens it through the
 * router.
 */
import { type HelpTopic, HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';

/** The help texts by the codes of their topics. */
export const MemberChangeHelpTopics = {
  P1: {
    title: '帮助',
    sections: [
      { title: '更换手机号', contents: ['为顾客更换手机号'] },
      {
        title: '多卡合一',
        contents: ['将顾客的多张会员卡合并,可以自由选择要保留的会员号和手机号'],
      },
      { title: '会员卡升级', contents: ['将顾客会员卡升级为新的卡,为顾客更换会员卡'] },
    ],
  },
} satisfies Record<string, HelpTopic>;

export const MemberChangeHelpScreen = () => (
  <HelpTopicPage {...MemberChangeHelpTopics.P1} numbered />
);

export const memberChangeHelpScene = scene({
  key: 'helper',
  screen: MemberChangeHelpScreen,
  ...fromBelow,
});
