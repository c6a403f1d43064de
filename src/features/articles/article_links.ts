import { urlAppend } from '#shell/common/url.ts';
import type { Router } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { articleScene } from './BusinessArticleDetail';

type Id = number | string;

/** What the detail needs to know of a document. The path notes where the reader came from. */
export const articleParams = (type: string | undefined, place: string, id: Id) => ({
  id,
  currentTab: type,
  path: `${type}/${place}/${id}`,
});

/** Opens a document that belongs to another. */
export function openRelated(router: Router, id: Id, type?: string) {
  if (type === 'use_help') Page.jump(urlAppend('/rn.html?app=HelpCenterArticleApp', { id }));
  else router.open(articleScene, articleParams(type, 'quick_navigation', id));
}
