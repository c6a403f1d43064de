import { lastTouch, TYPING } from '#shell/common/touches.ts';
import { Utils } from '#shell/common/utils.ts';
import { isWatched, Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';

/** What is being told: two payments may end at the same moment. */
let news: string[] = [];

/**
 * Tells how something has ended that the user has left: for a moment, or where nobody would see that, until it is read.
 * Gives whether it was, where it has to be.
 */
export function tellNews(text: string): Promise<boolean> | undefined {
  // What is on its way has a toast that takes all presses, and goes with whatever stands in its place.
  const isSending = Toast.read()?.kind === 'loading';
  if (isSending || !isWatched()) return Notification.alert(text);
  const all = [...news, text];
  news = all;
  Toast.info(all.join('\n'), 4, () => {
    if (news === all) news = [];
  });
  return undefined;
}

const isTyping = () => performance.now() - lastTouch() < TYPING;

/** What nobody has read yet, while a dialog for it is to come up, or stands there. */
const unread: string[] = [];
let telling: Promise<boolean> | undefined;

/**
 * The same for what has to be read, all that has come meanwhile at once. Who types would miss a digit, or press it away
 * unread: it waits for him.
 */
export function tellUntilRead(text: string): Promise<boolean> {
  unread.push(text);
  telling ??= tellUnread();
  return telling;
}

async function tellUnread() {
  let isRead = true;
  while (unread.length) {
    do await Utils.delay(TYPING);
    while (isTyping());
    isRead = (await Notification.alert(unread.splice(0).join('\n'))) && isRead;
  }
  telling = undefined;
  return isRead;
}
