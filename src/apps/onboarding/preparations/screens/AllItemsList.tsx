/*
 * Draws the five tasks of the preparation as cards, each with a progress ring and its steps.
 * `drawTask` builds a card from a task, and `drawLink` picks the one action that a step offers, by
 * its type and state. The actions open another scene, show the service popup or call back to the
 * parent, which owns the way to the documents. Nothing is loaded here: the process comes in
 * complete from the parent.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { PreparationProcess, PreparationStep, PreparationTask } from '../store/process';
import { bossInfoScene } from './BossInfoForm';
import { creditOwnersScene } from './credit_owners';
import { ExpertGuideCard, ThreeSystemsCard } from './intro_cards';
import { legalPersonsScene } from './LegalPersonsScreen';
import { StepRing } from './StepRing';
import { TarveloServicePopup } from './TarveloServicePopup';
import { TextLink } from './TextLink';

interface AllItemsListProps {
  process: PreparationProcess;
  goMaterialsCollection: () => void;
}

/** Every task of the preparation with its steps. */
export function AllItemsList({ process, goMaterialsCollection }: AllItemsListProps) {
  const router = useRouter();
  const tarveloServicePopup = useRef<PopupRef>(null);

  // Returns at most one link. A step for documents in another state, such as "applying", matches
  // no later case either and ends at null, so it shows its status alone.
  const drawLink = ({ type, state }: PreparationStep): ReactNode => {
    // The back-end really writes "not_stared".
    if (type === 'collect_data_task' && ['not_stared', 'fill_in', 'fail'].includes(state)) {
      return (
        <TextLink
          text={state === 'fail' ? '前去修改' : '去填写'}
          color={Theme.CORVAN_DEPUTY_COLOR}
          onPress={goMaterialsCollection}
        />
      );
    }
    if (type === 'merchant_access') {
      return <TextLink text="老板信息" onPress={() => router.open(bossInfoScene)} />;
    }
    if (type === 'open_unipay') {
      return <TextLink text="去查看" onPress={() => router.open(legalPersonsScene)} />;
    }
    if (type === 'apply_finance_line') {
      return <TextLink text="待授信人员" onPress={() => router.open(creditOwnersScene)} />;
    }
    // Covers all types with this prefix, so a new ERP step gets the link without a change here.
    // Finished steps need no help and have none.
    if (type.startsWith('erp_') && state !== 'success') {
      return <TextLink text="联系筹建客服" onPress={() => tarveloServicePopup.current?.show()} />;
    }
    return null;
  };
  // The index serves as key, because a step can come without a type and nothing else in it is sure
  // to be unique.
  const drawTask = (title: string, des: string, task: PreparationTask) => (
    <TaskStepCard title={title} des={des} info={task}>
      {task.steps.map((step, index) => (
        <View key={index} style={local.step}>
          <View style={local.words}>
            <Text style={local.name}>{step.name}</Text>
            <Text style={[local.status, { color: stateColors[step.state] }]}>{step.status}</Text>
          </View>
          {drawLink(step)}
        </View>
      ))}
    </TaskStepCard>
  );
  // Both texts may be empty. `filter(Boolean)` drops empty ones before the join, so a status
  // without a time leaves no trailing space.
  const { status, status_change_at } = process.erp_open_task.result;
  return (
    <>
      <ThreeSystemsCard />
      {drawTask('资料收集', '提交商户资料，完成入驻', process.collect_information_task)}
      {drawTask('切换ERP', '沟通并切换ERP厂商', process.erp_change_task)}
      {drawTask(
        '对接ERP',
        [status, status_change_at].filter(Boolean).join(' '),
        process.erp_open_task,
      )}
      {drawTask('供应链金融', '开通账户和聚合支付，申请额度', process.supply_chain_finance_task)}
      {drawTask('系统校验', '开业前的最后一步', process.system_check_task)}
      <ExpertGuideCard />
      <TarveloServicePopup ref={tarveloServicePopup} />
    </>
  );
}

interface TaskStepCardProps {
  title: string;
  des: string;
  info: PreparationTask;
  children: ReactNode;
}

/**
 * The ring takes its progress from the whole task, while the steps come in as children and line up
 * under the title.
 */
const TaskStepCard = ({ title, des, info, children }: TaskStepCardProps) => (
  <View style={local.card}>
    <StepRing task={info} />
    <View style={local.words}>
      <Text style={local.title}>{title}</Text>
      <Text style={local.des}>{des}</Text>
      {children}
    </View>
  </View>
);

/**
 * The keys are the states as the back-end spells them, so "not_stared" must stay. An unlisted
 * state gives undefined, and the status then has no colour from here.
 */
const stateColors: Record<string, string | undefined> = {
  not_stared: '#707D90',
  fill_in: '#F7B500',
  sign_contract: '#F7B500',
  applying: '#F7B500',
  fail: '#FF5D5D',
  success: '#48ACBA',
};

const local = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  words: { flex: 1 },
  title: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  des: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    marginTop: Theme.PADDING_MD,
    paddingTop: Theme.PADDING_MD,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  name: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  status: { marginTop: 2, fontSize: Theme.FONT_SIZE_SM },
});
