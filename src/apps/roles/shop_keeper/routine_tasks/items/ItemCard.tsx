import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '#components/buttons/Button.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Card, type CardProps } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { ItemRemark } from '#features/routine_tasks/ItemRemark.tsx';
import type {
  TaskItem,
  TaskItemType,
  TaskRecord,
  TaskRole,
} from '#features/routine_tasks/task_record.ts';
import type { ScopeShop } from '#features/shop_data/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { ItemFooter } from './ItemFooter';

/** The properties of the components that draw an item. */
export interface TaskItemProps<Type extends TaskItemType = TaskItemType> {
  task: TaskRecord;
  item: TaskItem<Type>;
  shop: ScopeShop;
  /** Who carries out the task. Without a role the item can only be read. */
  role?: TaskRole;
}

interface ItemCardProps
  extends Pick<TaskItemProps, 'task' | 'item' | 'role'>,
    Pick<CardProps, 'secondTitle' | 'CardTitleComponent' | 'titleStyle'> {
  children?: ReactNode;
}

/** The frame of every item: its instruction and remark, and the buttons to finish or skip it. */
export function ItemCard({ task, item, role, children, ...card }: ItemCardProps) {
  const { name, description } = item;
  return (
    <Card
      {...card}
      title={name}
      bodyStyle={local.body}
      CardFooterComponent={<ItemFooter task={task} stepItem={item} readonly={!role} />}
    >
      {!!description && (
        <View style={local.description}>
          <Glyph name="bullhorn-outline" size={18} color={Theme.DEPUTY_COLOR} />
          <Text style={local.text}>{description}</Text>
        </View>
      )}
      {children}
      <ItemRemark stepItem={item} />
    </Card>
  );
}

interface ItemButtonProps extends Pick<ButtonProps, 'text' | 'size' | 'onPress' | 'style'> {
  icon: GlyphName;
}

/** A button within an item. */
export const ItemButton = ({ icon, ...button }: ItemButtonProps) => (
  <Button
    round
    ghost
    size="small"
    color={Theme.DEPUTY_COLOR}
    icon={<Glyph name={icon} />}
    {...button}
  />
);

/** Tells a substitute that some figures may be hidden. */
export function SubstituteNote({ item }: Pick<TaskItemProps, 'item'>) {
  if (!item.replaced) return null;
  return <Text style={local.note}>注意:由于您是代班人员，可能有部分数据不可见</Text>;
}

const local = StyleSheet.create({
  body: { padding: Theme.PADDING_MD, gap: Theme.V_SPACING_MD, overflow: 'hidden' },
  description: { flexDirection: 'row', gap: Theme.PADDING_SM },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  note: { fontSize: 13, lineHeight: 18, color: Theme.DANGER_COLOR },
});
