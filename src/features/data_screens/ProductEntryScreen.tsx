/*
 * Offers two ways to a product: scanning its barcode, which opens the related goods at once, or
 * choosing a category, which opens its best sellers first. The categories come from the store and
 * fill an action sheet, opened through a ref. The cards below the bar merely explain the two ways
 * and react to no press.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { PickerField } from '#components/picker/ChoiceButton.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { categories } from '../shop_data/shop_data';
import { ShopDataActions } from '../shop_data/shop_data_actions';
import { hotSalesScene } from './HotSalesScreen';
import { Bar } from './PeriodBar';
import { productRelationScene } from './ProductRelationScreen';
import { ScanButton } from './ScanButton';

/** Finds goods by category or by barcode. */
export function ProductEntryScreen() {
  const router = useRouter();
  const dispatch = useDispatch();
  // The sheet's actions are built from standardCategories on each render, so a sheet that is
  // already open fills up when the categories arrive.
  const { standardCategories, loaded, error } = useSlice(categories);
  const sheet = useRef<ActionSheetRef>(null);
  // Shared by the retry button and by openCategories, so both repeat the same request.
  const reload = () => dispatch(ShopDataActions.CategoryAction.loadCategories());
  // After a failed load, pressing the field also tries again. The sheet opens without waiting for
  // the answer, and its title tells the user how the loading stands.
  const openCategories = () => {
    if (error) reload();
    sheet.current?.show();
  };
  // Used while loaded is false. An error takes precedence, and without one the categories count as
  // still on their way; once they are loaded the sheet has no title.
  const titleUntilLoaded = error ? '加载失败，请重试' : '加载中...';
  return (
    <View style={styles.fullScreen}>
      <Bar>
        <PickerField text="选择品类" onPress={openCategories} />
        <View style={local.scan}>
          <ScanButton
            onScan={(barcode) => router.open(productRelationScene, { params: { barcode } })}
          />
        </View>
      </Bar>
      {error && <LoadFailed onRetry={reload} />}
      <ScrollView contentContainerStyle={[local.ways, styles.safeAreaBottom(12)]}>
        {ways.map((way) => (
          <WayCard key={way.title} {...way} />
        ))}
      </ScrollView>
      <ActionSheet
        ref={sheet}
        title={loaded ? undefined : titleUntilLoaded}
        actions={standardCategories.map(({ code, name }) => ({
          name,
          // The sheet shows the name, but the next scene is given the code.
          callback: () => router.open(hotSalesScene, { params: { categoryCode: code } }),
        }))}
        cancelText="取消"
        closeOnPressAction
      />
    </View>
  );
}

export const productEntryScene = scene({
  key: 'productRelationGuide',
  title: '商品关系',
  screen: ProductEntryScreen,
});

/** A way to find a product, step by step. */
interface Way {
  /**
   * Serves as the React key of the card too, so two ways must not share a title.
   */
  title: string;
  /**
   * Shown from left to right in this order. The text is also the key of the step, so it must be
   * unique within one way.
   */
  steps: { icon: GlyphName; text: string }[];
}

/**
 * Both ways end here. Without "as const" the icon would widen to string and no longer fit
 * GlyphName.
 */
const lastStep = { icon: 'shopping', text: '查看关联商品' } as const;
const ways: Way[] = [
  {
    title: '扫描商品条码',
    steps: [{ icon: 'line-scan', text: '右上角扫条码' }, lastStep],
  },
  {
    title: '从品类热销中选择',
    steps: [
      { icon: 'shape', text: '左上角选品类' },
      { icon: 'trending-up', text: '找到热销商品' },
      lastStep,
    ],
  },
];

/**
 * Each step after the first brings its own arrow, so three steps get two arrows. The arrow box is
 * 56 high like the disc, which centres the arrow on the icon and not on the icon and text
 * together.
 */
const WayCard = ({ title, steps }: Way) => (
  <View style={local.way}>
    <Text accessibilityRole="header" style={local.title}>
      {title}
    </Text>
    <View style={local.steps}>
      {steps.map(({ icon, text }, index) => (
        <View key={text} style={styles.layoutRowStartStart}>
          {index > 0 && (
            <View style={local.arrow}>
              <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
            </View>
          )}
          <View style={local.step}>
            <View style={local.disc}>
              <Glyph name={icon} size={28} color={Theme.PRIMARY_COLOR} />
            </View>
            <Text style={local.text}>{text}</Text>
          </View>
        </View>
      ))}
    </View>
  </View>
);

const local = StyleSheet.create({
  scan: { marginLeft: 'auto' },
  ways: { padding: 12, gap: 12 },
  way: { padding: 16, borderRadius: 8, backgroundColor: Theme.WHITE },
  title: { fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  steps: { flexDirection: 'row', justifyContent: 'center', marginTop: 20 },
  arrow: { height: 56, justifyContent: 'center', marginHorizontal: 2 },
  step: { width: 72, alignItems: 'center' },
  disc: {
    ...styles.layoutCenterCenter,
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: Theme.OPACITY_PRIMARY_COLOR,
  },
  text: {
    marginTop: 8,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
});
