import type { Id } from '../../../../share_tasks/records';
import { scene } from '../../../../shell/router/router';

interface Props {
  shop_id?: Id;
  shop_name?: string;
}

function ShopShareDataScreen(_: Props) {
  return null;
}

export const shopShareDataScene = scene({
  key: 'shareDetail',
  title: '门店分享数据',
  screen: ShopShareDataScreen,
});
