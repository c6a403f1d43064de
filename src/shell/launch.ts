import { createContext, useContext } from 'react';
import { Platform } from 'react-native';
import { Settings } from '#settings.ts';

/** The props that the host app passes to the root component of a mini app. */
export interface LaunchProps {
  /** JSON of the sign-in record. Its structure differs by host and platform. */
  _sharedMemo?: string;
  /** Only on Android. On iOS it is in `_sharedMemo`. */
  main_host?: string;
  content_host?: string;
  /** JSON of the page parameters. */
  json_params?: string;
  /** JSON of `soft_version`, `os_version` and `phone_model`. */
  app_info?: string;
  appType?: string;
}

/** Further fields that a host sends, and that differ by host. */
interface OtherFields {
  [field: string]: unknown;
}

/** Page parameters. Each mini app has its own. */
// biome-ignore lint/suspicious/noExplicitAny: the parameters come from links of the back-end and of other mini apps
type PageParams = Record<string, any>;

/** The signed-in user of the staff host. */
export interface StaffRecord {
  /** Id of the user as an employee. */
  id: string | number;
  /** Id of the same person as a customer, for instance as the referrer of another customer. */
  tl_id: string | number;
  phone: string;
  name: string;
  nick_name: string;
  no: string;
  org: OtherFields & { code: string; name?: string; logo?: string };
  /** The same record as `org`. */
  retailer: StaffRecord['org'];
  /** The shop in which the user works. Empty for the boss. */
  shop: OtherFields & { id?: string | number; code?: string; name?: string; nickname?: string };
  roles: (OtherFields & { name: string })[];
  org_config: OtherFields & { default_avatar?: string };
  isBoss: boolean;
}

/** The signed-in user of the partner host. */
export interface PartnerRecord {
  /** Id of the partner company. Its employees differ by `employee_id`. */
  id: string | number;
  /** Stands for a partner in paths of the back-end. */
  type: 'tp';
  employee_id: string | number;
  address: string;
  name: string;
  independent_accounting: boolean;
  code: string;
  company: string;
  phone: string;
  menus: unknown[];
  serviceArea: unknown;
  roles: string[];
  areaIds: unknown;
  customerManager: { name: string; phone: string };
  isBoss: boolean;
}

const parseRecord = (text?: string) => JSON.parse(text || '{}');

/** Reads the user of the staff host from the sign-in record. */
export function veloraStaff(memoText?: string): StaffRecord {
  const memo = parseRecord(memoText);
  const signIn = (Platform.OS === 'android' ? memo.info : memo) ?? {};
  const { id, tl_id, phone, name, nick_name, no } = signIn.user ?? {};
  const org = signIn.org ?? {};
  const roles: StaffRecord['roles'] = signIn.role ?? [];
  return {
    id,
    tl_id,
    phone,
    name,
    nick_name,
    no,
    org,
    retailer: org,
    // On iOS the shop can be in either place.
    shop: memo.info?.shop ?? signIn.shop ?? {},
    roles,
    org_config: signIn.org_config ?? {},
    isBoss: roles.some((role) => role.name === 'region_boss' || role.name === 'region_operation'),
  };
}

/** Reads the user of the partner host from the sign-in record. */
export function corvanPartner(memoText?: string): PartnerRecord {
  const memo = parseRecord(memoText);
  const user = (memo.info ?? memo).user ?? {};
  const roles: string[] = user.roles ?? [];
  return {
    id: user.partner_id,
    type: 'tp',
    employee_id: user.employee_id ?? '',
    address: user.address ?? '',
    name: user.nick_name,
    independent_accounting: user.independent_accounting ?? false,
    code: user.partner_code,
    company: user.company,
    phone: user.phone,
    menus: user.menus ?? [],
    serviceArea: user.area,
    roles,
    areaIds: user.area_ids ?? '',
    customerManager: { name: user.manager_name, phone: user.manager_phone },
    isBoss: roles.includes('partner_boss') || roles.includes('partner-boss'),
  };
}

/**
 * The address of the main host, which is the server of the back-end. Empty if the launch has none: the host app then
 * completes relative addresses itself.
 */
export function getMainHost(props: LaunchProps): string {
  const host = Platform.OS === 'ios' ? parseRecord(props._sharedMemo).main_host : props.main_host;
  return host ?? '';
}

export function getContentHost(props: LaunchProps): string {
  return props.content_host || Settings.contentHost;
}

/** Reads the page parameters. Their fields `task` and `shop` may be JSON within the JSON. */
export function getJsonParams(text?: string): PageParams {
  const params: PageParams = parseRecord(text);
  for (const key of ['task', 'shop']) {
    if (typeof params[key] !== 'string') continue;
    try {
      params[key] = JSON.parse(params[key]);
    } catch {
      // Unreadable JSON is ignored, so that the mini app still opens.
      delete params[key];
    }
  }
  return params;
}

/** What a mini app knows about its launch. */
export interface Launch {
  /** The signed-in user of the staff host. On the partner host it has default values. */
  staff: StaffRecord;
  /** The signed-in user of the partner host. On the staff host it has default values. */
  partner: PartnerRecord;
  appType: string;
  /** Whether the partner host opened the mini app. */
  isCorvan: boolean;
  params: PageParams;
  mainHost: string;
  contentHost: string;
  appInfo: { soft_version?: string; os_version?: string; phone_model?: string };
  /** The original props, without defaults. */
  props: LaunchProps;
}

export const LaunchContext = createContext<Launch | null>(null);

/** The launch of the mini app that the component belongs to. */
export function useLaunch(): Launch {
  const launch = useContext(LaunchContext);
  if (!launch) throw new Error('useLaunch: there is no mini app above this component');
  return launch;
}

export function readLaunch(props: LaunchProps): Launch {
  return {
    staff: veloraStaff(props._sharedMemo),
    partner: corvanPartner(props._sharedMemo),
    appType: props.appType || 'velora',
    isCorvan: props.appType === 'corvan',
    params: getJsonParams(props.json_params),
    mainHost: getMainHost(props),
    contentHost: getContentHost(props),
    appInfo: parseRecord(props.app_info),
    props,
  };
}

/** Identifies the signed-in user. The employees of a partner are different users. */
export const userKey = ({ appType, isCorvan, staff, partner }: Launch): string =>
  JSON.stringify(
    isCorvan
      ? [appType, partner.code, partner.id, partner.employee_id]
      : [appType, staff.org.code, staff.id],
  );

/** Identifies the company that the user works for. */
export const companyKey = ({ appType, isCorvan, staff, partner }: Launch): string =>
  JSON.stringify([appType, isCorvan ? partner.code : staff.org.code]);
