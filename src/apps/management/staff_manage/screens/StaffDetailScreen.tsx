/*
 * Shows one account with its contact data and a card for each of its roles, and opens the form to
 * change it. Three stores are loaded side by side: the account, the role catalogue and the shops.
 * The account holds only codes, which are matched with the other two stores while rendering. Only
 * the account decides whether the page shows, but a pull refreshes all three.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import {
  allShopChoices,
  roles as roleCatalogue,
  type StaffRole,
  staffDetail,
} from '../store/accounts';
import { CallCircle } from './CallCircle';
import { staffFormScene } from './StaffForm';

interface StaffDetailScreenProps {
  /**
   * Selects the account to load. The edit button also adds it to the loaded details as user_id,
   * which the form needs to change this account and not create another.
   */
  params: { id: Id };
}

/** Shows an account with its roles, and the shops of each role. */
export function StaffDetailScreen({ params: { id } }: StaffDetailScreenProps) {
  const router = useRouter();
  const detail = useLoaded(staffDetail, { id });
  // These two loads serve the edit form as well: it reads the same stores with useLoadedEarlier
  // and, for an existing account, doesn't load the shops itself.
  const catalogue = useLoaded(roleCatalogue, {});
  const shops = useLoaded(allShopChoices, {});
  // The account already shows while the roles and shops are loading. Their names appear later.
  const allRoles = [...catalogue.result.backend, ...catalogue.result.front];
  // Gives undefined while the catalogue has no such code, and the card then shows its label
  // without a name.
  const roleName = ({ role_code }: StaffRole) =>
    allRoles.find(({ code }) => code === role_code)?.name;
  // Called for each code in a role's shops. A role without a shops list is shown as tied to all
  // shops, while an empty list shows neither that text nor a shop.
  const shopName = (shopCode: string) => shops.result.find(({ code }) => code === shopCode)?.name;
  return (
    <LoadedView store={detail}>
      {({ nick_name, no, phone, auth_backend_roles }) => (
        <View style={styles.fullScreen}>
          <ScrollView
            contentContainerStyle={local.page}
            refreshControl={pullToRefresh(detail, catalogue, shops)}
          >
            <View style={local.card}>
              <Text style={local.text}>姓名：{nick_name}</Text>
              <Text style={local.text}>工号：{no}</Text>
              <View style={local.line}>
                <Text style={local.text}>手机：{phone}</Text>
                <CallCircle name={nick_name} phone={phone} />
              </View>
            </View>
            {auth_backend_roles.map((role) => (
              <View key={role.role_code} style={local.card}>
                <Text style={local.title}>岗位：{roleName(role)}</Text>
                <Text style={local.text}>关联门店：{!role.shops && '关联全部门店'}</Text>
                {role.shops?.map((code) => (
                  <Text key={code} style={local.shop}>
                    {shopName(code)}
                  </Text>
                ))}
              </View>
            ))}
          </ScrollView>
          <ActionBar>
            <Button
              type="primary"
              text="修改员工信息"
              onPress={() =>
                router.open(staffFormScene, { staff: { ...detail.result, user_id: id } })
              }
            />
          </ActionBar>
        </View>
      )}
    </LoadedView>
  );
}

export const staffDetailScene = scene({
  key: 'staffDetail',
  title: '员工信息',
  screen: StaffDetailScreen,
});

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  card: { padding: Theme.PADDING_LG, borderRadius: Theme.RADIUS_SM, backgroundColor: Theme.WHITE },
  line: styles.layoutRowSpaceBetweenCenter,
  title: { fontSize: 15, lineHeight: 26, fontWeight: '600', color: Theme.TEXT_COLOR },
  text: { fontSize: 14, lineHeight: 26, color: Theme.TEXT_COLOR },
  shop: { fontSize: 14, lineHeight: 24, color: Theme.PARAGRAPH_TEXT_COLOR },
});
