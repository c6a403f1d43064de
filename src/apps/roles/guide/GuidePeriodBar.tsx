/*
 * Translates between period values and tab positions. Labels, selection and choice all index the
 * same `guidePeriods`, so reordering that list moves the tabs without breaking the choice.
 */
import { PillTabs } from '#components/bars/PillTabs.tsx';
import { type GuidePeriod, guidePeriods } from './periods';

interface GuidePeriodBarProps {
  period: GuidePeriod;
  onChoose: (period: GuidePeriod) => void;
  color?: string;
}

/** Chooses the period of a screen. */
export const GuidePeriodBar = ({ period, onChoose, color }: GuidePeriodBarProps) => (
  <PillTabs
    tabs={guidePeriods.map(({ label }) => label)}
    selected={guidePeriods.findIndex(({ value }) => value === period)}
    onSelect={(index) => onChoose(guidePeriods[index]!.value)}
    fontSize={15}
    color={color}
  />
);
