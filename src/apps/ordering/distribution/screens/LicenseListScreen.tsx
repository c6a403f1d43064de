/*
 * Lists the business licences of the retailer found in the launch data, and opens the licence form
 * for the one that is pressed. The retailer's code is the query for the shared list store, and the
 * paged list draws each record with the row component below. Used licences stay visible, but they
 * can't be pressed.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import type { EnterpriseInfo } from '#features/purchase_orders/records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import { licenseList } from '../store/licenses';
import { licenseFormScene } from './LicenseFormScreen';

/** The retailer's business licences. Each can be used once. */
function LicenseListScreen() {
  const { code } = useLaunch().staff.retailer;
  return <SimplePagedList store={useLoaded(licenseList, { org_code: code })} itemView={License} />;
}

/**
 * Only the name travels on to the form, where it fills the first field. The user has to type the
 * address and the number there. `used` controls the press, the grey text and the note together, so
 * a greyed row is also one that doesn't react.
 */
function License({ item: { enterprise_name, used } }: { item: EnterpriseInfo }) {
  const router = useRouter();
  return (
    <Touchable
      disabled={used}
      onPress={() => router.open(licenseFormScene, { name: enterprise_name })}
      style={local.row}
    >
      <Text style={[local.name, used && local.used]}>{enterprise_name}</Text>
      {used && <Text style={[local.note, local.used]}>(已使用不可再次使用)</Text>}
    </Touchable>
  );
}

export const licenseListScene = scene({
  key: 'licenseList',
  title: '选择营业执照',
  screen: LicenseListScreen,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  row: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
  note: { fontSize: 12, lineHeight: 18 },
  used: { color: Theme.GRAY_5 },
});
