import { Bar, Pills } from '../../../data_screens/PeriodBar';
import { type GuidePeriod, guidePeriods } from './periods';

interface GuidePeriodBarProps {
  period: GuidePeriod;
  onChoose: (period: GuidePeriod) => void;
}

/** Chooses the period of a screen. */
export const GuidePeriodBar = ({ period, onChoose }: GuidePeriodBarProps) => (
  <Bar>
    <Pills options={guidePeriods} chosen={period} onChoose={onChoose} />
  </Bar>
);
