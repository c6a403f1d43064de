/*
 * Draws the dashboard from two inputs: a template that says which tiles exist, and a flat map of
 * metrics that holds their values. A section lays out its groups, a group's type sets the number
 * of columns, and each tile looks up its own metric by name. The column count also decides how a
 * tile writes its value and whether it shows an icon. The award card stands apart from the
 * template and reads fixed metrics.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { helpScene } from '#features/contests/ContestHelpScreen.tsx';
import { smsScene } from '#features/member_profiles/SmsScreen.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import type { DashboardEntry, DashboardSection, Metrics } from '../store/dashboard';

/** The names of the metrics that the award card shows. */
const awardMetrics = { 昨日奖励: 'S_ZRJR', 本月奖励: 'S_BYJR', 上月奖励: 'S_SYJR' };

/** Shows a guide's rewards, and compares them with those of the other guides. */
export function AwardSummaryCard({ data }: { data: Metrics }) {
  // Metrics that are missing from the data are shown as 0 in this card, both in the three sums and
  // in the note.
  const { S_JLGSPM_P: outrankedPercent, S_BYXC: behindFirst } = data;
  return (
    <View style={local.awards}>
      <View style={local.redMark} />
      <View style={styles.layoutRow}>
        {Object.entries(awardMetrics).map(([title, metric]) => (
          <View key={title} style={local.award}>
            <Text style={local.caption}>{title}</Text>
            <Text style={local.caption}>
              <Text style={local.sum}>{data[metric] || 0}</Text>元
            </Text>
          </View>
        ))}
      </View>
      <Text style={local.note}>
        恭喜你，你本月打败了<Text style={local.pink}>{outrankedPercent || 0}%</Text>
        的导购员。和公司第一名相比，你还少赚了
        <Text style={local.pink}>{behindFirst || 0}</Text>元
      </Text>
    </View>
  );
}

/**
 * Maps the unit codes of the template to the text behind a number. An unknown code adds nothing,
 * so the number stands alone.
 */
const units: Record<string, string> = {
  ren: '人',
  ge: '个',
  jian: '件',
  yuan: '元',
  dan: '单',
  tiao: '条',
  ci: '次',
  fen: '分',
  xing: '星',
};

/** Writes the metric of a wide tile. Without a format, the tile shows none. */
export function metricText({ name = '', format, unit = '' }: DashboardEntry, data: Metrics) {
  // With the unit `ren`, a number of 12 gives "12人" and a missing one "0人". A rank of 3 gives
  // "第3名". A percent of 0 is kept as "0%", because only null and undefined are replaced there.
  const value = data[name];
  if (format === 'number') return `${value || '0'}${units[unit] ?? ''}`;
  if (format === 'rank') return `第${value || 0}名`;
  return format === 'percent' ? `${value ?? ''}%` : undefined;
}

/**
 * A group type that is not listed here has no column count, and its group is left out of the card.
 */
const columnCounts: Record<string, 2 | 4> = { 'group-col-2': 2, 'group-col-4': 4 };

/** The tiles of one section of the dashboard template. */
export function DashboardSectionCard({
  section: { title, desc, config, items },
  data,
}: {
  section: DashboardSection;
  data: Metrics;
}) {
  return (
    <Card
      title={title}
      secondTitle={desc?.desc}
      color={config?.theme_color}
      helperId={config?.helper}
      helperScene={helpScene}
    >
      {items.map((group, index) => {
        const columnCount = columnCounts[group.type];
        // An unknown type yields undefined, which React skips. The counts must never be 0, since
        // React Native would try to render that number outside a text.
        return (
          columnCount && (
            <View key={index} style={local.group}>
              {group.items.map((entry, entryIndex) => (
                <Tile key={entryIndex} entry={entry} data={data} columnCount={columnCount} />
              ))}
            </View>
          )
        );
      })}
    </Card>
  );
}

interface TileProps {
  entry: DashboardEntry;
  data: Metrics;
  columnCount: 2 | 4;
}

function Tile({ entry, data, columnCount }: TileProps) {
  const router = useRouter();
  // `url` is either a web path or the key of a scene, and `params` is passed on only to a scene.
  const { name, icon, desc, url, params } = entry;
  const open = () => {
    // Web paths are handled first and end the function, so the scene lookup below sees only the
    // remaining urls.
    if (url?.startsWith('/webapps')) return Page.jump(url);
    // Tiles may name scenes that this mini app lacks. These tiles open nothing.
    const scene = [smsScene, helpScene].find(({ key }) => key === url);
    if (scene) router.open(scene.key, { params });
  };
  // Only wide tiles have room for the icon and the formatted value. For a value of 12 with the
  // format `number` and the unit `ren`, a wide tile shows "12人" and a narrow one "12". A narrow
  // tile without a metric name has no value at all.
  const isWide = columnCount === 2;
  // A narrow tile shows the bare value, whatever its format.
  const value = isWide ? metricText(entry, data) : name && String(data[name] || 0);
  // A tile without a url can't be pressed. When there is no value, the description takes the
  // larger label style, as it is then the tile's only text.
  return (
    <Touchable
      disabled={!url}
      onPress={open}
      style={[local.tile, isWide ? local.half : local.quarter]}
    >
      {isWide && !!icon && <Image src={icon} style={local.icon} />}
      <View style={styles.layoutColumnCenterCenter}>
        {!!value && <Text style={local.value}>{value}</Text>}
        <Text style={value ? local.caption : local.label}>{desc}</Text>
      </View>
    </Touchable>
  );
}

const PINK = '#F95471';

/**
 * The tile widths must match the column counts: two halves or four quarters fill a row, and
 * further tiles wrap. Five narrow tiles therefore take two rows.
 */
const local = StyleSheet.create({
  awards: {
    margin: 8,
    padding: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#dadada',
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  redMark: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 5,
    height: 20,
    borderTopLeftRadius: 5,
    backgroundColor: '#f55555',
  },
  award: { flex: 1, alignItems: 'center', gap: 6 },
  sum: { ...styles.number, fontSize: 20, color: PINK },
  caption: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  note: { marginTop: 12, fontSize: 12, lineHeight: 18, color: Theme.PARAGRAPH_TEXT_COLOR },
  pink: { color: PINK },
  group: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    ...styles.layoutRowCenterCenter,
    gap: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  half: { width: '50%', height: 60 },
  quarter: { width: '25%', height: 70 },
  icon: { width: 24, height: 24 },
  value: { ...styles.number, fontSize: 16, color: Theme.TEXT_COLOR },
  label: { fontSize: 14, color: Theme.TEXT_COLOR },
});
