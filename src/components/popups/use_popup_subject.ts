import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import type { PopupRef } from './Popup';

/** Of a popup about something: whoever opens it says what it is about. */
export interface SubjectPopupRef<Subject> {
  show(subject: Subject): void;
  hide(): void;
}

/**
 * For a popup about something: `const [order, popup] = usePopupSubject<Order>(ref)`, and `popup` is the ref of the
 * `Popup` that it draws. The subject is undefined until the first opening, and stays while the popup leaves.
 */
export function usePopupSubject<Subject, Sheet extends PopupRef = PopupRef>(
  ref: Ref<SubjectPopupRef<Subject>> | undefined,
  /** What else begins anew with each opening. */
  onShow?: (subject: Subject) => void,
): [subject: Subject | undefined, popup: RefObject<Sheet | null>] {
  const popup = useRef<Sheet>(null);
  const [subject, setSubject] = useState<Subject>();
  useImperativeHandle(ref, () => ({
    show(next) {
      setSubject(() => next);
      onShow?.(next);
      popup.current?.show();
    },
    hide: () => popup.current?.hide(),
  }));
  return [subject, popup];
}
