import { StyleSheet, View } from 'react-native';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { HtmlText } from '#components/rich_text/HtmlText.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import type { Scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { bundleIntroduction } from './product_bundles';

interface BundleParams {
  package_id: Id;
}

/** The introduction of a product bundle. */
export function ProductBundleIntroScreen({ package_id }: BundleParams) {
  const { org } = useLaunch().staff;
  const bundle = useLoaded(bundleIntroduction, { package_id, org_code: org.code });
  return (
    <View style={local.page}>
      <BackHeaderBar
        backgroundColor={Theme.WHITE}
        leftColor={Theme.TEXT_COLOR}
        pageTitle={
          <Text accessibilityRole="header" style={local.title}>
            产品包介绍
          </Text>
        }
      />
      <LoadedView store={bundle}>
        {({ name, description }) => (
          <ScrollView contentContainerStyle={[local.content, styles.safeAreaInsetBottom]}>
            <Text style={local.name}>{name}</Text>
            {!!description && <HtmlText content={description} />}
          </ScrollView>
        )}
      </LoadedView>
    </View>
  );
}

export const bundleIntroScene: Scene<BundleParams> = {
  key: 'productDetail',
  screen: ProductBundleIntroScreen,
  hideNavBar: true,
};

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  title: { fontSize: Theme.HEADING_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  content: { paddingHorizontal: Theme.PADDING_LG },
  name: { marginTop: Theme.PADDING_SM, fontSize: 20, fontWeight: 'bold', color: Theme.TEXT_COLOR },
});
