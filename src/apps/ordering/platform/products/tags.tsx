import { Tag } from '#components/layout/Tag.tsx';
import { Theme } from '#shell/common/theme.ts';

/** The number of interest-free instalments. */
export function PeriodTag({ period }: { period: number }) {
  return (
    <Tag size="small" color="#FFEBE1" textColor="#B83C00">
      {period}期免息
    </Tag>
  );
}

/** The interest-free instalments of a product, or a text if it can't be paid on credit. */
export function CreditTag({
  goods: { is_support_finance, period },
  unsupportedText = '不支持禾信金',
}: {
  goods: { is_support_finance?: boolean; period: number };
  unsupportedText?: string;
}) {
  if (is_support_finance) return <PeriodTag period={period} />;
  return (
    <Tag size="small" color="#F5F5F5" textColor="#262626">
      {unsupportedText}
    </Tag>
  );
}

export function SeriesTag({ name }: { name?: string }) {
  return (
    !!name && (
      <Tag size="small" color={Theme.OPACITY_PRIMARY_COLOR} textColor={Theme.PRIMARY_COLOR}>
        {name}
      </Tag>
    )
  );
}
