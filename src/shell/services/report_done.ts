import { asRequestError } from './http';
import { Notification } from './notification';

/**
 * Reports what the user has done outside the app and what counts for nothing unreported. It ends once the
 * report has arrived or the user has read why not.
 */
export async function reportDone(report: () => Promise<unknown>, failure: string): Promise<void> {
  try {
    await report().catch(report);
  } catch (cause) {
    const error = asRequestError(cause);
    if (!error.isUnknown && error.message) {
      await Notification.alert(error.message);
      return;
    }
    const isAgain = await Notification.confirm({ message: failure, okText: '重试' });
    if (isAgain) await reportDone(report, failure);
  }
}
