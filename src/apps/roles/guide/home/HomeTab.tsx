import { LoadEmptyView } from '../../../../components/LoadEmptyView';
export const HomeTab = () => <LoadEmptyView />;
