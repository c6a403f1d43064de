import { RefreshControl, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoaded } from '#store/hooks.ts';
import { BundleCard } from './BundleCard';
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
        <BundleCard key={bundle.id} bundle={bundle} note={opened && <Validity {...bundle} />} />
      ))}
    </>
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
  validity: { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR },
});
