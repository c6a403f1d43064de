import { View } from 'react-native';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Theme } from '#shell/common/theme.ts';

interface SelectBoxProps {
  selected?: boolean;
  /** Shows an icon in place of the check box, for goods that can't be ordered now. */
  forbidden?: boolean;
  onChange: (selected: boolean) => void;
}

export function SelectBox({ selected, forbidden, onChange }: SelectBoxProps) {
  if (!forbidden) return <Checkbox value={!!selected} onChange={onChange} />;
  return (
    <View accessible accessibilityLabel="暂不可订">
      <SvgIcon.ForbiddenCircleFill size={Theme.CHECKBOX_SIZE} color={Theme.GRAY_4} />
    </View>
  );
}
