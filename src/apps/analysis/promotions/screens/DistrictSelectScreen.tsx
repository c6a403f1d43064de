/*
 * Offers the loaded districts in a picker and hands the code of the chosen one to the caller
 * through `onChoose`. It keeps no choice of its own.
 */
import { PickerScreen } from '#components/picker/PickerScreen.tsx';
import type { Code } from '#features/shop_data/records.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { districts } from '../promotions';

interface DistrictSelectScreenProps {
  /** Null stands for all districts. */
  current: Code | null;
  onChoose: (code: Code | null) => void;
}

/**
 * The comparison is strict, so a `current` of null marks only a row whose `code` is null itself.
 */
function DistrictSelectScreen({ current, onChoose }: DistrictSelectScreenProps) {
  return (
    <PickerScreen
      title="选择分区"
      choices={useSlice(districts).result}
      textOf={({ nickname }) => nickname}
      isCurrent={({ code }) => code === current}
      onChoose={({ code }) => onChoose(code)}
    />
  );
}

export const districtSelectScene = scene({
  key: 'districtSelect',
  screen: DistrictSelectScreen,
  ...fromBelow,
});
