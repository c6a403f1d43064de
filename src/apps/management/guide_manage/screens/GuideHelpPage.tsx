import { HelpText } from '#components/bars/HelpTopicPage.tsx';
import { scene } from '#shell/router/router.ts';

/** Explains what happens to the members of a guide who leaves or changes the shop. */
const GuideHelpPage = () => (
  <HelpText
    numbered
    sections={[
      {
        title: '名称解读：',
        contents: [
          '平均转移: 将该（换店/离职）导购所经营的会员平均转移至本门店所有其他导购头上继续经营',
          '转指定导购: 将该（换店/离职）导购所经营的会员转移至本门店指定的某个导购头上继续经营',
          '不转: 该导购在换店时，不转移该导购头上的会员，继续由该导购经营',
        ],
      },
    ]}
  />
);

export const guideHelpScene = scene({ key: 'helper', title: '帮助中心', screen: GuideHelpPage });
