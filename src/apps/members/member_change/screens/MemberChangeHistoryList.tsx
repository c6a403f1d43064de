/*
 * Shows the paged history of changes as cards, above a bar whose buttons open one of three wizards
 * without params. The rows come from the `memberChanges` store. Each record goes through
 * `linesOf`, which turns its type and its loosely checked parameters into pairs of label and
 * value, and `Line` draws them. Missing values lead to a dash or an empty value, so an incomplete
 * record still gets its row.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Card } from '#components/layout/Card.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { type MemberChangeRecord, memberChanges } from '../store/member_changes';
import { changePhoneScene, mergeMembersScene, upgradeMemberScene } from '../wizard/ChangeWizard';

/** Lists earlier changes. The buttons at the bottom start a new change. */
export function MemberChangeHistoryList() {
  const router = useRouter();
  const store = useLoaded(memberChanges, {});
  return (
    <>
      <SimplePagedList
        store={store}
        itemView={ChangeRow}
        onEndReachedThreshold={2}
        empty="暂无会员修改历史"
      />
      <ActionBar border>
        {[changePhoneScene, mergeMembersScene, upgradeMemberScene].map((wizard) => (
          <Button
            key={wizard.key}
            plain
            round
            size="small"
            color={Theme.DEPUTY_COLOR}
            text={wizard.title}
            onPress={() => router.open(wizard)}
          />
        ))}
      </ActionBar>
    </>
  );
}

/**
 * Any status without a text here, such as "executing", is shown as 进行中 by `ChangeRow`.
 */
const states: Record<string, string> = { init: '未执行', finished: '已完成' };

function ChangeRow({ item }: { item: MemberChangeRecord }) {
  return (
    <Card hideTitle bodyStyle={local.body}>
      <Line label="会员名:" value={item.member.name} />
      {linesOf(item).map(([label, value]) => (
        <Line key={label} label={label} value={value} />
      ))}
      <Line label="修改时间:" value={Formatter.formatDateTime(item.created_at)} />
      <View style={local.line}>
        <Text style={[local.text, local.half]}>修改人: {item.created_by || '无'}</Text>
        <Text style={[local.text, local.half]}>状态: {states[item.status] ?? '进行中'}</Text>
      </View>
    </Card>
  );
}

/** The parameters of all types of change. Any can be missing, because the answer isn't checked for them. */
interface ChangeParams {
  members?: ({ display_no?: string } | null)[];
  /**
   * What a merge keeps. `member_no` holds a `display_no`, because the wizard submits it that way.
   */
  retain?: { member_no?: string; phone?: string };
  /**
   * `linesOf` reads `old` and `new` only for an upgrade, where they are member numbers. A change
   * of phone takes its values from `old_new_phones`.
   */
  old?: string;
  new?: string;
}

/** Lists what was changed, by the type of the change. */
function linesOf({ change_type, detail, member, old_new_phones }: MemberChangeRecord) {
  // `detail` and its `params` can be absent. The empty object then makes the lookups below give
  // undefined instead of throwing.
  const params: ChangeParams = detail?.params ?? {};
  // Only the first pair counts. `[['139', '138']]` gives 139 and 138, while an empty list gives
  // two dashes.
  const [oldPhone = '-', newPhone = '-'] = old_new_phones[0] ?? [];
  // Null cards and cards without a number are dropped, so that no stray comma appears when the
  // numbers are joined.
  const mergedNumbers = params.members?.map((card) => card?.display_no).filter(Boolean);
  const lines: Record<string, [label: string, value?: string][]> = {
    change_phone: [
      ['会员号:', member.display_no],
      ['原手机号:', oldPhone],
      ['更换为:', newPhone],
    ],
    combine: [
      ['原会员号:', mergedNumbers?.join(', ')],
      ['合并保留会员号:', params.retain?.member_no ?? '-'],
      ['合并保留手机号:', params.retain?.phone ?? '-'],
    ],
    change_member_no: [
      ['原会员号:', params.old],
      ['新会员号:', params.new],
    ],
  };
  // A type without an entry above gets no lines of its own, and its card shows just the name, the
  // time, the author and the status.
  return lines[change_type] ?? [];
}

function Line({ label, value }: { label: string; value?: string }) {
  return (
    <View style={local.line}>
      <Text style={local.text}>{label}</Text>
      <Text style={[local.text, local.value]}>{value}</Text>
    </View>
  );
}

const local = StyleSheet.create({
  body: { paddingHorizontal: Theme.PADDING_MD },
  line: {
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  text: {
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  value: { flex: 1 },
  half: { flex: 1 },
});
