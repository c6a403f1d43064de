import { StyleSheet, View } from 'react-native';
import { AttachedPictures } from '#components/picture/AttachedPictures.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { hasRemark, type TaskItem } from './task_record';

interface ItemRemarkProps {
  stepItem: Pick<TaskItem, 'remark'>;
  /** Draws no line "备注:" for a remark that has only pictures. */
  hidesEmptyText?: boolean;
}

/** Shows the note that staff wrote when they finished or skipped an item. */
export function ItemRemark({ stepItem, hidesEmptyText }: ItemRemarkProps) {
  if (!hasRemark(stepItem)) return null;
  const { text, images } = stepItem.remark!;
  return (
    <View style={local.box}>
      {(!!text || !hidesEmptyText) && <Text style={local.text}>备注: {text}</Text>}
      <AttachedPictures images={images} />
    </View>
  );
}

const local = StyleSheet.create({
  box: { padding: Theme.PADDING_SM, borderRadius: 4, backgroundColor: '#f4f4f4' },
  text: { fontSize: 12, lineHeight: Theme.LINE_HEIGHT_SM, color: '#4D4D4D' },
});
