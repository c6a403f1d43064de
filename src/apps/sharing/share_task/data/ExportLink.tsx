import { StyleSheet } from 'react-native';
import type { SortChoice } from '#apps/sharing/tasks/actions.ts';
import { completeSharePath } from '#apps/sharing/tasks/share_path.ts';
import { Button } from '#components/buttons/Button.tsx';
import { shareSpreadsheet } from '#components/buttons/share_spreadsheet.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Toast } from '#shell/services/toast.ts';

interface ExportLinkProps {
  /** Names the file, and describes it in the chat. */
  name: string;
  path: `${string}.xls`;
  /** The filters of the table on the screen. */
  query: Record<string, unknown>;
  sort: SortChoice;
}

/** Sends the figures to a WeChat chat, as a spreadsheet. */
export function ExportLink({ name, path, query, sort }: ExportLinkProps) {
  const { staff, mainHost } = useLaunch();
  const share = () => {
    // A spreadsheet has no `page` and `limit`.
    const address = completeSharePath(staff, path, query, undefined, undefined, sort);
    const hideToast = Toast.waiting('加载中...');
    return shareSpreadsheet(`${name}.xls`, mainHost + address, name).finally(hideToast);
  };
  return (
    <Button
      link
      text="下载更多指标纬度数据"
      style={local.link}
      textStyle={local.text}
      onPress={share}
    />
  );
}

const local = StyleSheet.create({
  link: { paddingHorizontal: 0 },
  text: { fontSize: 12, color: Theme.CORVAN_DEPUTY_COLOR },
});
