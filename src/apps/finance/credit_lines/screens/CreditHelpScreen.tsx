/*
 * Shows a fixed list of questions and answers about the credit, held in the code and rendered by
 * the shared `Questions` component without loading anything.
 */
import { Questions } from '#apps/finance/Questions.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';

/**
 * The answers mention pages by name, such as 额度管理 and 法人管理, so they need an update when those
 * titles change.
 */
const questions = [
  {
    title: '额度可以用来做什么？',
    contents: '额度用于向经销商支付货款。支付时由所选法人向银行借款，货款由银行直接支付。',
  },
  {
    title: '还款后额度什么时候恢复？',
    contents:
      '银行结算后额度随之恢复，通常为还款次日。结算前，还款金额暂存在银行为您开设的还款账号中。',
  },
  {
    title: '应该把钱还到哪里？',
    contents:
      '每位法人都有自己的还款卡。请在法人账单页面核对姓名、金额和卡号后，通过银行转账汇款还款。',
  },
  {
    title: '如何获得更多额度？',
    contents: '您可以在额度管理中为现有法人申请提额，或在法人管理中新增法人进行授信。',
  },
  {
    title: '保证金什么时候退还？',
    contents: '保证金到期或业务合作结束后退还。平台账户欠费时，请先充值。',
  },
];

export const CreditHelpScreen = () => (
  <ScrollView style={styles.fullScreen} contentContainerStyle={{ padding: Theme.PADDING_MD }}>
    <Questions questions={questions} />
  </ScrollView>
);

export const creditHelpScene = scene({
  key: 'helper',
  title: '常见问题',
  screen: CreditHelpScreen,
});
