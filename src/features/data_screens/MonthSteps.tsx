/*
 * Shows a month between two buttons that ask for the one before or after it. It keeps no state:
 * the parent owns the month and must pass the new one back for the text to change.
 */
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { Bar } from './PeriodBar';

interface MonthStepsProps {
  /** "2024-05" */
  month: string;
  onChange: (month: string) => void;
  /** The format for months of other years. Months of this year are written without the year. */
  format?: string;
}

/** A bar that steps from month to month. */
export function MonthSteps({ month, onChange, format = 'YYYY年M月' }: MonthStepsProps) {
  // Reports the month in the form in which it came, year included, so steps cross years: "2024-01"
  // with -1 becomes "2023-12".
  const step = (months: number) => onChange(dayjs(month).add(months, 'month').format('YYYY-MM'));
  // Compares with the device's clock at the time of rendering.
  const isThisYear = dayjs(month).isSame(dayjs(), 'year');
  return (
    <Bar>
      <Step text="上一月" onPress={() => step(-1)} />
      <Text style={local.month}>{dayjs(month).format(isThisYear ? 'M月' : format)}</Text>
      <Step text="下一月" onPress={() => step(1)} />
    </Bar>
  );
}

const Step = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Button
    ghost
    round
    size="mini"
    text={text}
    color={Theme.WHITE}
    style={local.step}
    onPress={onPress}
  />
);

const local = StyleSheet.create({
  step: { width: 72 },
  month: { flex: 1, fontSize: 15, textAlign: 'center', color: Theme.WHITE },
});
