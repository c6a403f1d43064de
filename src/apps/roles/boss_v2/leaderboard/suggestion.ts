import { Utils } from '#shell/common/utils.ts';
import { Dudod } from '#shell/services/device.ts';
import { saves } from '#store/saves.ts';

export const FEATURE = '销售指标设置';
/** A host needn't answer what it is told of usage. */
const PATIENCE = 10_000;

const lateAnswer = async () => {
  await Utils.delay(PATIENCE);
  throw { message: '没有收到提交结果，您的建议还在，可以稍后再提交', isUnknown: true };
};

/** It goes the way of the usage analytics, whose other events nobody waits for. */
export const sendSuggestion = saves(
  'sendSuggestion',
  (content: string) =>
    Promise.race([Dudod.send('submit_feedback', { buz: FEATURE, content }), lateAnswer()]),
  { running: '正在提交...', failure: '提交失败，请稍后再试' },
);
