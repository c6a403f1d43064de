import { Http } from '#shell/services/http.ts';
import { tellNotLoaded } from '#shell/services/tell_not_loaded.ts';
import { actionGroup, failure } from '#store/actions.ts';
import { loadsRecord } from '#store/loads.ts';

/** A poster as the back-end describes it. */
interface PosterContent {
  /** Without it there is nothing to show. */
  image?: string;
  /** Where the picture shown lies. */
  url?: string;
  /** The picture that is handed on; of a group purchase it is `data`. */
  thumb_image?: string;
  data?: string;
}

const ShareAction = actionGroup({
  loadShareContent: (url: string) => ({ url }),
  loadShareContentDone: (record: PosterContent) => ({ record }),
  loadShareContentFail: failure,
});

/** What one poster shows, from the address that its opener gives. */
export const share = loadsRecord(
  ShareAction,
  'ShareContent',
  ({ url }): Promise<PosterContent> => Http.requestJson(url),
  { as: 'share', field: 'record', empty: null, failed: tellNotLoaded },
);
