import { memo, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { type Figures, FiguresCard } from '#features/data_screens/figures.tsx';
import type { DashboardAppEntry } from '#features/shop_data/records.ts';
import { AppIconImages } from '#features/shop_data/widgets/pictures.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Router, Scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';

export type WorkbenchEntry = Omit<DashboardAppEntry, 'disabled'>;

interface WorkbenchCardProps {
  title: string;
  workbench: Figures<{ records: DashboardAppEntry[] }>;
  /** An entry that is added to those of the back-end. */
  extraEntry: WorkbenchEntry;
  /** Lets a hint point at the extra entry. */
  extraEntryRef?: Ref<View>;
  /** The index of the extra entry. By default it is the last one. */
  extraEntryIndex?: number;
  /** The height of the card while its entries load. */
  minHeight?: number;
  onOpen: (url: string) => void;
}

/** A grid of entries that open the data screens and other mini apps. */
export const WorkbenchCard = memo(function WorkbenchCard({
  title,
  workbench,
  extraEntry,
  extraEntryRef,
  extraEntryIndex = workbench.records.length,
  minHeight,
  onOpen,
}: WorkbenchCardProps) {
  const entries: DashboardAppEntry[] = [...workbench.records];
  entries.splice(extraEntryIndex, 0, { ...extraEntry, disabled: false });
  const NewRibbon = AppIconImages.new!;
  return (
    <FiguresCard figures={workbench} title={title} bodyStyle={{ minHeight }}>
      <View style={local.grid}>
        {entries.map(({ label, color, icon, url, disabled, isNew }) => {
          const Icon = AppIconImages[icon];
          return (
            <View key={label} style={local.cell}>
              <Touchable
                ref={url === extraEntry.url ? extraEntryRef : undefined}
                disabled={disabled}
                onPress={() => onOpen(url)}
                style={[local.entry, { backgroundColor: disabled ? '#ADADAD' : color }]}
              >
                {Icon && <Icon />}
                <Text numberOfLines={1} style={local.label}>
                  {label}
                </Text>
              </Touchable>
              {isNew && (
                <View pointerEvents="none" style={local.ribbon}>
                  <NewRibbon />
                </View>
              )}
            </View>
          );
        })}
      </View>
    </FiguresCard>
  );
});

interface EntryContext {
  router: Router;
  /** The scenes that an entry may open, by their keys. */
  scenes: Record<string, Scene>;
  /** Properties of the opened scene. */
  props?: object;
  /** Added to the address of an opened mini app. */
  parameters: object;
}

/** Opens the `url` of an entry: the key of a scene, or the address of a mini app or web page. */
export function openEntry(url: string, { router, scenes, props, parameters }: EntryContext) {
  const scene = scenes[url];
  if (scene) router.open(scene, props);
  else if (url.includes('rn.html')) Page.jump(urlAppend(url, parameters));
  else if (url.includes('/webapps')) Page.jump(url);
}

const local = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 4 },
  cell: { width: '33.33%', padding: 4 },
  entry: { ...styles.layoutRowCenterCenter, gap: 6, height: 49, borderRadius: 4 },
  label: { fontSize: 12, color: Theme.WHITE },
  ribbon: { position: 'absolute', top: 0, right: 0 },
});
