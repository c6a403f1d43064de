/*
 * Shows one announcement of a distributor: its banner, its dates, its formatted text and, where
 * the offer can't be used, stamps that say why. `BulletinScreen` loads the record and draws
 * `Details` once it is there. The stamps also decide the wording of the button at the bottom,
 * which leads back to the previous scene either way.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { HtmlText } from '#components/rich_text/HtmlText.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { Bulletin } from '../product_records';
import { bulletin as bulletinRecord } from '../store/catalogue';
import { BulletinBanner } from './BulletinBanner';

interface BulletinProps {
  id: Id;
  partnerCode?: string;
}

/** The reasons why an announced offer can't be used today. */
function stampsOf({ begin_date, end_date, state }: Bulletin): string[] {
  // Dates in this form sort as text in the order of time, so plain comparisons are enough as long
  // as the record's dates are written the same way.
  const today = dayjs().format('YYYY-MM-DD');
  // Several reasons can apply at once, such as expired and offline. Both ends of the period count
  // as usable: on the day of `end_date` itself, `today > end_date` is still false. A missing
  // `begin_date` adds no stamp either, because a comparison with undefined is false.
  return [
    !!end_date && today > end_date && '已过期',
    state === 'offline' && '已下线',
    today < begin_date && '未开始',
  ].filter((stamp) => stamp !== false);
}

/** A distributor's announcement of an offer. */
function BulletinScreen({ id, partnerCode }: BulletinProps) {
  const store = useLoaded(bulletinRecord, { id, partnerCode });
  return <LoadedView store={store}>{(bulletin) => <Details bulletin={bulletin} />}</LoadedView>;
}

/**
 * This is a component of its own so that it receives a loaded record and needs no checks for a
 * missing one.
 */
function Details({ bulletin }: { bulletin: Bulletin }) {
  const router = useRouter();
  const stamps = stampsOf(bulletin);
  // The stamps lie over the page and ignore touches, so the text beneath them can still be
  // scrolled. Each is moved 16 down and 12 to the right of the one before: the first sits at 0/0,
  // the second at 16/12, so that both stay readable.
  return (
    <View style={styles.fill}>
      <ScrollView style={local.page}>
        <BulletinBanner bulletin={bulletin} height={160} />
        <View style={local.dates}>
          <Text style={local.note}>开始日期：{bulletin.begin_date}</Text>
          <Text style={local.note}>截止日期：{bulletin.end_date}</Text>
        </View>
        <View style={local.content}>
          <HtmlText content={bulletin.content} />
        </View>
      </ScrollView>
      <View style={local.stamps} pointerEvents="none">
        {stamps.map((stamp, index) => (
          <View key={stamp} style={[local.stamp, { top: index * 16, left: index * 12 }]}>
            <Text style={local.stampText}>{stamp}</Text>
          </View>
        ))}
      </View>
      <View style={[local.foot, styles.safeAreaInsetBottom]}>
        <Text style={local.note}>以上为经销商推出政策，如有疑问请联系相关经销商</Text>
        {/* The previous scene has the products to order and the other offers. */}
        <Button
          block
          type="primary"
          text={stamps.length ? '了解其他政策' : '前往下单'}
          style={local.button}
          onPress={router.back}
        />
      </View>
    </View>
  );
}

export const bulletinScene = scene({ key: 'bulletin', title: '政策详情', screen: BulletinScreen });

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  dates: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    padding: Theme.PADDING_MD,
  },
  note: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  content: { paddingHorizontal: Theme.PADDING_MD, paddingBottom: 120 },
  stamps: { position: 'absolute', right: 24, bottom: 130, width: 120, height: 96 },
  stamp: {
    ...styles.layoutCenterCenter,
    position: 'absolute',
    width: 104,
    height: 56,
    borderWidth: 3,
    borderRadius: 8,
    borderColor: Theme.DANGER_COLOR,
    opacity: 0.75,
    transform: [{ rotate: '-16deg' }],
  },
  stampText: { fontSize: 22, fontWeight: '700', color: Theme.DANGER_COLOR },
  foot: { alignItems: 'center', paddingTop: Theme.PADDING_SM, backgroundColor: Theme.WHITE },
  button: { marginVertical: Theme.PADDING_SM, width: '92%' },
});
