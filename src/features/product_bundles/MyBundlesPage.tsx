import { StyleSheet, View } from 'react-native';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useLoaded } from '#store/hooks.ts';
import { BundleCard } from './BundleCard';
import { productionBundle, type RetailerBundle } from './product_bundles';

/** The retailer's own product bundles, and the others. */
export function MyBundlesPage() {
  const bundles = useLoaded(productionBundle, { org_code: useLaunch().staff.org.code });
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
      <LoadedView store={bundles}>
        {({ open, unopen }) => (
          <ScrollView
            contentContainerStyle={[local.content, styles.safeAreaInsetBottom]}
            refreshControl={pullToRefresh(bundles)}
          >
            <Section title="已开通以下产品包" bundles={open} opened />
            <Section title="未开通以下产品包" bundles={unopen} />
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

interface SectionProps {
  title: string;
  bundles: RetailerBundle[];
  opened?: boolean;
}

function Section({ title, bundles, opened = false }: SectionProps) {
  if (!bundles.length) return null;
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

function Validity({ from_subscribe_id, end_date }: RetailerBundle) {
  // A bundle that came with a subscription is shown as valid for ever, even if it has an end date.
  if (from_subscribe_id) return <Text style={[local.validity, local.blue]}>永久有效</Text>;
  if (end_date) return <Text style={[local.validity, local.blue]}>有效期至：{end_date}</Text>;
  return <Text style={local.validity}>永久有效</Text>;
}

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
  blue: { color: Theme.CORVAN_PRIMARY_COLOR },
});
