/*
 * Puts together the shared field sections on one screen, all bound to a single form that starts
 * with the sample texts. Here the basic section is round, and the types section formats numbers as
 * amounts.
 */
import { Regex } from '#shell/common/index.ts';
import { DemoScreen } from './DemoScreen';
import {
  AlignSection,
  BasicSection,
  InactiveSection,
  SuffixSection,
  sampleTexts,
  type TextForm,
  TypesSection,
  useForm,
} from './field_sections';

export function DemoFieldScreen({ title }: { title: string }) {
  const bind = useForm<TextForm>(sampleTexts);
  return (
    <DemoScreen title={title}>
      <BasicSection bind={bind} round />
      <TypesSection bind={bind} formatNumber={Regex.formatAmount} />
      <InactiveSection bind={bind} />
      <SuffixSection bind={bind} />
      <AlignSection bind={bind} />
    </DemoScreen>
  );
}
