import type { StaffRecord } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';
import type { AppletPageType, ImageType, ShareParamsType, TargetType } from './constants';

// Amounts are in fen, dates read "YYYY-MM-DD".

/** The states by which tasks are listed; only a boss has drafts. */
export type TaskState = 'draft' | 'will_begin' | 'going' | 'history' | 'cancel';

/** The signed-in user, whose organisation every request of share tasks names. */
export interface OfStaff {
  staff: StaffRecord;
}

/** A page of the mall's mini program, and the card that a link to it shows. */
export interface AppletPageLink {
  model_type: AppletPageType;
  /** Code of the page, product or activity; empty where the kind has but one page. */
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
  /** Of posters: the places of the sharer's avatar and of the mini program's code, in the background's pixels. */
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

/** What a task shares; the member of the task's kind counts. */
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
  /** So many members have to visit before a staff member gets the amount. */
  reward_config?: { condition?: number | string | null; amount?: number | string | null };
}

/** A task as its boss sees it. */
export interface ShareTask extends TaskContent {
  /** A task that was never saved has none. */
  id?: Id;
  /** "online" once the staff are to share it. */
  state?: string;
  target_type: TargetType;
  targets: { shop_ids?: Id[] };
  /** Staff who haven't shared it are reminded. */
  alert?: boolean;
  execute?: boolean;
}

/** A row of the boss's lists. */
export interface ManagedTask extends ShareTask {
  id: Id;
  shared_staffs_num?: number;
  total_staffs_num?: number;
  shared_num?: number;
  /** Visitors of the task that it is compared with. */
  compare_visit_num?: number;
  shared_members_num?: number;
  total_shopped_member_num?: number;
  /** Of drafts: their end has passed. */
  isFinished?: boolean;
}

/** A task as one of the staff sees it. */
export interface StaffShareTask extends TaskContent {
  id: Id;
  status?: Exclude<TaskState, 'draft'>;
  shared?: boolean;
  shared_num?: number;
  shared_members_num?: number;
  total_shopped_member_num?: number;
  total_ordered_amount?: number;
  three_days_total_shopped_amount?: number;
  micro_share_url?: string;
  /** Of running tasks: the first of those to share, and the first of the shared ones. */
  isUnSharedTips?: boolean;
  isSharedTips?: boolean;
  index?: number;
}

export interface VisitLog {
  member?: { name?: string; phone?: string; member_no?: string; avatar?: string };
  ordered?: boolean;
  visit_at?: string;
}

export interface TaskCounts {
  will_begin_count?: number;
  going_count?: number;
  /** Drafts whose end hasn't passed. */
  draft_going_count?: number;
}

/** How a task or tasks were shared, and what that sold. */
export interface ShareFigures {
  shared_staffs_num?: number;
  total_staffs_num?: number;
  /** Visitors. */
  shared_num?: number;
  /** Members among them, and those of these who bought. */
  shared_members_num?: number;
  total_shopped_member_num?: number;
  total_ordered_amount?: number;
  /** What visitors bought in the shop within three days. */
  three_days_total_shopped_amount?: number;
}

export interface ShareStatistics extends ShareFigures {
  task_count?: number;
  track_task_count?: number;
  track_task_members_num?: number;
}

export interface ShopOfRow {
  id: Id;
  name?: string;
  manager?: { id?: Id; name?: string; phone?: string } | null;
}
export interface StaffOfRow {
  id?: Id;
  name?: string;
  phone?: string;
  shop?: { id?: Id; name?: string } | null;
}

export interface ShopFigures extends ShareStatistics {
  shop: ShopOfRow;
  /** In a ranking. */
  rank?: number;
}
export interface StaffFigures extends ShareFigures {
  staff: StaffOfRow;
}
export interface TaskFigures extends ShareFigures {
  task?: { id?: Id; name?: string };
  /** Where the figures are split by shop. */
  shop?: ShopOfRow;
}
/** How one of the staff carried out one task. */
export interface PerformRow {
  staff: StaffOfRow;
  shared?: boolean;
  shared_num?: number;
  total_ordered_amount?: number;
  three_days_total_shopped_amount?: number;
}

export interface RewardFigures {
  total_amount?: number;
  platform_amount?: number;
  platform_withdrawn_amount?: number;
  retailer_amount?: number;
  retailer_withdrawn_amount?: number;
}
export interface ShopReward extends RewardFigures {
  shop: ShopOfRow;
}
export interface StaffReward extends RewardFigures {
  staff: StaffOfRow;
  completed_platform_task_count?: number;
}

/** A shop's place among all shops of the organisation; 1 is the best. */
export interface ShopRanking {
  current_month?: { index: number };
  current_month_top?: { index: number; ratio: number };
  current_month_bottom?: { index: number };
  last_month?: { index: number } | null;
  notice?: string;
}

/** What the pickers choose from. */
export interface Choice {
  id: Id;
  name: string;
  /** Of staff. */
  nick_name?: string;
  code?: string;
}
/** A ready-made text to share with. */
export interface CommonSpeech {
  title?: string;
  content?: string;
}

/** A page, product or activity of the mall. */
export interface MallItem {
  code: string;
  name: string;
  label?: string;
  /** Of products. */
  images?: { url: string }[];
  /** Of live rooms. */
  share_img?: string;
  share_params?: {
    title?: string;
    share_in_app_image?: string;
    image?: string;
    description?: string;
  } | null;
  config?: { share_params?: { image?: string } | null } | null;
}

/** How the mall's own pages are shared. */
export interface ShareParamConfig {
  /** "home" for the mall's first page. */
  model_type: string;
  title?: string;
  image?: string;
  desc?: string;
}

/** What an article says about itself. */
export interface MicroInfo {
  title?: string;
  image?: string;
}
