import { StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import {
  offeredParamsTypes,
  SHARE_TASK_TARGET_TYPES,
  type ShareParamsType,
} from '#features/share_tasks/constants.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { type FormOpening, type Rules, row } from './field_row';
import { Video } from './fields/AddVideo';
import { AppletPage } from './fields/AppletPage';
import { DatePicker } from './fields/DatePicker';
import { Images } from './fields/Images';
import { Input } from './fields/Input';
import { Micro } from './fields/Micro';
import { ShareContain } from './fields/ShareContain';
import { ShopPicker } from './fields/ShopPicker';
import { Switch } from './fields/Switch';
import { Textarea } from './fields/Textarea';

const isEditing = ({ action }: FormOpening) => action === 'edit';
const fixedWhileRunning: Rules = {
  disabled: (opening) => isEditing(opening) && opening.tabType === 'going',
};
const onlyWithReward: Rules = { shown: ({ enable_reward }) => enable_reward };
/** For the row of one kind of content. The content can't be changed once staff have shared the task. */
const onlyForKind = (kind: ShareParamsType): Rules => ({
  shown: ({ share_params_type }) => share_params_type === kind,
  disabled: (opening) => isEditing(opening) && Number(opening.shared_staffs_num) > 0,
});

const RewardNote = ({ condition, amount }: NonNullable<ShareTask['reward_config']>) => (
  <Text style={local.note}>
    员工活动期间分享链接，被{condition || 'M'}个会员访问后，可获得{amount || 'N'}
    元奖励。奖励会自动发放到员工的奖励金账户，员工可去小程序奖励金模块提现，员工提现需商户先去VL后台”系统设置
    -&gt; 系统工具 -&gt; 微信预充值“中充值奖励金
  </Text>
);

const local = StyleSheet.create({
  note: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
});

/** The fields of the form, from top to bottom. */
export const taskFields = [
  row('任务名称', 'name', (field) => <Input placeholder="20字以内" maxLength={20} {...field} />),
  row('开始日期', 'begin_date', (field) => <DatePicker {...field} />, fixedWhileRunning),
  row('结束日期', 'end_date', (field) => <DatePicker {...field} />, fixedWhileRunning),
  row('目标员工', 'target_type', (field) => (
    <ShareContain popTitle="选择目标员工类型" options={SHARE_TASK_TARGET_TYPES} {...field} />
  )),
  row('指定门店', 'targets.shop_ids', (field) => <ShopPicker {...field} />, {
    shown: ({ target_type }) => target_type === 'shop_staffs',
  }),
  row('强制分享', 'alert', (field) => <Switch tip="员工不分享会一直收到首页弹框提醒" {...field} />),
  row('是否奖励', 'enable_reward', (field) => <Switch {...field} />),
  row(
    '访问会员(需登录/注册)数',
    'reward_config.condition',
    (field) => <Input keyboardType="number-pad" placeholder="请输入" {...field} />,
    onlyWithReward,
  ),
  row(
    '奖励金额',
    'reward_config.amount',
    (field, { task }) => (
      <>
        <Input money keyboardType="decimal-pad" placeholder="请输入" {...field} />
        <RewardNote {...task.reward_config} />
      </>
    ),
    onlyWithReward,
  ),
  row('分享文本', 'share_text', ({ disabled, ...field }, { task }) => (
    <Textarea
      id={task.id}
      placeholder="导购在velora下载分享任务素材时，会自动为导购复制分享文本，导购可粘贴给朋友或朋友圈"
      editable={!disabled}
      {...field}
    />
  )),
  row(
    '选择分享类型',
    'share_params_type',
    (field, { hostVersion }) => (
      <ShareContain popTitle="选择分享类型" options={offeredParamsTypes(hostVersion)} {...field} />
    ),
    fixedWhileRunning,
  ),
  row(
    '图片素材（可多选）',
    'share_params.images',
    (field, { task }) => <Images id={task.id} {...field} />,
    onlyForKind('image'),
  ),
  row('分享视频', 'share_params.video', (field) => <Video {...field} />, onlyForKind('video')),
  row(
    '小程序页面',
    'share_params.activity',
    (field) => <AppletPage {...field} />,
    onlyForKind('activity'),
  ),
  row(
    '微刊链接',
    'share_params.micro',
    (field, { task }) => <Micro id={task.id} {...field} />,
    onlyForKind('micro'),
  ),
];

export type FieldName = (typeof taskFields)[number]['path'];
