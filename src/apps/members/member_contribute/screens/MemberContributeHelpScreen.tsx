/*
 * Holds the help texts about the rewards for new members, and shows the topic named in the scene's
 * params as a numbered page that enters from below.
 */
import { type HelpTopic, HelpTopicPage } from '#components/bars/HelpTopicPage.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';

/**
 * `satisfies` checks the texts against `HelpTopic` but keeps the exact keys. `keyof typeof` below
 * therefore accepts only `XKGX`, and opening the scene with an unknown topic doesn't compile. A
 * new topic needs only another entry here.
 */
const MemberContributeHelpTopics = {
  /** The initials of 新客贡献 in pinyin. */
  XKGX: {
    title: '新客贡献说明',
    sections: [
      {
        title: '什么是新客贡献',
        contents: [
          '您名下新注册的会员，在奖励截止时间前累计购物达到规定金额，您就能获得新客贡献奖励。',
          '奖励按完成的时间计入当月，以门店结算的金额为准。',
        ],
      },
      {
        title: '三种状态',
        contents: [
          '进行中：还没有达到金额，也没有到截止时间。“还差”是完成前还需购物的金额。',
          '已完成：已经达到金额，“奖励”是您获得的金额。',
          '已过期：到截止时间仍没有达到金额，只显示最近30天内过期的会员。',
        ],
      },
      {
        title: '会员范围',
        contents: [
          '差300元完成：再购物不超过300元就能完成。',
          '10日内未购物：最近10天没有到店购物，建议尽快联系。',
          '10日内过期：离奖励截止时间不到10天。',
        ],
      },
    ],
  },
} satisfies Record<string, HelpTopic>;

interface MemberContributeHelpScreenProps {
  params: { topic: keyof typeof MemberContributeHelpTopics };
}

export const MemberContributeHelpScreen = ({ params }: MemberContributeHelpScreenProps) => (
  <HelpTopicPage {...MemberContributeHelpTopics[params.topic]} numbered />
);

export const contributeHelpScene = scene({
  key: 'helper',
  screen: MemberContributeHelpScreen,
  ...fromBelow,
});
