import { corvanPartner, getJsonParams, getMainHost, type LaunchProps, veloraStaff } from './launch';

export interface ContextRecord {
  /** A `StaffRecord` on the staff host, a `PartnerRecord` on the partner host. */
  user: any;
  domains: { app?: string; content?: string };
  appType?: string;
}

const domains: ContextRecord['domains'] = {};
let user: any;
let appType: string | undefined;
let params: Record<string, any> | undefined;

/** Who is signed in, and where the servers are: of the mini app that was opened last. */
export const Context = {
  updateContext(props: LaunchProps): void {
    const memo = JSON.parse(props._sharedMemo || '{}');
    appType = props.appType || 'velora';
    domains.app = getMainHost(props);
    Context.readPicturesFrom(props.content_host);
    params = getJsonParams(props.json_params);
    if (appType === 'velora') user = veloraStaff(props._sharedMemo);
    else if (appType === 'corvan') user = corvanPartner(props._sharedMemo);
    else user = (memo.info ?? memo).user;
  },

  readPicturesFrom(contentHost?: string): void {
    domains.content = contentHost;
  },

  getAppType: () => appType,
  isVelora: () => appType === 'velora',
  isCorvan: () => appType === 'corvan',
  getContext: (): ContextRecord => ({ user, domains, appType }),
  getParams: () => params,
  getDomain: (name: keyof ContextRecord['domains']) => domains[name],
  getOrg: (): Record<string, any> | undefined => user?.org,
  getUser: () => user,

  /** Fills the first ":orgCode" with the code of the organisation, or of the partner. */
  formatUrl(path?: string): string {
    if (!path) return '';
    const code = user?.org?.code ?? user?.code ?? '';
    return path.replace(':orgCode', encodeURIComponent(code));
  },
};
