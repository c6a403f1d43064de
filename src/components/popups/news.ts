import { isWatched, Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';

/** Tells how something has ended that the user has left: for a moment, or where nobody would see that, until it is read. */
export function tellNews(text: string) {
  if (isWatched()) Toast.info(text, 4);
  else void Notification.alert(text);
}
