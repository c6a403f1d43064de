import type { StaffRecord } from '#shell/launch.ts';
import {
  type Answer,
  asReceived,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  or,
  orBlank,
  record,
  required,
  rows,
  type Shape,
  text,
} from '#store/answer.ts';
import type { AppletPageType, ImageType, ShareParamsType, TargetType } from './constants';

// Amounts are in fen, dates read "YYYY-MM-DD".

/** The states by which tasks are listed; only a boss has drafts. */
export type TaskState = 'draft' | 'will_begin' | 'going' | 'history' | 'cancel';

/** The signed-in user. Every request of share tasks names his organisation. */
export interface OfStaff {
  staff: StaffRecord;
}

/** A page of the mall's mini program, and the card that a link to it shows. */
export interface AppletPageLink {
  model_type: AppletPageType;
  /** The code of the page, product or activity. Empty where the kind has only one page. */
  model_id: string;
  weapp_url?: string;
  title?: string;
  share_params?: { title?: string; image?: string; description?: string };
  /** Further fields for the page. */
  webapp_params?: Record<string, string>;
}

export interface Picture {
  url?: string;
  content_id?: string;
  /** Its size in pixels. */
  width?: number;
  height?: number;
}

/** The place of a circle on a picture: its diameter and the corner of the square around it. */
export interface Spot {
  width: number;
  left: number;
  top: number;
}

/** One of the pictures that a task shares. */
export interface ShareImageMaterial {
  type: ImageType;
  image_url?: string;
  title?: string;
  name?: string;
  /** Of products. */
  product_code?: string;
  /** Of posters: the places of the sharer's avatar and of the code, in pixels of the background. */
  bg_image?: Picture;
  staff_photo?: Spot;
  applet_code?: Spot;
  /** Of posters that lead to a page of the mall. */
  link?: AppletPageLink;
}

export interface ShareVideo {
  name?: string;
  /** In seconds. */
  duration?: number | string;
  source_url?: string;
  snapshot_url?: string;
}

/** An article, with the title and picture of the card that shares it. */
export interface MicroLink {
  link: string;
  title: string;
  image_url: string;
}

/** The content that a task shares. Only the field for the task's kind counts. */
export interface ShareParams {
  images?: ShareImageMaterial[];
  video?: ShareVideo;
  activity?: AppletPageLink;
  micro?: MicroLink;
}

interface TaskContent {
  name: string;
  begin_date: string;
  end_date: string;
  share_text: string;
  share_params_type: ShareParamsType;
  share_params: ShareParams;
  enable_reward?: boolean;
  /** `condition` is the number of visiting members that earns a staff member the amount. */
  reward_config?: { condition?: number | string | null; amount?: number | string | null };
}

/** A task as its boss sees it. */
export interface ShareTask extends TaskContent {
  /** Missing until the task is saved. */
  id?: Id;
  /** "online" once the task has gone to the staff. */
  state?: string;
  target_type: TargetType;
  targets: { shop_ids?: Id[] };
  /** Whether staff are reminded until they share it. */
  alert?: boolean;
  execute?: boolean;
}

/** A row of the boss's lists. */
export interface ManagedTask extends ShareTask {
  id: Id;
  shared_staffs_num?: number;
  total_staffs_num?: number;
  shared_num?: number;
  /** The number of visitors of an earlier task, for comparison. */
  compare_visit_num?: number;
  shared_members_num?: number;
  total_shopped_member_num?: number;
  /** Of drafts: whether their last day has passed. */
  isFinished?: boolean;
}

/** The content that a task shares, as the back-end sends it. */
const shareParams = asReceived<ShareParams>({
  images: or(rows(asReceived<ShareImageMaterial>()), undefined),
});

// `asReceived`, because the boss's form sends the whole task back.
export const savedTask = asReceived<Partial<ShareTask>>();
export const shareTask = asReceived<ShareTask>({
  id: required(id),
  share_params_type: required(text),
  share_params: shareParams,
});
export const managedTask = asReceived<ManagedTask>({ share_params: shareParams });

/** A task as one of the staff sees it. */
export const staffShareTask = record({
  id: required(id),
  name: text,
  begin_date: text,
  end_date: text,
  share_text: text,
  share_params_type: text as Shape<ShareParamsType, ShareParamsType>,
  share_params: orBlank(shareParams),
  /** A missing value counts as true. */
  enable_reward: or(flag, undefined),
  /** `condition` is the number of visiting members that earns a staff member the amount. */
  reward_config: record({ condition: figure, amount: figure }),
  status: text,
  shared: flag,
  shared_num: or(figure, 0),
  shared_members_num: or(figure, 0),
  total_shopped_member_num: or(figure, 0),
  total_ordered_amount: figure,
  three_days_total_shopped_amount: figure,
  micro_share_url: optionalText,
});
export type StaffShareTask = Answer<typeof staffShareTask> & {
  /** Set on the first unshared and on the first shared of the running tasks. */
  isUnSharedTips?: boolean;
  isSharedTips?: boolean;
  index?: number;
};

export const visitLog = record({
  member: record({ name: text, phone: text, member_no: text, avatar: text }),
  ordered: flag,
  visit_at: text,
});
export type VisitLog = Answer<typeof visitLog>;

export const taskCounts = record({
  will_begin_count: or(figure, 0),
  going_count: or(figure, 0),
  /** The number of drafts whose last day hasn't passed. */
  draft_going_count: or(figure, 0),
});
export type TaskCounts = Answer<typeof taskCounts>;

/** An entry of the pickers. */
export const choice = record({
  id: required(id),
  name: text,
  /** Of staff. */
  nick_name: optionalText,
  code: optionalText,
});
export type Choice = Answer<typeof choice>;

/** A ready-made text to share with. */
export const commonSpeech = record({ title: text, content: text });
export type CommonSpeech = Answer<typeof commonSpeech>;

/** A page, product or activity of the mall. */
export const mallItem = record({
  code: text,
  name: text,
  label: optionalText,
  /** Of products. */
  images: rows(record({ url: optionalText })),
  /** Of live rooms. */
  share_img: optionalText,
  share_params: record({
    title: text,
    share_in_app_image: text,
    image: optionalText,
    description: optionalText,
  }),
  config: record({ share_params: record({ image: optionalText }) }),
});
export type MallItem = Answer<typeof mallItem>;

/** How the mall's own pages are shared. */
export const shareParamConfig = record({
  /** "home" for the mall's first page. */
  model_type: text,
  title: text,
  image: text,
  desc: text,
});
export type ShareParamConfig = Answer<typeof shareParamConfig>;

/** The title and picture of an article. */
export const articleInfo = record({ title: text, image: text });
export type MicroInfo = Answer<typeof articleInfo>;
