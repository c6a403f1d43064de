import type { HelpArticle } from '#apps/learning/help_articles/help_articles.ts';

export interface SectionRow extends HelpArticle {
  /** The heading above the first row of a section. */
  section?: string;
}

/** Groups the documents by their part of the business. The groups stay in the order of their first documents. */
export function inSections(articles: HelpArticle[]): SectionRow[] {
  const sections = new Map<unknown, SectionRow[]>();
  for (const article of articles) {
    const { business_codes, business_names } = article;
    const known = sections.get(business_codes);
    if (known) known.push(article);
    else sections.set(business_codes, [{ ...article, section: business_names }]);
  }
  return [...sections.values()].flat();
}
