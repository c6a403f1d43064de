/*
 * Draws one line of the order at the checkout by filling a ProductCard with its price, tags and
 * quantity stepper. A new quantity goes to the parent, which knows the other lines of the order.
 */
import { Tag } from '#components/layout/Tag.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { DraftItem } from '../order_records';
import { ProductCard } from '../products/ProductCard';
import { CreditTag } from '../products/tags';
import { QuantityStepper } from '../quantity/QuantityStepper';

interface CheckoutItemRowProps {
  item: DraftItem;
  border: boolean;
  onQuantityChange: (quantity: number) => void;
}

/**
 * The price is deal_price, whereas the cart row shows sale_price. A line that a loan can pay gets
 * a tag saying so.
 */
export function CheckoutItemRow({ item, border, onQuantityChange }: CheckoutItemRowProps) {
  const { deal_price, is_support_finance, unit } = item;
  return (
    <ProductCard
      title={item.product_name}
      desc={item.spec_name}
      images={item.images}
      imageSize="small"
      // A range whose lowest and highest price are the same.
      price={[deal_price, deal_price]}
      unit={unit}
      border={border}
      tags={
        <>
          <CreditTag goods={item} />
          {is_support_finance && (
            <Tag size="small" color={Theme.OPACITY_PRIMARY_COLOR} textColor={Theme.PRIMARY_COLOR}>
              支持禾信金
            </Tag>
          )}
        </>
      }
      quantity={<QuantityStepper goods={item} value={item.quantity} onChange={onQuantityChange} />}
    />
  );
}
