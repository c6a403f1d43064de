import type { StaffRecord } from '#shell/launch.ts';
import {
  type Answer,
  asReceived,
  blankIfMissing,
  figure,
  flag,
  type Id,
  id,
  optionalText,
  record,
  required,
  rows,
  type Shape,
  text,
  withDefault,
} from '#store/answer.ts';
import type { AppletPageType, ImageType, ShareParamsType, TargetType } from './constants';

// Amounts are in fen, dates read "YYYY-MM-DD".

/** The lists into which tasks are sorted. The field `state` of a task is something else. Only a boss has drafts. */
export type TaskState = 'draft' | 'will_begin' | 'going' | 'history' | 'cancel';

/** Every request of share tasks carries the signed-in user, whose organisation is part of the path. */
export interface StaffRequest {
  staff: StaffRecord;
}

/** A page of the mall's mini program, and the card that a link to it shows. */
export interface AppletPageLink {
  model_type: AppletPageType;
  /** The code of the page, product or activity. Empty if the kind has only one page. */
  model_id: string;
  weapp_url?: string;
  title?: string;
  share_params?: { title?: string; image?: string; description?: string };
  /** Further parameters of the page. */
  webapp_params?: Record<string, string>;
}

export interface Picture {
  url?: string;
  content_id?: string;
  /** Pixels. */
  width?: number;
  height?: number;
}

/** A circle on a picture: its diameter, and the distances from the picture's left and upper edge. */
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
  /** Only of a product. */
  product_code?: string;
  /** The background. This and the further fields belong only to posters. */
  bg_image?: Picture;
  /** Where the sharer's avatar goes, in pixels of the background. */
  staff_photo?: Spot;
  /** Where the code of the mini program goes, in pixels of the background. */
  applet_code?: Spot;
  /** The page of the mall that the code opens. */
  link?: AppletPageLink;
}

export interface ShareVideo {
  name?: string;
  /** Seconds. */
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

/** The content that a task shares. Only the field that belongs to the task's `share_params_type` counts. */
export interface ShareParams {
  images?: ShareImageMaterial[];
  video?: ShareVideo;
  activity?: AppletPageLink;
  micro?: MicroLink;
}

/** A task as the boss edits it. */
export interface ShareTask {
  /** Missing until the task is saved. */
  id?: Id;
  name: string;
  begin_date: string;
  end_date: string;
  share_text: string;
  share_params_type: ShareParamsType;
  share_params: ShareParams;
  enable_reward?: boolean;
  /** A staff member earns the `amount` if at least `condition` visitors are members. */
  reward_config?: { condition?: number | string | null; amount?: number | string | null };
  /** "online" once the task has gone to the staff. */
  state?: string;
  target_type: TargetType;
  targets: { shop_ids?: Id[] };
  /** Whether staff are reminded until they share the task. */
  alert?: boolean;
  /** Whether the task goes to the staff when it is saved. Otherwise it becomes a draft. */
  execute?: boolean;
}

/** A task in the boss's lists, with its results. */
export interface ManagedTask extends ShareTask {
  id: Id;
  shared_staffs_num?: number;
  total_staffs_num?: number;
  /** Number of visitors. */
  shared_num?: number;
  /** The number of visitors of an earlier task, for comparison. */
  compare_visit_num?: number;
  /** Number of members among the visitors. */
  shared_members_num?: number;
  /** Number of members who bought after their visit. */
  total_shopped_member_num?: number;
  /** Whether the last day of a draft has passed. */
  isFinished?: boolean;
}

/** The content that a task shares, as the back-end sends it. */
const shareParams = asReceived<ShareParams>({
  images: withDefault(rows(asReceived<ShareImageMaterial>()), undefined),
});

// `asReceived` keeps these records as they came, because the boss's form sends the whole task back.

/** The answer to a request that saves a task. */
export const savedTaskAnswer = asReceived<Partial<ShareTask>>();
export const shareTask = asReceived<ShareTask>({
  id: required(id),
  share_params_type: required(text),
  share_params: shareParams,
});
export const managedTask = asReceived<ManagedTask>({ share_params: shareParams });

/** A task as a staff member sees it, with their own results. */
export const staffShareTask = record({
  id: required(id),
  name: text,
  begin_date: text,
  end_date: text,
  share_text: text,
  share_params_type: text as Shape<ShareParamsType, ShareParamsType>,
  share_params: blankIfMissing(shareParams),
  /** Undefined if the back-end doesn't say. Then some texts promise the reward, and others don't. */
  enable_reward: withDefault(flag, undefined),
  /** A staff member earns the `amount` if at least `condition` visitors are members. */
  reward_config: record({ condition: figure, amount: figure }),
  status: text,
  shared: flag,
  shared_num: withDefault(figure, 0),
  shared_members_num: withDefault(figure, 0),
  total_shopped_member_num: withDefault(figure, 0),
  total_ordered_amount: figure,
  three_days_total_shopped_amount: figure,
  micro_share_url: optionalText,
});
export type StaffShareTask = Answer<typeof staffShareTask> & {
  /** Marks the first running task that isn't shared yet. The list shows a heading above the task. */
  isUnSharedTips?: boolean;
  /** Marks the first running task that is shared. The list shows a heading above the task. */
  isSharedTips?: boolean;
};

export const visitLog = record({
  member: record({ name: text, phone: text, member_no: text, avatar: text }),
  ordered: flag,
  visit_at: text,
});
export type VisitLog = Answer<typeof visitLog>;

export const taskCounts = record({
  will_begin_count: withDefault(figure, 0),
  going_count: withDefault(figure, 0),
  /** The number of drafts whose last day hasn't passed. */
  draft_going_count: withDefault(figure, 0),
});
export type TaskCounts = Answer<typeof taskCounts>;

/** A task, shop or staff member in a picker. */
export const choice = record({
  id: required(id),
  name: text,
  /** Only of staff. */
  nick_name: optionalText,
  code: optionalText,
});
export type Choice = Answer<typeof choice>;

/** A ready-made text for sharing a task. */
export const commonSpeech = record({ title: text, content: text });
export type CommonSpeech = Answer<typeof commonSpeech>;

/** A page, product or activity of the mall. */
export const mallItem = record({
  code: text,
  name: text,
  label: optionalText,
  /** Only of products. */
  images: rows(record({ url: optionalText })),
  /** Only of live rooms. */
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

/** The title and picture with which a page of the mall is shared. */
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
export type ArticleInfo = Answer<typeof articleInfo>;
