import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import type { PopupRef } from './Popup';

/** The ref of a popup about a record. `show` takes the record. */
export interface SubjectPopupRef<Subject> {
  show(subject: Subject): void;
  hide(): void;
}

/**
 * Holds the subject of a popup: `const [order, popup] = usePopupSubject<Order>(ref)`. Pass `popup` as the ref of
 * the `Popup`. The subject is undefined until the first opening, and stays while the popup closes.
 */
export function usePopupSubject<Subject, Sheet extends PopupRef = PopupRef>(
  ref: Ref<SubjectPopupRef<Subject>> | undefined,
  /** Called at each opening, for instance to reset other state. */
  onShow?: (subject: Subject) => void,
): [subject: Subject | undefined, popup: RefObject<Sheet | null>] {
  const popup = useRef<Sheet>(null);
  const [subject, setSubject] = useState<Subject>();
  useImperativeHandle(ref, () => ({
    show(next) {
      setSubject(next);
      onShow?.(next);
      popup.current?.show();
    },
    hide: () => popup.current?.hide(),
  }));
  return [subject, popup];
}
