import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { EosProduct } from '../product_records';
import { QuantityStepper } from '../quantity/QuantityStepper';
import { stepsOf } from '../quantity/steps';
import { priceRange } from './choice';
import { ProductCard } from './ProductCard';
import { SpecSelector } from './SpecSelector';
import { PeriodTag } from './tags';
import { useAddToCart } from './use_add_to_cart';

export interface SpecPopupRef {
  show(product: EosProduct): void;
}

interface Wanted {
  product: EosProduct;
  choice: string;
  quantity: number;
}

/** The first stock, in the smallest quantity that is sold. */
export const firstWanted = (product: EosProduct): Wanted => ({
  product,
  choice: String(product.stocks[0]?.option_ids ?? ''),
  quantity: stepsOf(product).min ?? 1,
});

/** Asks for options and quantity before a product goes into the cart. */
export function SpecPopup({ ref }: { ref?: Ref<SpecPopupRef> }) {
  const popup = useRef<PopupRef>(null);
  const [wanted, setWanted] = useState<Wanted>();
  const addToCart = useAddToCart();
  useImperativeHandle(ref, () => ({
    show(product) {
      setWanted(firstWanted(product));
      popup.current?.show();
    },
  }));
  return (
    <Popup ref={popup} round closeIcon style={local.sheet}>
      {wanted && (
        <>
          <ScrollView style={local.body}>
            <Choice wanted={wanted} onChange={setWanted} />
          </ScrollView>
          <ActionBar>
            <Button
              block
              round
              type="primary"
              text="确定"
              onPress={async () => {
                const { product, choice, quantity } = wanted;
                if (await addToCart(product, choice, quantity)) popup.current?.hide();
              }}
            />
          </ActionBar>
        </>
      )}
    </Popup>
  );
}

function Choice({ wanted, onChange }: { wanted: Wanted; onChange: (wanted: Wanted) => void }) {
  const { product, choice, quantity } = wanted;
  const { specs, unit } = product;
  return (
    <View>
      <ProductCard
        border={false}
        title={product.name}
        images={product.images}
        imageSize="small"
        price={priceRange(product, choice)}
        unit={unit}
        tags={<PeriodTag period={product.period} />}
      >
        <Text style={local.partner}>{product.partner?.real_name}</Text>
      </ProductCard>
      <SpecSelector
        specs={specs}
        value={choice}
        onChange={(next) => onChange({ ...wanted, choice: next })}
      />
      <Cell
        center
        border={false}
        title="数量"
        value={
          <QuantityStepper
            goods={product}
            value={quantity}
            onChange={(next) => onChange({ ...wanted, quantity: next })}
          />
        }
      />
    </View>
  );
}

const local = StyleSheet.create({
  sheet: { height: 500 },
  // Below the close mark.
  body: { flex: 1, paddingTop: Theme.POPUP_CLOSE_ICON_MARGIN + Theme.POPUP_CLOSE_ICON_SIZE },
  partner: { fontSize: Theme.CAPTION_FONT_SIZE_XS, color: Theme.CAPTION_TEXT_COLOR },
});
