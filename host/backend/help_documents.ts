/*
 * Builds the help articles once, when the module loads, and serves them in two ways. The search
 * filters that list and pages the hits, while the other handler looks up one article by its id.
 * Since both read the same list, release dates count back from the day of loading.
 */
import type { Call } from './area.ts';
import { paged, refuse } from './area.ts';
import { articleHtml } from './article_texts.ts';
import { day } from './dates.ts';
import { helpTexts } from './help_texts.ts';
import { fileAddress } from './pictures.ts';
import { seededRandom } from './random.ts';

const documents = helpTexts.map(({ id, category, group, title, text }, index) => {
  const related = helpTexts.filter((one) => one.group === group && one.id !== id);
  const random = seededRandom(`help ${id}`);
  const document = {
    id,
    type: 'use_help',
    title,
    release_time: day(-random.between(5, 200)),
    content: articleHtml(text),
    video:
      index % 4 === 0
        ? {
            source_url: fileAddress(`video-${id}`),
            snapshot_url: fileAddress(`shop-${id}`),
          }
        : null,
    business_codes: `${category}-${group}`,
    business_names: group,
    document_associations: related.map((one) => ({ snapshot_id: one.id, title: one.title })),
  };
  // The category stays beside the document because the document holds it only joined with the
  // group, and the search compares it alone.
  return { category, document };
});

export function findHelpDocuments({ query }: Call) {
  const { keywords = '', business_code } = query;
  const found = documents.filter(
    ({ category, document: { title, content } }) =>
      (!business_code || category === business_code) &&
      [title, content].some((text) => text.toLowerCase().includes(keywords.toLowerCase())),
  );
  // Drops the article body from each row; the search above still needs it.
  return paged(
    found.map(({ document: { content: _, ...row } }) => row),
    query,
  );
}

/**
 * Ids are compared as text, because path parameters are strings.
 */
export const requestedHelpDocument = ({ params }: Call) =>
  documents.find(({ document }) => String(document.id) === params.id)?.document ??
  refuse(404, '文章不存在或已删除');
