/*
 * Lets a shop browse the goods of one distributor, narrowed down by category and then by brand.
 * Each level depends on the one above it: the distributor decides which catalogue is loaded, the
 * category which brands, and the brand which products. At every level the user's choice is kept in
 * local state, and the first row stands in until there is one. Changing a level mounts the part
 * below it anew or changes its query, so choices made for other goods don't linger.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBar } from '#components/bars/NavBar.tsx';
import { Sidebar } from '#components/bars/Sidebar.tsx';
import { Tabs } from '#components/bars/Tabs.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Swiper } from '#components/picture/Swiper.tsx';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { SearchButton } from '#components/search/SearchButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import type { CategoryOrBrand, ListedBulletin, Partner } from '../product_records';
import { ProductList } from '../products/ProductList';
import { cart } from '../store/cart';
import { brands, categoryProducts, partnerCatalogue, partners } from '../store/catalogue';
import { BulletinBanner } from './BulletinBanner';
import { bulletinScene } from './BulletinScreen';
import { PartnerPicker } from './PartnerPicker';
import { productSearchScene } from './ProductSearchScreen';

const HELP = [
  '采货台是门店向经销商采货的交易平台。',
  '采货台支持现金和门店流转金（澄川银行提供）两种支付方式，',
  '流转金一般由经销商贴息，让门店无负担、秒操作、吃政策。',
].join('\n');

/** The goods of a distributor, by category and brand. */
export function CategoryScreen({ onLeave }: { onLeave: () => void }) {
  const store = useLoaded(partners, {});
  // Each product shows how much of it is selected in the cart.
  useLoaded(cart, {});
  const [chosen, setChosen] = useState<Partner>();
  const picker = useRef<PopupRef>(null);
  const help = useRef<AlertPopupRef>(null);
  // `chosen` is empty until the user picks a distributor, so the first of the list is shown. With
  // an empty list `partner` is undefined, which leads to the empty message below.
  const partner = chosen ?? store.result[0];
  const showHelp = () =>
    help.current?.show({ content: HELP, confirm: '确定', confirmFn: () => help.current?.hide() });
  // The key on `CatalogueView` makes React mount it anew for another distributor. Without it, the
  // category chosen for the previous one would be kept and could match a code in the new
  // catalogue.
  return (
    <View style={styles.fullScreen}>
      <NavBar
        type="primary"
        border={false}
        onBack={onLeave}
        title={partner && <PartnerTitle partner={partner} onPress={() => picker.current?.show()} />}
        right={
          <NavBar.Icon
            type="primary"
            icon={<SvgIcon.HelpCircle />}
            accessibilityLabel="采货台说明"
            onPress={showHelp}
          />
        }
      />
      <LoadedView store={store} isEmpty={!partner} empty="暂无可采货的经销商">
        {partner && <CatalogueView key={partner.code} partnerCode={partner.code} />}
      </LoadedView>
      <PartnerPicker
        ref={picker}
        partners={store.result}
        currentPartnerCode={partner?.code}
        onSelect={setChosen}
      />
      <AlertPopup ref={help} />
    </View>
  );
}

/** The name of the shown distributor. Shops can press the title to choose another one. */
function PartnerTitle({ partner, onPress }: { partner: Partner; onPress: () => void }) {
  // For distributors the title is a plain heading: it has no arrow and can't be pressed, so it
  // doesn't open the picker.
  const { isCorvan: isDistributor } = useLaunch();
  return (
    <Touchable
      accessibilityRole={isDistributor ? 'header' : 'button'}
      disabled={isDistributor}
      hitSlop={10}
      onPress={onPress}
      style={local.title}
    >
      <Text numberOfLines={1} style={local.titleText}>
        {partner.real_name}
      </Text>
      {!isDistributor && <SvgIcon.ArrowDownFill size={12} color={Theme.PRIMARY_TEXT_COLOR} />}
    </Touchable>
  );
}

/**
 * Gives undefined for a missing or unknown code. The callers rely on this to fall back to the
 * first row.
 */
const findByCode = (rows: CategoryOrBrand[], code?: string) =>
  rows.find((row) => row.code === code);
const tabsOf = (rows: CategoryOrBrand[]) =>
  rows.map(({ code, name }) => ({ title: name, value: code }));

/** Made with `memo`, because the screen around it is drawn anew for each change of the cart. */
const CatalogueView = memo(function CatalogueView({ partnerCode }: { partnerCode?: string }) {
  // The only prop is a string, so `memo` can compare it cheaply and correctly. An object or
  // function made on each render of the screen would defeat it.
  const router = useRouter();
  const store = useLoaded(partnerCatalogue, { partnerCode });
  // The defaults cover the time before the catalogue has arrived. Both lists are then empty, and
  // so `category` is undefined.
  const { categories = [], bulletins = [] } = store.result ?? {};
  const [chosenCategory, setCategory] = useState<string>();
  // The state holds just the code, and the row is looked up on each render. If a reload no longer
  // contains the chosen category, the first one takes its place.
  const category = findByCode(categories, chosenCategory) ?? categories[0];
  // The key of `CategoryGoods`, so that each press on a category loads its goods again, even on the current one.
  const [pressCount, setPressCount] = useState(0);
  return (
    <LoadedView store={store} isEmpty={!category} empty="抱歉，没有找到商品额~">
      <View style={local.search}>
        <SearchButton
          placeholder="搜索商品"
          onPress={() => router.open(productSearchScene, { partnerCode })}
        />
      </View>
      {bulletins.length > 0 && <Bulletins bulletins={bulletins} partnerCode={partnerCode} />}
      <Tabs
        shrink
        border
        data={tabsOf(categories)}
        value={category?.code}
        onChange={({ value }) => {
          setCategory(value);
          // Pressing the current category leaves `chosenCategory` as it is, but the count goes
          // from, say, 0 to 1. The new key mounts `CategoryGoods` again, which also forgets the
          // chosen brand and returns to the first.
          setPressCount(pressCount + 1);
        }}
      />
      {category && (
        <CategoryGoods key={pressCount} partnerCode={partnerCode} categoryCode={category.code} />
      )}
    </LoadedView>
  );
});

function CategoryGoods({
  partnerCode,
  categoryCode,
}: {
  partnerCode?: string;
  categoryCode?: string;
}) {
  const store = useLoaded(brands, { partnerCode, categoryCode });
  const [chosenBrand, setBrand] = useState<string>();
  // Brands arrive after the first render, so `brand` can be undefined here even when the category
  // has some.
  const brand = findByCode(store.result, chosenBrand) ?? store.result[0];
  const brandCode = brand?.code;
  // Products are requested by brand, so false is passed instead of a query until a brand is known.
  const products = useLoaded(
    categoryProducts,
    !!brandCode && { partnerCode, categoryCode, brandCode },
  );
  // A press on the current brand has to call `reload` itself: setting the same code would leave
  // the query unchanged. A press on another brand changes `brandCode`, and with it the query of
  // `products`.
  return (
    <LoadedView store={store} isEmpty={!brand} empty="抱歉，没有找到商品额~">
      <View style={local.goods}>
        <Sidebar
          scrollEnabled
          data={tabsOf(store.result)}
          value={brandCode}
          onChange={({ value }) => (value === brandCode ? products.reload() : setBrand(value))}
          style={local.brands}
        />
        <ProductList store={products} />
      </View>
    </LoadedView>
  );
}

function Bulletins({
  bulletins,
  partnerCode,
}: {
  bulletins: ListedBulletin[];
  partnerCode?: string;
}) {
  const router = useRouter();
  // The swiper and its banners have the same height of 150, so change both together. The details
  // are loaded by id and distributor, which is why `partnerCode` is passed on to the scene.
  return (
    <Swiper height={150} autoplay autoplayTimeout={5}>
      {bulletins.map((bulletin) => (
        <Touchable
          key={bulletin.id}
          accessibilityLabel={bulletin.title}
          onPress={() => router.open(bulletinScene, { id: bulletin.id, partnerCode })}
        >
          <BulletinBanner bulletin={bulletin} height={150} />
        </Touchable>
      ))}
    </Swiper>
  );
}

/**
 * A long name shrinks within the title's maximum width of 200 and is cut off after one line, which
 * leaves room for the arrow beside it.
 */
const local = StyleSheet.create({
  title: { ...styles.layoutRowCenterCenter, gap: Theme.PADDING_XS, maxWidth: 200 },
  titleText: {
    flexShrink: 1,
    fontSize: Theme.HEADING_FONT_SIZE,
    fontWeight: '500',
    color: Theme.PRIMARY_TEXT_COLOR,
  },
  goods: { flex: 1, flexDirection: 'row' },
  brands: { width: 90 },
  search: {
    paddingHorizontal: Theme.PADDING_MD,
    paddingBottom: Theme.PADDING_SM,
    backgroundColor: Theme.PRIMARY_COLOR,
  },
});
