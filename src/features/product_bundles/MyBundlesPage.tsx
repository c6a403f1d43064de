import { Pressable, RefreshControl, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { bundleIntroScene } from './ProductBundleIntroScreen';
import { type OwnBundle, ProductionBundleActions, productionBundle } from './product_bundles';

interface MyBundlesPageProps {
  /** The retailer. */
  org: { code: string };
}

/** The product bundles that the retailer has opened and those that it has not. */
export function MyBundlesPage({ org }: MyBundlesPageProps) {
  const dispatch = useDispatch();
  const query = { org_code: org.code };
  const { loaded, loading, refreshing, error, result, reload } = useLoaded(
    { productionBundle },
    ProductionBundleActions.loadProductionBundle(query),
  );
  const drawBody = () => {
    if (loading) return <LoadingView />;
    if (!loaded) return <ErrorIndicator message={error} onRetry={reload} style={styles.fill} />;
    return (
      <ScrollView
        contentContainerStyle={[local.content, styles.safeAreaInsetBottom]}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => dispatch(ProductionBundleActions.refreshProductionBundle(query))}
          />
        }
      >
        {!!error && <LoadFailed onRetry={reload} />}
        <Section title="已开通以下产品包" bundles={result.open} opened />
        <Section title="未开通以下产品包" bundles={result.unopen} />
      </ScrollView>
    );
  };
  return (
    <View style={styles.fullScreen}>
      <BackHeaderBar
        backgroundColor={Theme.WHITE}
        leftColor={Theme.TEXT_COLOR}
        pageTitle={
          <Text accessibilityRole="header" style={local.title}>
            我的产品包
          </Text>
        }
      />
      {drawBody()}
    </View>
  );
}

interface SectionProps {
  title: string;
  bundles?: OwnBundle[];
  opened?: boolean;
}

function Section({ title, bundles, opened = false }: SectionProps) {
  if (!bundles?.length) return null;
  return (
    <>
      <Text accessibilityRole="header" style={local.heading}>
        {title}
      </Text>
      {bundles.map((bundle) => (
        <Card key={bundle.id} bundle={bundle} opened={opened} />
      ))}
    </>
  );
}

function Card({ bundle, opened }: { bundle: OwnBundle; opened: boolean }) {
  const router = useRouter();
  const { id, name, selling_point, introduce, price, marked_price } = bundle;
  return (
    <View style={local.card}>
      <View style={local.row}>
        <Text style={local.name}>{name}</Text>
        {opened && <Validity {...bundle} />}
      </View>
      {!!selling_point && <Text style={local.sellingPoint}>{selling_point}</Text>}
      {!!introduce && (
        <Text numberOfLines={3} style={local.introduce}>
          {introduce}
        </Text>
      )}
      <View style={[local.row, local.footer]}>
        <Text style={local.price}>
          ￥<Text style={[styles.number, local.amount]}>{price ?? 0}</Text>/年
        </Text>
        <Text style={local.markedPrice}>
          原价<Text style={local.struck}>￥{marked_price ?? 0}</Text>
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${name}，更多详情`}
          onPress={() => router.open(bundleIntroScene, { package_id: id, name })}
          style={({ pressed }) => [local.link, pressed && styles.pressed]}
        >
          <Text style={local.linkText}>更多详情</Text>
        </Pressable>
      </View>
    </View>
  );
}

function Validity({ from_subscribe_id, end_date }: OwnBundle) {
  // A bundle that came with a subscription lasts as long as that, whatever its own date.
  if (!from_subscribe_id && end_date) {
    return <Text style={[local.validity, blue]}>有效期至：{end_date}</Text>;
  }
  return <Text style={[local.validity, !!from_subscribe_id && blue]}>永久有效</Text>;
}

const blue = { color: Theme.CORVAN_PRIMARY_COLOR };

const local = StyleSheet.create({
  title: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  content: { paddingHorizontal: Theme.H_SPACING_MD },
  heading: {
    marginTop: Theme.PADDING_LG,
    marginBottom: Theme.V_SPACING_SM,
    fontSize: Theme.FONT_SIZE_MD,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
  card: {
    marginBottom: Theme.V_SPACING_MD,
    paddingTop: Theme.PADDING_LG,
    paddingHorizontal: Theme.PADDING_LG,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  row: { flexDirection: 'row', alignItems: 'baseline' },
  name: {
    flexShrink: 1,
    marginRight: Theme.H_SPACING_SM,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: 'bold',
    color: Theme.TEXT_COLOR,
  },
  validity: { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR },
  sellingPoint: {
    marginTop: Theme.V_SPACING_SM,
    fontSize: Theme.FONT_SIZE_MD,
    fontWeight: 'bold',
    color: Theme.CAPTION_TEXT_COLOR,
  },
  introduce: {
    marginTop: Theme.V_SPACING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  footer: { marginTop: Theme.V_SPACING_XS },
  price: { fontSize: Theme.FONT_SIZE_SM, color: Theme.PRICE_COLOR },
  amount: { fontSize: 22 },
  markedPrice: {
    flex: 1,
    marginLeft: Theme.H_SPACING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  struck: { textDecorationLine: 'line-through' },
  link: { height: 44, justifyContent: 'center' },
  linkText: { fontSize: Theme.FONT_SIZE_MD, ...blue },
});
