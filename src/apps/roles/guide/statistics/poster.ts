import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import { actionGroup, failure } from '#store/actions.ts';
import { type Answer, flag, record, text } from '#store/answer.ts';
import { endpointAt } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';

/** A poster as the back-end describes it. */
const posterContent = record({
  /** Whether there is a poster to show. */
  image: flag,
  /** The address of the picture that is shown. */
  url: text,
  /** The picture to share. */
  thumb_image: text,
  /** The picture to share for a group purchase. The other fields are missing then. */
  data: text,
});

const ShareAction = actionGroup({
  loadShareContent: (url: string) => ({ url }),
  loadShareContentDone: (record: Answer<typeof posterContent>) => ({ record }),
  loadShareContentFail: failure,
});

/** The content of a poster, loaded from the address that the screen names. */
export const poster = loadsRecord(
  ShareAction,
  'ShareContent',
  endpointAt(({ url }: { url: string }) => url).answers(posterContent),
  { sliceName: 'share', field: 'record', empty: null, onFailure: alertLoadFailed },
);
