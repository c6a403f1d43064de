import { type ComponentType, createContext, useContext, useLayoutEffect, useState } from 'react';
import { createMiniAppStore, type MiniAppStore, type StorePart } from '../store/create_store';
import { Context } from './context';
import {
  corvanPartner,
  getContentHost,
  getJsonParams,
  getMainHost,
  type LaunchProps,
  type PartnerRecord,
  type StaffRecord,
  veloraStaff,
} from './launch';
import { MiniAppFrame } from './MiniAppFrame';
import { setPresentOwner } from './owner';
import type { Scene } from './router/router';
import { routes } from './routes';
import { ownSearchHistory } from './search_history';

/** What the host opened the mini app with, read once. */
export interface Launch {
  /** The signed-in user of the staff host; of defaults on the partner host. */
  staff: StaffRecord;
  /** The signed-in user of the partner host; of defaults on the staff host. */
  partner: PartnerRecord;
  appType: string;
  /** Page parameters. */
  params: Record<string, any>;
  mainHost: string;
  contentHost: string;
  appInfo: { soft_version?: string; os_version?: string; phone_model?: string };
}

interface MiniAppOptions extends StorePart {
  /** The scenes that links and the back-end name; it may depend on the launch. */
  scenes: Scene[] | ((launch: Launch) => Scene[]);
  /** Properties that every screen gets. */
  sceneProps?: (launch: Launch) => object;
  /** Also fills the shared launch context, for paths with ":orgCode". */
  fillsContext?: boolean;
}

export const LaunchContext = createContext<Launch | null>(null);

/** What the host opened this mini app with. */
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
    params: getJsonParams(props.json_params),
    mainHost: getMainHost(props),
    contentHost: getContentHost(props),
    appInfo: JSON.parse(props.app_info || '{}'),
  };
}

/** Whose data a mini app shows. A partner is a company: its employees are people of their own. */
export const ownerOf = ({ appType, staff, partner }: Launch): string =>
  JSON.stringify(
    appType === 'corvan'
      ? [appType, partner.code, partner.id, partner.employee_id]
      : [appType, staff.org?.code, staff.id],
  );

/** The company that a mini app's user works for. */
export const companyOf = ({ appType, staff, partner }: Launch): string =>
  JSON.stringify([appType, appType === 'corvan' ? partner.code : staff.org?.code]);

/** The phone's user may be another than the last time. */
export function signIn(launch: Launch) {
  setPresentOwner(ownerOf(launch), companyOf(launch));
  ownSearchHistory(ownerOf(launch));
}

/**
 * Makes a mini app's root. Its store outlives it, so a mini app that opens again finds it as it was left. Somebody
 * else who signs in on the phone gets a new one, and so does the mini app that is opened over itself.
 */
export function miniApp(options: MiniAppOptions): ComponentType<LaunchProps> {
  const part: StorePart = { ...options, reducers: { routes, ...options.reducers } };
  /** Stores that nobody shows, the one that was left last at the end; all of one owner. */
  const left: MiniAppStore[] = [];
  let lastOwner: string | undefined;
  const takeStore = (owner: string) => {
    if (owner !== lastOwner) for (const store of left.splice(0)) store.close();
    lastOwner = owner;
    return left.pop() ?? createMiniAppStore(part);
  };
  const leaveStore = (store: MiniAppStore, owner: string) => {
    if (owner === lastOwner) left.push(store);
    else store.close();
  };
  return function MiniApp(props) {
    const [app] = useState(() => {
      if (options.fillsContext) Context.updateContext(props);
      else Context.readPicturesFrom(props.content_host);
      const launch = readLaunch(props);
      signIn(launch);
      const owner = ownerOf(launch);
      const { scenes } = options;
      return {
        launch,
        owner,
        store: takeStore(owner),
        scenes: typeof scenes === 'function' ? scenes(launch) : scenes,
        sceneProps: options.sceneProps?.(launch),
      };
    });
    useLayoutEffect(() => () => leaveStore(app.store, app.owner), [app]);
    return (
      <LaunchContext value={app.launch}>
        <MiniAppFrame store={app.store} scenes={app.scenes} sceneProps={app.sceneProps} />
      </LaunchContext>
    );
  };
}
