import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import type { Todo } from '#features/boss_home/todos.ts';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';
import { TodoCatalogTag } from './TodoCatalogTag';

/**
 * The keys are the values that a to-do's `catalog` holds. System to-dos are "system" here,
 * although the filter asks for them as "retailer_preparation".
 */
const tags: Record<string, string> = {
  purchase_order: '铺货待办',
  finance: '金融待办',
  system: '系统待办',
};

/** The lines that describe a to-do. */
function detailsOf({ catalog, properties }: Todo): (string | false)[] {
  // `amount` is in fen, so 12345 is shown as 123.45.
  const { type, purchase_type, products, amount, owner } = properties;
  if (catalog === 'purchase_order') {
    return [
      `类型: ${PurchaseOrderConstants.SPREAD_TYPE[purchase_type] ?? ''}`,
      products.length > 0 && `商品: ${products[0]!.name} ...等${products.length}(种)`,
      `商品金额：￥ ${formatPlainMoney(amount)}`,
    ];
  }
  switch (`${catalog} ${type}`) {
    case 'finance credit_account_apply':
      return ['类型: 金融额度申请', `申请人: ${owner.name}`];
    case 'finance unipay_sign':
      return ['类型: 银联聚合支付合同签署', `签署人: ${owner.name}`, `签署短信: ${owner.phone}`];
    case 'finance unipay_wxpay_authentication':
      return [
        '类型: 银联聚合支付微信认证',
        `微信认证人: ${owner.name}`,
        `聚合支付审核通过日期: ${properties.review_at}`,
      ];
    case 'system sms_recharge':
      return [
        '类型: 短信服务充值',
        `剩余余量: ${properties.count ?? ''}`,
        `剩余余量统计时间: ${properties.time}`,
      ];
    default:
      return [];
  }
}

interface TodoRowProps {
  todo: Todo;
  /** By default the to-do's text is cut off after one line. */
  showsWholeText?: boolean;
  /**
   * Skips `detailsOf`; the tag, text, time and `children` still show.
   */
  hideDetails?: boolean;
  /** Shown at the right of the text. */
  children: ReactNode;
}

export function TodoRow({
  todo,
  showsWholeText = false,
  hideDetails = false,
  children,
}: TodoRowProps) {
  // Undefined for a catalogue that `tags` doesn't list; the row then has no tag.
  const tag = tags[todo.catalog];
  const details = hideDetails ? [] : detailsOf(todo);
  return (
    <View style={local.card}>
      <View style={local.head}>
        {!!tag && <TodoCatalogTag label={tag} />}
        <Text numberOfLines={showsWholeText ? undefined : 1} style={local.content}>
          {todo.content}
        </Text>
        {children}
      </View>
      <Text style={local.time}>{todo.created_at}</Text>
      {details.map(
        (line) =>
          !!line && (
            <Text key={line} style={local.detail}>
              {line}
            </Text>
          ),
      )}
    </View>
  );
}

const local = StyleSheet.create({
  card: {
    marginHorizontal: Theme.PADDING_MD,
    marginTop: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  content: {
    flex: 1,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  time: {
    marginVertical: Theme.V_SPACING_XS,
    fontSize: 13,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  detail: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
