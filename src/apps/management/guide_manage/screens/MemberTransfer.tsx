/*
 * Shows one group of members as a card with its size and, if it has members, the choice of what
 * happens to them. The card keeps no state: each change goes up through `onChange` as a whole new
 * transfer, and the parent passes it back down. Under "manual" a further press opens the guide
 * picker, whose result takes the same way up.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { ManagedGuide } from '../store/guides';
import { type Policy, policies, type Transfer } from '../store/transfer';
import { guidePickerScene } from './GuidePicker';

interface MemberTransferProps {
  title: string;
  /** The number of members. */
  count: number;
  /** Whether the members can stay with their guide. */
  canStay: boolean;
  transfer: Transfer;
  /** The guides who can take over the members. */
  candidates: ManagedGuide[];
  /**
   * Gets the complete transfer and not just the changed part, so a caller can store it as it is.
   */
  onChange: (transfer: Transfer) => void;
}

/** Chooses what happens to members whose guide leaves or changes shops. */
export function MemberTransfer({
  title,
  count,
  canStay,
  transfer,
  candidates,
  onChange,
}: MemberTransferProps) {
  const router = useRouter();
  // `receiver` outlives a change of policy, because selecting an option passes it on. Someone who
  // picks a guide, switches to "average" and then back to "manual" finds the same guide again.
  const { policy, receiver } = transfer;
  // With "discard" the members stay with their guide.
  const options = policies.filter(({ value }) => canStay || value !== 'discard');
  // The picker gets the present receiver as its starting choice. It opens only from the "manual"
  // block below.
  const chooseReceiver = () =>
    router.open(guidePickerScene, {
      guides: candidates,
      chosen: receiver,
      // `guide` is undefined if the picker is confirmed with nothing marked. The transfer then has
      // no receiver and counts as incomplete while the group has members.
      onChoose: (guide) => onChange({ policy, receiver: guide }),
    });
  // With a count of 0 only the title line appears, as there is nothing to decide.
  // `isTransferComplete` likewise accepts an empty group under any policy.
  return (
    <View style={local.card}>
      <Text style={local.title}>
        {title} <Text style={local.count}>{count}</Text> 人
      </Text>
      {count > 0 && (
        <>
          <RadioButtonGroup
            options={options}
            value={policy}
            onSelect={(next: Policy) => onChange({ policy: next, receiver })}
            radioButtonStyle={local.option}
          />
          {policy === 'average' && !candidates.length && (
            <Text style={local.note}>本门店没有其他经营会员的导购</Text>
          )}
          {policy === 'manual' && (
            <>
              <View style={styles.layoutRowSpaceBetweenCenter}>
                <Text style={local.text}>转移到新的导购</Text>
                <Touchable
                  accessibilityLabel={`${title}：选择导购`}
                  hitSlop={12}
                  onPress={chooseReceiver}
                  style={local.edit}
                >
                  <SvgIcon.Edit size={16} color={Theme.DEPUTY_COLOR} />
                  <Text style={local.editText}>修改</Text>
                </Touchable>
              </View>
              {receiver && (
                <Text style={local.receiver}>
                  {`姓名 ${receiver.name || '-'}\n工号 ${receiver.user_no || '-'}\n手机号 ${receiver.phone || '-'}`}
                </Text>
              )}
            </>
          )}
        </>
      )}
    </View>
  );
}

const local = StyleSheet.create({
  card: {
    gap: Theme.PADDING_SM,
    marginHorizontal: Theme.CELL_GROUP_INSET_PADDING,
    padding: Theme.PADDING_LG,
    borderRadius: Theme.CELL_GROUP_INSET_BORDER_RADIUS,
    backgroundColor: Theme.WHITE,
  },
  title: { fontSize: 15, lineHeight: 24, color: Theme.TEXT_COLOR },
  count: { ...styles.number, color: Theme.IMPORTANT_COLOR },
  option: { marginRight: 0, paddingLeft: 0 },
  note: { fontSize: 12, lineHeight: 18, color: Theme.WARNING_COLOR },
  text: { fontSize: 14, color: Theme.TEXT_COLOR },
  edit: { ...styles.layoutRowCenterCenter, gap: 4 },
  editText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  receiver: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
});
