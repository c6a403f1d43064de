import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { changeAppState } from './app_state.ts';
import { Platform } from './platform.ts';
import './host.css';

interface Sheet<T> {
  label: string;
  /** How the sheet is placed above the mini app. */
  kind?: 'sheet' | 'alert' | 'drawer';
  /** The answer for the back key and a press beside the sheet. Without it both have no effect. */
  dismissed?: { answer: T };
  draw(answer: (value: T) => void): ReactNode;
}

interface OpenSheet {
  /** Whether the sheet is another app, or a page of its own on Android. */
  isPage: boolean;
  dismiss?(): void;
  close(): void;
}

const open: OpenSheet[] = [];

const tellAppState = () =>
  changeAppState(
    Platform.OS === 'android' && open.some(({ isPage }) => isPage) ? 'background' : 'active',
  );

function layer(className: string): HTMLElement {
  const element = document.createElement('div');
  element.className = className;
  (document.querySelector('.host-phone') ?? document.body).append(element);
  return element;
}

/** Shows a sheet of the host or the phone above everything else, until it is answered. */
export function ask<T>({ label, kind = 'sheet', dismissed, draw }: Sheet<T>): Promise<T> {
  const element = layer('host-over');
  const root = createRoot(element);
  return new Promise((resolve) => {
    const sheet: OpenSheet = {
      isPage: kind === 'sheet',
      dismiss: dismissed && (() => answer(dismissed.answer)),
      close() {
        open.splice(open.indexOf(sheet), 1);
        root.unmount();
        element.remove();
        tellAppState();
      },
    };
    const answer = (value: T) => {
      if (!open.includes(sheet)) return;
      sheet.close();
      resolve(value);
    };
    open.push(sheet);
    tellAppState();
    root.render(
      <>
        <div className="host-mask" aria-hidden onClick={sheet.dismiss} />
        <dialog
          open
          className={`host-${kind}`}
          role={kind === 'alert' ? 'alertdialog' : undefined}
          aria-label={label}
        >
          {draw(answer)}
        </dialog>
      </>,
    );
  });
}

/** Closes the top sheet as the back key does. Returns false if none is open. */
export function dismissSheet(): boolean {
  const top = open.at(-1);
  top?.dismiss?.();
  return !!top;
}

/** Removes all sheets without an answer. */
export function closeSheets() {
  for (const sheet of [...open]) sheet.close();
}

/** Shows a short message of the host, away from the toasts of mini apps and from its last message. */
export function toast(text: string) {
  const toasts = [...document.querySelectorAll<HTMLElement>('.host-toast')];
  if (toasts.some(({ textContent }) => textContent === text)) return;
  const element = layer('host-toast');
  element.role = 'status';
  element.textContent = text;
  const last = toasts.at(-1);
  if (last) element.style.top = `${last.offsetTop + last.offsetHeight + 8}px`;
  setTimeout(() => element.remove(), 2500);
}
