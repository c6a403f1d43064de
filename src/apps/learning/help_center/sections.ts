import type { ListedArticle } from '#apps/learning/help_articles/help_articles.ts';

export interface SectionRow extends ListedArticle {
  /** The heading above the row. Only the first row of a section has a heading. */
  heading?: string;
}

/** Groups articles by their part of the business. The sections keep the order of their first articles. */
export function groupIntoSections(articles: ListedArticle[]): SectionRow[] {
  const sections = new Map<string, SectionRow[]>();
  for (const article of articles) {
    const { business_codes, business_names } = article;
    const section = sections.get(business_codes);
    if (section) section.push(article);
    else sections.set(business_codes, [{ ...article, heading: business_names }]);
  }
  return [...sections.values()].flat();
}
