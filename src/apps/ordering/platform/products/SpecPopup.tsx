/*
 * Keeps one selection of product, options and quantity, and edits it in a popup until it can go
 * into the cart. `show` fills the selection and opens the popup; the form then draws it and sends
 * back a changed copy for an edit. The confirm button passes the selection to the function from
 * `useAddToCart`, which checks it and asks in a toast for what is missing. The price follows the
 * options, since it is worked out from the current choice on each render.
 */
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
import { quantityRules } from '../quantity/quantity_rules';
import { priceRange } from './choice';
import { ProductCard } from './ProductCard';
import { SpecSelector } from './SpecSelector';
import { PeriodTag } from './tags';
import { useAddToCart } from './use_add_to_cart';

export interface SpecPopupRef {
  show(product: EosProduct): void;
}

interface Selection {
  product: EosProduct;
  /** Ids of the chosen options: "11 21". */
  choice: string;
  quantity: number;
}

/** Chooses the options of the first stock, and the smallest quantity that is sold. */
export const initialSelection = (product: EosProduct): Selection => ({
  product,
  choice: String(product.stocks[0]?.option_ids ?? ''),
  quantity: quantityRules(product).step,
});

/** Asks for the options and the quantity of a product, and puts it into the cart. */
export function SpecPopup({ ref }: { ref?: Ref<SpecPopupRef> }) {
  const popup = useRef<PopupRef>(null);
  // Undefined until the first `show`, so the popup has no content before that. Hiding doesn't
  // clear it.
  const [selection, setSelection] = useState<Selection>();
  const addToCart = useAddToCart();
  useImperativeHandle(ref, () => ({
    show(product) {
      // Starts afresh at each opening, also for the same product. A first stock with "11 21" and a
      // step of 12 give both options chosen and a quantity of 12; without stocks the choice is ""
      // and the selector asks for the first spec.
      setSelection(initialSelection(product));
      popup.current?.show();
    },
  }));
  return (
    <Popup ref={popup} round closeIcon style={local.sheet}>
      {selection && (
        <>
          <ScrollView style={local.body}>
            <SelectionForm selection={selection} onChange={setSelection} />
          </ScrollView>
          <ActionBar>
            <Button
              block
              round
              type="primary"
              text="确定"
              onPress={async () => {
                const { product, choice, quantity } = selection;
                // The popup stays open with the selection kept when a spec is missing, no stock
                // matches or the saving fails, so the user can correct it and try again.
                if (await addToCart(product, choice, quantity)) popup.current?.hide();
              }}
            />
          </ActionBar>
        </>
      )}
    </Popup>
  );
}

interface SelectionFormProps {
  selection: Selection;
  onChange: (selection: Selection) => void;
}

/**
 * Has no state of its own. The spread keeps the other fields, so a new choice doesn't reset the
 * quantity.
 */
function SelectionForm({ selection, onChange }: SelectionFormProps) {
  const { product, choice, quantity } = selection;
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
        onChange={(next) => onChange({ ...selection, choice: next })}
      />
      <Cell
        center
        border={false}
        title="数量"
        value={
          <QuantityStepper
            goods={product}
            value={quantity}
            onChange={(next) => onChange({ ...selection, quantity: next })}
          />
        }
      />
    </View>
  );
}

/**
 * The fixed height gives `body` a limited room above the action bar, in which longer contents
 * scroll.
 */
const local = StyleSheet.create({
  sheet: { height: 500 },
  // Starts below the close icon of the popup.
  body: { flex: 1, paddingTop: Theme.POPUP_CLOSE_ICON_MARGIN + Theme.POPUP_CLOSE_ICON_SIZE },
  partner: { fontSize: Theme.CAPTION_FONT_SIZE_XS, color: Theme.CAPTION_TEXT_COLOR },
});
