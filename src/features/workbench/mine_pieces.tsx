/*
 * Draws the parts from which a personal page is put together: a notice while there is nothing to
 * show, a header with the user's facts and roles, and a menu. The name, phone number, organisation
 * and app version come from `useLaunch`, whereas roles, pictures and menu rows are passed in by
 * the page. A press on a menu row is reported first and then handled by the row's code or, failing
 * that, by its link.
 */
import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Cell, type CellProps } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { insets } from '#shell/common/insets.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Failure } from '#shell/failure_text.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { Dudod } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { FollowUsPopup } from './FollowUsPopup';
import type { StaffsInfo } from './mine';
import type { WorkbenchRole } from './roles';

/** A row of a personal page's menu. */
export interface MineEntry {
  /**
   * Shown as the title of the row, and sent as `app_name` when a press is reported.
   */
  name: string;
  /** The link that the entry opens, unless the page handles its code. */
  url: string;
  /**
   * Identifies the row: it is the React key and selects the action and the note, so it has to be
   * unique within a menu.
   */
  code: string;
}

/** The properties of the personal pages of all role apps. */
export interface MinePageProps {
  /** All roles of the user. */
  superRole: { result: WorkbenchRole[] };
  /** The rows of the menu. */
  contentTab: MineEntry[];
}

/** Shown while a personal page is loading, or after a failure. */
export function MineNotice({ error, onRetry }: { error: Failure; onRetry: () => void }) {
  // The error decides what is shown: without one the page counts as loading. The status bar is
  // coloured only where the device has an inset at the top.
  return (
    <View style={local.notice}>
      {insets.top > 0 && <StatusBarColor color={Theme.BACKGROUND_COLOR} />}
      {error ? (
        <ErrorIndicator message={error} onRetry={onRetry} style={local.notice} />
      ) : (
        <LoadingView />
      )}
    </View>
  );
}

/**
 * `staffsInfo` may be the empty record that the slice starts with, so the header has to work
 * without a member or retailer.
 */
interface MineHeaderProps extends Pick<MinePageProps, 'superRole'> {
  staffsInfo: StaffsInfo;
}

export function MineHeader({ superRole, staffsInfo }: MineHeaderProps) {
  const { staff } = useLaunch();
  // Both the number of roles and their order are taken as received. More than 6 roles raise the
  // minimum height from 132 to 164, as the labels wrap onto further lines.
  const roles = superRole.result;
  return (
    <View style={[styles.safeAreaInsetTop, local.background]}>
      <View style={[local.header, roles.length > 6 && local.tall]}>
        <Avatar {...staffsInfo} />
        <View style={local.facts}>
          <View style={local.line}>
            <Text numberOfLines={1} style={local.name}>
              {staff.nick_name}
            </Text>
            <Text numberOfLines={1} style={local.org}>
              @{staff.org.name}
            </Text>
          </View>
          <Text style={local.phone}>{staff.phone}</Text>
          <View style={local.roles}>
            {roles.map(({ role_code, role_name }) => (
              <Text key={role_code} style={local.role}>
                {role_name}
              </Text>
            ))}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * Picks the first picture there is: the member's avatar, then the retailer's logo, then a drawn
 * glyph. The `||` also passes over an empty avatar, which `??` would keep.
 */
function Avatar({ member, retailer }: StaffsInfo) {
  const { contentHost } = useLaunch();
  // The avatar is used as it is because it is an address already. The logo may be a mere content
  // id, so it goes through `pictureAddress` with the content host.
  const picture = member?.avatar || (retailer?.logo && pictureAddress(retailer.logo, contentHost));
  return picture ? (
    <Image source={{ uri: picture }} style={local.avatar} />
  ) : (
    <View style={[local.avatar, styles.layoutCenterCenter]}>
      <Glyph name="account" size={44} color={Theme.GRAY_5} />
    </View>
  );
}

/**
 * Both tables are optional and are laid over the menu's own entries, so a page passes just the
 * codes that it treats differently.
 */
export interface MineMenuProps extends Pick<MinePageProps, 'contentTab'> {
  /** What entries do instead of opening their link, by code. */
  actions?: Record<string, (entry: MineEntry) => void>;
  /** The texts at the right of the rows, by code. */
  notes?: Record<string, CellProps['value']>;
}

export function MineMenu({ contentTab, actions, notes }: MineMenuProps) {
  const { appInfo } = useLaunch();
  const followUs = useRef<PopupRef>(null);
  // The page's actions are spread last, so they replace a built-in one with the same code. The
  // popup is reached through its ref, which is null until it is mounted.
  const allActions: MineMenuProps['actions'] = {
    'attention-to-us': () => followUs.current?.show(),
    'update-password': () => Page.jump('/rn.html?app=ChangePasswordApp'),
    ...actions,
  };
  // Without a version the note of `about` is the bare label. A page can replace this note too, as
  // its own are spread last.
  const allNotes: MineMenuProps['notes'] = {
    about: `版本号${appInfo.soft_version ?? ''}`,
    ...notes,
  };
  // An action takes precedence over the link: a row with the code 'update-password' opens
  // ChangePasswordApp even if its `url` is filled. A row with neither an action nor a link is
  // reported and does nothing else.
  const press = (entry: MineEntry) => {
    const { code, name, url } = entry;
    const event = { source: '我的', app_code: code, app_name: name };
    // Reported before anything opens, and for rows with an action as well as for those with a
    // link.
    Dudod.uploadDudodInfo('pelmor_access_application', event);
    const action = allActions[code];
    if (action) action(entry);
    else if (url) Page.jump(url);
  };
  return (
    <View style={local.menu}>
      <CellGroup inset>
        {contentTab.map((entry) => (
          <Cell
            key={entry.code}
            title={entry.name}
            value={allNotes[entry.code]}
            isLink
            onPress={() => press(entry)}
          />
        ))}
      </CellGroup>
      <FollowUsPopup ref={followUs} />
    </View>
  );
}

/**
 * Spread into the styles of the texts that lie on the header's primary colour.
 */
const onBrand = { color: Theme.WHITE };

/**
 * The header has minimum heights rather than fixed ones, so it can grow with its content. The
 * avatar's radius of 32 is half its size of 64, which makes it a circle.
 */
const local = StyleSheet.create({
  notice: { flex: 1 },
  background: { backgroundColor: Theme.CORVAN_PRIMARY_COLOR },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    minHeight: 132,
    padding: Theme.PADDING_LG,
  },
  tall: { minHeight: 164 },
  avatar: { width: 64, height: 64, borderRadius: 32, backgroundColor: Theme.WHITE },
  facts: { flex: 1, gap: Theme.V_SPACING_XS },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: Theme.PADDING_SM },
  name: { flexShrink: 0, maxWidth: '60%', fontSize: 18, fontWeight: '600', ...onBrand },
  org: { flexShrink: 1, fontSize: Theme.FONT_SIZE_SM, ...onBrand },
  phone: { fontSize: Theme.BASE_FONT_SIZE, ...onBrand },
  roles: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.PADDING_XS },
  role: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: Theme.CAPTION_FONT_SIZE_XS,
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
    ...onBrand,
  },
  menu: { paddingVertical: Theme.PADDING_MD },
});
