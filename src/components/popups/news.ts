import { lastTouch } from '#shell/common/touches.ts';
import { Utils } from '#shell/common/utils.ts';
import { isWatched, Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';

/** What is being told: two payments may end at the same moment. */
let news: string[] = [];

/** Tells how something has ended that the user has left: for a moment, or where nobody would see that, until it is read. */
export function tellNews(text: string) {
  // What is on its way has a toast that takes all presses, and goes with whatever stands in its place.
  const isSending = Toast.read()?.kind === 'loading';
  if (isSending || !isWatched()) return void Notification.alert(text);
  const all = [...news, text];
  news = all;
  Toast.info(all.join('\n'), 4, () => {
    if (news === all) news = [];
  });
}

/** Who types presses again within so many milliseconds. */
const TYPING = 1000;
const isTyping = () => performance.now() - lastTouch() < TYPING;

/** What nobody has read yet, while a dialog for it is to come up, or stands there. */
const unread: string[] = [];
let isTelling = false;

/**
 * The same for what has to be read, all that has come meanwhile at once. Who types would miss a digit, or press it away
 * unread: it waits for him.
 */
export async function tellUntilRead(text: string) {
  unread.push(text);
  if (isTelling) return;
  isTelling = true;
  while (unread.length) {
    do await Utils.delay(TYPING);
    while (isTyping());
    await Notification.alert(unread.splice(0).join('\n'));
  }
  isTelling = false;
}
