import { LoadEmptyView } from '../../../../components/LoadEmptyView';
export const MembersTab = () => <LoadEmptyView />;
