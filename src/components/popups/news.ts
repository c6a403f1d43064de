import { isWatched, Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';

/** What is being told: two payments may end at the same moment. */
let news: string[] = [];

/** Tells how something has ended that the user has left: for a moment, or where nobody would see that, until it is read. */
export function tellNews(text: string) {
  if (!isWatched()) return void Notification.alert(text);
  const all = [...news, text];
  news = all;
  Toast.info(all.join('\n'), 4, () => {
    if (news === all) news = [];
  });
}
