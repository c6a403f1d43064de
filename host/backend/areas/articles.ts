/*
 * Serves the articles for shop staff and what the users think of them, and passes requests about
 * help documents on to their own functions. The article texts are turned once into a table of
 * documents, while collecting, praising and criticizing are kept in a second table. Each answer
 * joins the two for the signed-in user, so handlers change the stored rows and read the joined
 * copies. The organisation and, where a request names a user, that user are checked before
 * anything is changed.
 */
import type { Area, Call, Db } from '../area.ts';
import { checkOrg, paged, refuse } from '../area.ts';
import {
  type ArticleText,
  articleHtml,
  businesses,
  cases,
  pictureId,
  solutions,
  usages,
} from '../article_texts.ts';
import { day, newestFirst } from '../dates.ts';
import { findHelpDocuments, requestedHelpDocument } from '../help_documents.ts';
import { helpCategories } from '../help_texts.ts';
import { fileAddress } from '../pictures.ts';
import { seededRandom } from '../random.ts';

/**
 * An article's id is the first id of its type plus its position. The ranges stay apart as long as
 * a type has no more than 100 texts.
 */
const texts: [type: string, firstId: number, texts: ArticleText[]][] = [
  ['solution', 101, solutions],
  ['case', 201, cases],
  ['usage', 301, usages],
];

/** The prices that articles have in turn: free, free, charged but free for now, charged. */
const prices = [
  { restriction_type: 'free' },
  { restriction_type: 'free' },
  {
    restriction_type: 'charge',
    restriction_params: { free: true, cost: '19.9', free_date: day(12) },
  },
  { restriction_type: 'charge', restriction_params: { free: false, cost: '9.9' } },
];

/** A case that is offline, although the other articles link to it. */
const offlineCase = { snapshot_id: 205, associated_type: 'case', title: cases[4]!.title };

/**
 * Built once, at the first request. The view counter in these rows changes later, so the rows must
 * not be rebuilt for each call.
 */
const documentsOf = (db: Db) =>
  db.table('documents', () =>
    texts.flatMap(([type, firstId, rows]) =>
      rows.map(({ title, author, business, text }, index) => {
        // The fifth case gets 201 + 4 = 205, the id that `offlineCase` names. Putting another case
        // before it would take a different article offline.
        const id = firstId + index;
        // Each article has its own generator, so a new article leaves the counts of the others as
        // they are.
        const random = seededRandom(`article ${id}`);
        // The last article of a type links to the first one. The filter at the end of the
        // associations removes the link that the offline case would have to itself.
        const nextIndex = (index + 1) % rows.length;
        return {
          id,
          type,
          title,
          author,
          content: articleHtml(text),
          // Of four articles, two have a picture, one has a video, and one has neither.
          list_image: index % 2 === 0 ? pictureId(title.split('：').at(-1)!) : null,
          video:
            index % 4 === 1
              ? {
                  snapshot_url: fileAddress(`shop-${id}`),
                  source_url: fileAddress(`video-${id}`),
                }
              : null,
          ...prices[index % prices.length]!,
          master_browse_count: random.between(80, 4200),
          business_code: business,
          business_names: businesses[business],
          state: id === offlineCase.snapshot_id ? 'offline' : 'online',
          first_release_time: day(-3 - index * 9),
          praised: random.between(5, 320),
          collected: random.between(2, 160),
          files:
            index % 3 === 0
              ? [
                  { name: '活动海报.可打印.pdf', url: fileAddress(`file-${id}`) },
                  { name: '门店培训讲解.mp4', url: fileAddress(`video-${id}`) },
                ]
              : [],
          document_associations: [
            {
              snapshot_id: firstId + nextIndex,
              associated_type: type,
              title: rows[nextIndex]!.title,
            },
            offlineCase,
            { snapshot_id: 1, associated_type: 'use_help', title: '使用帮助：怎样校验门店信息' },
          ].filter(({ snapshot_id }) => snapshot_id !== id),
        };
      }),
    ),
  );

/** What a user thinks of an article. */
interface Appraisal {
  /**
   * The staff id of the user. Together with `document` it identifies the row: there is at most one
   * for each pair.
   */
  user: number;
  document: number;
  is_collect: boolean;
  /**
   * One field holds the opinion, so praising replaces an earlier criticism. Collecting is separate
   * and survives both.
   */
  operate_state: string;
  comment?: string;
}
const appraisalsOf = (db: Db) => db.table('document_appraisals', (): Appraisal[] => []);

/** What each operation changes in the user's appraisal. */
const changes: Record<string, Partial<Appraisal>> = {
  collect: { is_collect: true },
  cancel_collect: { is_collect: false },
  praise: { operate_state: 'praise' },
  criticize: { operate_state: 'criticize' },
  init: { operate_state: 'init' },
};

/** All articles, with the counts of all users and the appraisal of the signed-in one. */
function articlesFor({ db, user }: Call) {
  const appraisals = appraisalsOf(db);
  // The sample counts are taken out of the document and only go out as part of the sums: 300
  // sample praises and 2 from users give 302. `appraise` is undefined until the user has done
  // something with the article.
  return documentsOf(db).map(({ praised, collected, ...document }) => {
    const all = appraisals.filter((appraisal) => appraisal.document === document.id);
    return {
      ...document,
      praise_count: praised + all.filter(({ operate_state }) => operate_state === 'praise').length,
      collect_count: collected + all.filter(({ is_collect }) => is_collect).length,
      appraise: all.find((appraisal) => appraisal.user === user.staff.id),
    };
  });
}

type Article = ReturnType<typeof articlesFor>[number];

const sorts: Record<string, (one: Article, other: Article) => number> = {
  // Sorting is stable, so a result of 0 for each pair keeps the order of the table.
  default: () => 0,
  most: (one, other) => other.master_browse_count - one.master_browse_count,
  latest: newestFirst('first_release_time'),
};

/**
 * Checks the organisation itself, so the list handlers needn't. It returns offline articles too,
 * and callers that don't want them filter again.
 */
function findArticles(call: Call) {
  const { type, keywords = '' } = call.query;
  checkOrg(call.params.org, call.db);
  return articlesFor(call).filter(
    (article) =>
      (!type || article.type === type) &&
      [article.title, article.author, article.business_names].some((text) =>
        text.includes(keywords),
      ),
  );
}

function checkUser(id: unknown, { user }: Call) {
  // Compared as texts, since the id is a string in a query but can be a number in a body.
  if (String(id) !== String(user.staff.id)) refuse(403, '登录信息已失效，请重新登录');
}

export const articles: Area = {
  'GET /gbj/api/global_backend/special_package/business/root.json': () => helpCategories,
  'GET /gbj/api/global_backend/:org/velora/documents.json': (call) => {
    // Help documents aren't in the table of articles, so this type has to branch off before the
    // article search.
    if (call.query.type === 'use_help') return findHelpDocuments(call);
    const online = findArticles(call).filter(({ state }) => state === 'online');
    // `sort` works in place, but on the new array from the filter. The order of the stored
    // documents doesn't change.
    return paged(online.sort(sorts[call.query.sort_type ?? 'default']), call.query);
  },
  'GET /gbj/api/global_backend/:org/velora/documents/collection.json': (call) => {
    checkUser(call.query.user_id, call);
    // An article that has gone offline stays in the user's collection. The list is sent whole,
    // without pages.
    return { records: findArticles(call).filter(({ appraise }) => appraise?.is_collect) };
  },
  // The help centre requests its documents with ".json", other articles are requested without.
  'GET /gbj/api/global_backend/:org/velora/documents/:id.json': (call) => {
    checkOrg(call.params.org, call.db);
    checkUser(call.query.user_id, call);
    return requestedHelpDocument(call);
  },
  'GET /gbj/api/global_backend/:org/velora/documents/:id': (call) => {
    const { params, query, db } = call;
    checkOrg(params.org, db);
    checkUser(query.user_id, call);
    const document = documentsOf(db).find(({ id }) => String(id) === params.id);
    if (!document) refuse(404, '文章不存在或已删除');
    // The counter is raised in the stored row and before the answer is put together, so the answer
    // includes this view: 100 becomes 101. Raising it in the joined copy would be lost.
    if (query.need_browse === 'true') document.master_browse_count++;
    return articlesFor(call).find(({ id }) => id === document.id);
  },
  'POST /gbj/api/global_backend/:org/velora/documents/:id/create_appraise.json': (call) => {
    const { params, body, db, user } = call;
    checkOrg(params.org, db);
    // A request without a body ends here with 403, so the lines below can read `body` directly.
    checkUser(body?.operator, call);
    const document = documentsOf(db).find(({ id }) => String(id) === params.id);
    if (!document) refuse(404, '文章不存在或已删除');
    // An unknown operation is refused before a row is created for the user.
    const change = changes[body.operate_type] ?? refuse(422, '不支持的操作');
    const all = appraisalsOf(db);
    let own = all.find((one) => one.user === user.staff.id && one.document === document.id);
    if (!own) {
      own = { user: user.staff.id, document: document.id, is_collect: false, operate_state: '' };
      all.push(own);
    }
    // Changes the stored row and returns it. Each change names only its own field, so `praise`
    // leaves `is_collect` alone. The comment is replaced every time, even if none was sent.
    return Object.assign(own, change, { comment: body.comment });
  },
  'POST /gbj/api/global_backend/common/staff_browse_records.json': (call) => {
    // The help centre sends the record without a wrapper.
    const record = call.body?.record ?? call.body ?? refuse(422, '缺少浏览记录');
    // Both checks come before the record is stored, so a record for another retailer or staff
    // member leaves no trace in the table.
    checkOrg(record.retailer_code, call.db);
    checkUser(record.staff_id, call);
    call.db.table('browse_records', (): object[] => []).push(record);
    return record;
  },
};
