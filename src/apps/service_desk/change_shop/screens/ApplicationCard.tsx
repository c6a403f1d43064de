import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Application } from '../store/applications';
import { applicationScene } from './ApplicationDetailScreen';
import { applicationStyles, Fact, ItemPicture, PhoneFact, ShopsLine } from './parts';

interface ApplicationCardProps {
  application: Application;
  /** More facts, and the buttons if there are any. */
  children: ReactNode;
}

/** A card in a list of applications. A press opens the application. */
export function ApplicationCard({ application, children }: ApplicationCardProps) {
  const router = useRouter();
  const { id, member_name, member_phone } = application;
  const open = () => router.open(applicationScene, { id });
  return (
    // Screen readers find no buttons inside another button. So they don't take the card for a button, and open the
    // application by the line with the shops.
    <Touchable
      accessibilityRole="none"
      accessible={false}
      onPress={open}
      style={[applicationStyles.card, local.card]}
    >
      <ShopsLine {...application} onPress={open} />
      <Items {...application} />
      <Fact label="会员姓名" value={member_name} />
      <PhoneFact phone={member_phone} />
      {children}
    </Touchable>
  );
}

/** A single item is shown with its name and price, several items as pictures with their total. */
function Items(application: Application) {
  const { order_change_shop_order_items: items, total_price, total_qty } = application;
  const single = items.length === 1 ? items[0] : undefined;
  const price = single ? single.order_price : total_price;
  const count = single ? single.qty : total_qty;
  return (
    <View style={local.items}>
      {single ? (
        <>
          <ItemPicture {...single} />
          <Text numberOfLines={1} style={[applicationStyles.text, styles.fill]}>
            {single.product_name}
          </Text>
        </>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.fill}>
          <View style={local.pictures}>
            {items.map((item, index) => (
              <ItemPicture key={index} {...item} />
            ))}
          </View>
        </ScrollView>
      )}
      <View style={local.figures}>
        <Text style={[styles.number, applicationStyles.text]}>
          {formatYuan(price, { sign: '￥', commas: false })}
        </Text>
        <Text style={applicationStyles.caption}>共{count ?? '-'}件</Text>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  card: { marginTop: Theme.PADDING_SM },
  items: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  pictures: { flexDirection: 'row', gap: Theme.PADDING_SM },
  figures: { alignItems: 'flex-end' },
});
