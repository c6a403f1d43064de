/*
 * Lists the visitors who came directly through one shared task. The scene passes the task's id to
 * the screen, which loads the visitors with it and hands the loaded store to a paged list. The
 * list draws each visitor as one row, ending in a pill that tells whether the visit counts for the
 * guide.
 */
import { StyleSheet, View } from 'react-native';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { RoundPicture } from '../member_profiles/RoundPicture';
import { type DirectVisitorRecord, directVisitors } from './product_sharing_tasks';

interface DirectVisitorListScreenProps {
  /** The task's id. */
  params: { id: Id };
}

/** The visitors who opened the link that the guide shared for a task. */
export function DirectVisitorListScreen({ params }: DirectVisitorListScreenProps) {
  // The id comes from the route and is the task's, not a visitor's. The task list opens this scene
  // with the `params` that it also uses for the task's details.
  return (
    <View style={styles.navBodyStyle}>
      <SimplePagedList
        store={useLoaded(directVisitors, { id: params.id })}
        itemView={drawVisitor}
      />
    </View>
  );
}

/**
 * Stands outside the screen so that the list gets the same function at each drawing.
 * `item.effective` decides the pill's background, text colour and wording together, so the three
 * must change together. When it is false, the style arrays hold a false entry, which React Native
 * ignores, and the grey base style remains.
 */
const drawVisitor = ({ item }: { item: DirectVisitorRecord }) => (
  <View style={local.row}>
    <RoundPicture avatar={item.visitor_avatar_url} size={40} />
    <View style={local.person}>
      <Text numberOfLines={1} style={local.name}>
        {item.visitor_nickname}
      </Text>
      <Text numberOfLines={1} style={local.small}>
        {item.visitor_mobile}
      </Text>
    </View>
    <View style={local.visit}>
      <Text style={local.small}>{Formatter.formatDateTime(item.visit_time, 'MM-DD HH:mm')}</Text>
      <Text numberOfLines={1} style={local.small}>
        {item.visitor_role_name}
      </Text>
    </View>
    <View style={[local.pill, item.effective && local.effective]}>
      <Text style={[local.pillText, item.effective && local.effectiveText]}>
        {item.effective ? '推荐成功' : '不计业绩'}
      </Text>
    </View>
  </View>
);

export const directVisitorListScene = scene({
  key: 'directVisitorList',
  title: '直接访问顾客',
  screen: DirectVisitorListScreen,
});

/**
 * The row's fixed height of 60 leaves room for the picture of 40 and for two lines of text, 20 +
 * 17 = 37.
 */
const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 60,
    paddingHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  person: { flex: 1 },
  name: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  small: { fontSize: 12, lineHeight: 17, color: Theme.CAPTION_TEXT_COLOR },
  visit: { maxWidth: 80, alignItems: 'flex-end' },
  pill: {
    ...styles.layoutCenterCenter,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: Theme.GRAY_2,
  },
  effective: { backgroundColor: Theme.DEPUTY_COLOR },
  pillText: { fontSize: 11, color: Theme.CAPTION_TEXT_COLOR },
  effectiveText: { color: Theme.WHITE },
});
