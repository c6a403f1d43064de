/*
 * Offers the shops by nickname in the shared picker, marks the one whose `code` equals that of the
 * current shop, and hands the picked one to the caller.
 */
import { PickerScreen } from '#components/picker/PickerScreen.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import type { TVideoShop } from '../store/records';

interface TVideoShopSelectScreenProps {
  shops: TVideoShop[];
  current?: TVideoShop;
  /**
   * The home screen passes its state setter.
   */
  onChoose: (shop: TVideoShop) => void;
}

export const TVideoShopSelectScreen = ({
  shops,
  current,
  onChoose,
}: TVideoShopSelectScreenProps) => (
  <PickerScreen
    title="选择门店"
    choices={shops}
    textOf={({ nickname }) => nickname}
    isCurrent={({ code }) => code === current?.code}
    onChoose={onChoose}
  />
);

export const shopSelectScene = scene({
  key: 'shopSelect',
  screen: TVideoShopSelectScreen,
  ...fromBelow,
});
