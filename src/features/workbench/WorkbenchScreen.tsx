import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { BackendIcon } from '#components/icon/BackendIcon.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { shopPickerScene } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { isOwnAddress } from '#shell/own_address.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { pictureAddress } from '#shell/services/content.ts';
import { Dudod } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import type { AccessibleShop } from '../own_shops/own_shops';
import { RoleHeader, type RoleHeaderProps } from './RoleHeader';
import { SuperRoleActions } from './roles';
import { BossTabKeys } from './tab_keys';
import { adminworkbench, shops, type WorkbenchApp } from './workbench';

export interface WorkbenchScreenProps extends Omit<RoleHeaderProps, 'title' | 'initialTab'> {
  /** The code of the role whose applications are shown. */
  type?: string;
  /** Shows the name of the current role as the title. */
  change?: boolean;
  /** Adds the record of the signed-in user to the links of applications on our own hosts. */
  addsUserToLinks?: boolean;
}

/** The applications that the back-end configures for a role. */
export function WorkbenchScreen({
  type,
  change: showsRoleName = false,
  addsUserToLinks = false,
  ...header
}: WorkbenchScreenProps) {
  const dispatch = useDispatch();
  const groups = useLoaded(adminworkbench, { params: { role: type } });
  const { open, reloadShops } = useOpenApp(addsUserToLinks);

  const retry = () => {
    groups.reload();
    reloadShops();
    // The header needs the roles, but has no retry button of its own.
    if (header.superRole.error) dispatch(SuperRoleActions.loadSuperRole());
  };

  let title: string | undefined = type === 'region_operation' ? '超级管理员' : '工作台';
  if (showsRoleName) title = header.currentRole.result.role_name;
  return (
    <View style={styles.fullScreen}>
      <RoleHeader {...header} title={title} initialTab={BossTabKeys.WORKBENCH} />
      <LoadedView
        store={{ ...groups, reload: retry }}
        isEmpty={!groups.result.length}
        empty="暂无应用"
      >
        <ScrollView contentContainerStyle={local.groups}>
          {groups.result.map(({ label, children }, index) => (
            <View key={index} style={local.group}>
              <Text accessibilityRole="header" style={local.title}>
                {label}
              </Text>
              <View style={local.apps}>
                {children.map((app) => (
                  <Touchable key={app.id} onPress={() => open(app)} style={local.app}>
                    <AppPicture app={app} />
                    <Text numberOfLines={2} style={local.name}>
                      {app.label}
                    </Text>
                  </Touchable>
                ))}
              </View>
            </View>
          ))}
        </ScrollView>
      </LoadedView>
    </View>
  );
}

/** Opens an application. If its link needs a shop, a user with several shops picks one first. */
function useOpenApp(addsUserToLinks: boolean) {
  const router = useRouter();
  const { staff, partner } = useLaunch();
  const ownShops = useLoaded(shops, {});
  // A change of role drops the shops. `ownShops` then waits for a load that only a press starts.
  const { loading } = useSlice(shops);
  const [lastShop, setLastShop] = useState<AccessibleShop>();

  const openLink = ({ id, url }: WorkbenchApp, shop?: AccessibleShop) => {
    // ":shopId" only tells that a shop is needed. Its id is sent as `shop_id`.
    const address = url.replace(':shopId', '');
    // The applications read the staff record from the parameter `retailer`.
    const signedIn = staff.org.code ? { retailer: staff } : { partner };
    const user = addsUserToLinks && isOwnAddress(address) ? signedIn : {};
    Page.jump(urlAppend(address, { id, ...user, shop_id: shop?.id }));
  };

  const open = (app: WorkbenchApp) => {
    const event = { source: '工作台', app_name: app.label, app_code: app.id };
    Dudod.uploadDudodInfo('pelmor_access_application', event);
    if (!app.url.includes(':shopId')) return openLink(app);
    if (!ownShops.loaded) {
      if (!loading) ownShops.reload();
      return Toast.info('正在获取门店，请稍后再试');
    }
    const [first, ...others] = ownShops.shops;
    if (first && !others.length) return openLink(app, first);
    router.open(shopPickerScene, {
      params: {
        currentShop: lastShop ?? first,
        shops: ownShops.shops,
        onShopItemTap(shop: AccessibleShop) {
          setLastShop(shop);
          openLink(app, shop);
        },
      },
    });
  };
  return { open, reloadShops: ownShops.reload };
}

function AppPicture({ app }: { app: WorkbenchApp }) {
  const { contentHost } = useLaunch();
  if (app.icon_img) {
    const uri = pictureAddress(app.icon_img, contentHost);
    return <Image source={{ uri }} style={local.picture} />;
  }
  return <BackendIcon name={app.icon} size={40} color={Theme.CORVAN_DEPUTY_COLOR} />;
}

const local = StyleSheet.create({
  groups: { padding: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  group: {
    paddingTop: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_XS,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  title: {
    marginBottom: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  apps: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 4 },
  // Five in a row. Phones that round 20% up would fit only four.
  app: { width: '19.99%', alignItems: 'center', paddingVertical: Theme.PADDING_SM },
  picture: { width: 40, height: 40 },
  name: {
    marginTop: 6,
    paddingHorizontal: 2,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_XS,
    textAlign: 'center',
    color: Theme.TEXT_COLOR,
  },
});
