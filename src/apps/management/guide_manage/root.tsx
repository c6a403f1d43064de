import type { LaunchProps } from '#shell/launch.ts';
import { miniApp } from '#shell/mini_app.tsx';
import { GuideHomeScreen } from './screens/GuideHomeScreen';
import { guideManagePart } from './store/guides';

const GuideManageApp = miniApp({
  parts: [guideManagePart],
  scenes: [{ key: 'home', title: '导购员管理', screen: GuideHomeScreen }],
});

/** A link whose shop can't be read opens the user's own shops. */
export function withReadableShop(text = '{}'): string {
  const { shop, ...params } = JSON.parse(text);
  try {
    const record = typeof shop === 'string' ? JSON.parse(shop) : shop;
    return record?.id == null ? JSON.stringify(params) : text;
  } catch {
    return JSON.stringify(params);
  }
}

/** A shop's manager looks after its guides, and after their members when one of them goes. */
export default (props: LaunchProps) => (
  <GuideManageApp {...props} json_params={withReadableShop(props.json_params)} />
);
