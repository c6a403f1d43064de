import { LoadEmptyView } from '../../../../components/LoadEmptyView';
import type { Scene } from '../../../../shell/router/router';

interface AppraiseListScreenProps {
  params: { currentApp?: string };
}

export function AppraiseListScreen(_: AppraiseListScreenProps) {
  return <LoadEmptyView />;
}

/** The mini app gives every screen its user. */
export const appraiseScene: Scene<AppraiseListScreenProps> = {
  key: 'appraise',
  title: '会员服务',
  screen: AppraiseListScreen,
};
