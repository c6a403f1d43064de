import { currentLaunch, setCurrentLaunch } from './current_launch';
import { type LaunchProps, type PartnerRecord, readLaunch, type StaffRecord } from './launch';

/** What is read of the signed-in user: `org` on the staff host, `code` on the partner host. */
type User = Partial<Pick<StaffRecord, 'org'> & Pick<PartnerRecord, 'code'>>;

export interface ContextRecord {
  user?: User;
  domains: { app?: string; content?: string };
  appType?: string;
}

const domains: ContextRecord['domains'] = {
  get app() {
    return currentLaunch()?.mainHost;
  },
  get content() {
    return currentLaunch()?.props.content_host;
  },
};

/** The user, the servers and the parameters of the mini app that was opened last. */
export const Context = {
  updateContext(props: LaunchProps): void {
    setCurrentLaunch(readLaunch(props));
  },

  getAppType: () => currentLaunch()?.appType,
  isVelora: () => Context.getAppType() === 'velora',
  isCorvan: () => Context.getAppType() === 'corvan',
  getContext: (): ContextRecord => ({
    user: Context.getUser(),
    domains,
    appType: Context.getAppType(),
  }),
  getParams: () => currentLaunch()?.params,
  getDomain: (name: keyof ContextRecord['domains']) => domains[name],
  getOrg: () => Context.getUser()?.org,
  getUser(): User | undefined {
    const { appType, staff, partner, props } = currentLaunch() ?? {};
    if (appType === 'velora') return staff;
    if (appType === 'corvan') return partner;
    // For other hosts, the user is returned as the memo has it. Some hosts put it inside `info`.
    const memo = JSON.parse(props?._sharedMemo || '{}');
    return (memo.info ?? memo).user;
  },

  /** Replaces the first ":orgCode" in a path by the code of the organisation or partner. */
  formatUrl(path?: string): string {
    if (!path) return '';
    const code = Context.getOrg()?.code ?? Context.getUser()?.code ?? '';
    return path.replace(':orgCode', encodeURIComponent(code));
  },
};
