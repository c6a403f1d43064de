/*
 * Shows a row of tools with coloured icons and reports the address of the pressed one through
 * `onOpen`. Three tools are fixed, and the fourth depends on whether the host app supports share
 * tasks. The card does no navigation itself. It is memoised, so it skips rendering with its parent
 * as long as `onOpen` stays the same function.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { hasShareTasks } from '#apps/roles/host_version.ts';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { FiguresCard } from '#features/data_screens/figures.tsx';
import { AppIconImages } from '#features/shop_data/widgets/pictures.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';

interface Tool {
  label: string;
  icon: GlyphName;
  color: string;
  /** The address of a page, or the key of a scene. */
  url: string;
  /**
   * Puts a ribbon on the corner of the icon.
   */
  isNew?: boolean;
}

/**
 * These come first, in this order. The label also serves as the React key, so it has to be unique.
 */
const tools: Tool[] = [
  {
    label: '生意机会',
    icon: 'message-text',
    color: '#1FA3FF',
    url: '/webapps/h5/communication/app.html',
  },
  { label: '会员服务', icon: 'account-multiple', color: '#F4A969', url: 'appraise' },
  { label: '拼团分销', icon: 'shopping', color: '#FF5C8C', url: 'shareDistribution' },
];
/**
 * Takes the fourth place if `hasShareTasks` accepts the host app.
 */
const shareTasks: Tool = {
  label: '分享任务',
  icon: 'share-variant',
  color: '#34B27B',
  url: '/rn.html?app=ShareTaskApp',
  isNew: true,
};
/**
 * Takes the same place in the other host apps, so the two entries never appear together.
 */
const shareCentre: Tool = {
  label: '分享中心',
  icon: 'note-text',
  color: '#34B27B',
  url: '/webapps/h5/share_center_v2/app.html',
};

/** The guide's tools for looking after customers. */
export const ExpertCard = memo(function ExpertCard({ onOpen }: { onOpen: (url: string) => void }) {
  const { appInfo } = useLaunch();
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const NewRibbon = AppIconImages.new!;
  return (
    <FiguresCard title="育婴专家" bodyStyle={local.body}>
      {[...tools, hasShareTasks(appInfo) ? shareTasks : shareCentre].map(
        ({ label, icon, color, url, isNew }) => (
          <Touchable key={label} onPress={() => onOpen(url)} style={local.entry}>
            <View style={[local.icon, { backgroundColor: color }]}>
              <Glyph name={icon} size={26} color={Theme.WHITE} />
            </View>
            <Text style={local.label}>{label}</Text>
            {isNew && (
              <View pointerEvents="none" style={local.new}>
                <NewRibbon />
              </View>
            )}
          </Touchable>
        ),
      )}
    </FiguresCard>
  );
});

/**
 * Four entries of 25% fill the row exactly, so a fifth tool would need another width. The radius
 * of 23 is just over half of 45, which makes the icon's background a circle. The ribbon is
 * positioned absolutely and so doesn't shift the icon or the label.
 */
const local = StyleSheet.create({
  body: { flexDirection: 'row', paddingVertical: 12 },
  entry: { width: '25%', alignItems: 'center' },
  icon: { ...styles.layoutCenterCenter, width: 45, height: 45, borderRadius: 23 },
  label: { marginTop: 6, fontSize: 12, lineHeight: 17, color: Theme.TEXT_COLOR },
  new: { position: 'absolute', top: -6, right: 6 },
});
