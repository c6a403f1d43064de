/*
 * Lets the boss go through the shops, correct addresses and take shops out of online selling until
 * the task can be completed. The loaded shops are split by whether they sell online and joined
 * into one list with a heading between them. The same split gives the number of shops still
 * without an address, which sets the label of the foot button and whether it is enabled. Each card
 * saves its own change, and the split and the count follow from the records on the next render.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import type { NoviceTask } from '#features/novice_tasks/novice_tasks.ts';
import { shopFormScene } from '#features/shop_records/ShopForm.tsx';
import {
  closeShop,
  type ListedShop,
  openShop,
  shops,
} from '#features/shop_records/shop_records.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { useCompletion } from '../completion';
import { TaskFoot } from './TaskFoot';

/**
 * A resting shop still sells online and so needs an address. Every other state, such as `closed`,
 * puts the shop below the heading.
 */
const sellsOnline = ({ buz_state }: ListedShop) => ['opened', 'resting'].includes(buz_state);

/** Lists the shops with their addresses. The task can be completed once each shop that sells online has an address. */
export function ShopCheck({ task }: { task: NoviceTask }) {
  // Asks for all shops at once. With only a first page, the count below could reach 0 while later
  // shops still lack an address.
  const store = useLoaded(shops, { org_code: useLaunch().staff.retailer.code, isUnpaged: true });
  const complete = useCompletion(task);
  const { records, loaded } = store;
  const selling = records.filter(sellsOnline);
  const others = records.filter((shop) => !sellsOnline(shop));
  /** Null stands for the heading above the shops that don't sell online. */
  const rows = records.length ? [...selling, null, ...others] : [];
  // Shops that don't sell online are left out. With one opened shop that has an address, one
  // resting shop without and one closed shop without, the count is 1.
  const uncheckedCount = selling.filter(({ address }) => !address).length;
  // The heading is a row too, so `total` is the number of rows: three shops give 4. Its key
  // becomes the text `undefined`, which is unique because there is just one heading. Without shops
  // there are no rows at all, and the list is truly empty.
  return (
    <>
      <Text style={local.hint}>请校验门店信息，不参与线上销售的门店可进行移除。</Text>
      <SimplePagedList
        // A toast already shows that the shops are loading.
        store={{ ...store, records: rows, total: rows.length, loading: false }}
        itemView={ShopOrHeading}
        keyExtractor={(shop) => String(shop?.id)}
      />
      <TaskFoot
        task={task}
        label={uncheckedCount ? `剩余${uncheckedCount}个门店未校验` : '确认完成'}
        disabled={!loaded || uncheckedCount > 0}
        onPress={() => complete('确定要完成校验吗？')}
      />
    </>
  );
}

/**
 * Tells the heading from a shop by the null that was put between the two groups.
 */
const ShopOrHeading = ({ item }: { item: ListedShop | null }) =>
  item ? <ShopCard shop={item} /> : <Text style={local.heading}>以下门店不参与线上销售</Text>;

function ShopCard({ shop }: { shop: ListedShop }) {
  const { id, code, address } = shop;
  // `||` rather than `??`, so an empty name also gives way to the nickname.
  const name = shop.name || shop.nickname;
  const router = useRouter();
  const [stopSelling] = useSaving(closeShop, { stay: true });
  const [resumeSelling] = useSaving(openShop, { stay: true });
  // Shared by both directions, which differ only in the wording and the save. Nothing is sent
  // unless the user confirms.
  const confirmChange = async (change: string, save: typeof stopSelling) => {
    // For the name 古墩 and the change 不参与线上销售 this gives 确定将古墩店不参与线上销售吗？
    const message = `确定将${name}店${change}吗？`;
    if (await Notification.confirm({ message, okText: '确定' })) await save({ id });
  };
  // The state label turns red for any shop without an address, but the hint to edit it appears
  // only if the shop sells online, as only such shops have the edit button.
  return (
    <View style={local.card}>
      <View style={local.line}>
        <Text style={[local.name, styles.fill]}>
          {name} <Text style={local.caption}>({code})</Text>
        </Text>
        <Text style={[local.state, !address && local.missing]}>
          {address ? '已校验' : '未校验'}
        </Text>
      </View>
      {address ? (
        <Text style={local.caption}>{address}</Text>
      ) : (
        sellsOnline(shop) && (
          <Text style={[local.caption, local.missing]}>地址为空，请进行编辑</Text>
        )
      )}
      <View style={local.line}>
        {sellsOnline(shop) ? (
          <>
            <Button
              size="small"
              text={address ? '再次编辑' : '编辑'}
              style={styles.fill}
              onPress={() => router.open(shopFormScene, { params: { id } })}
            />
            <Button
              size="small"
              text="不参与线上销售"
              style={styles.fill}
              onPress={() => confirmChange('不参与线上销售', stopSelling)}
            />
          </>
        ) : (
          <Button
            size="small"
            text="撤回"
            style={styles.fill}
            onPress={() => confirmChange('参与线上销售', resumeSelling)}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `missing` holds just a colour and has to come last in a style array to win over `state` or
 * `caption`. The weight in `caption` is needed because the code is nested in the bold name and
 * would inherit its 600.
 */
const local = StyleSheet.create({
  hint: {
    padding: Theme.PADDING_MD,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.CAPTION_TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
  heading: {
    paddingTop: Theme.PADDING_LG,
    paddingHorizontal: Theme.PADDING_MD,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  card: {
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    gap: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  line: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, fontWeight: '400', color: Theme.CAPTION_TEXT_COLOR },
  state: { fontSize: 13, color: Theme.SUCCESS_COLOR },
  missing: { color: Theme.DANGER_COLOR },
});
