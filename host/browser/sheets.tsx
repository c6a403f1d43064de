import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { changeAppState } from './app_state.ts';
import { Platform } from './platform.ts';
import './host.css';

interface Sheet<T> {
  label: string;
  /** How it stands over the mini app. */
  kind?: 'sheet' | 'alert' | 'drawer';
  /** The answer of the back key and of a press beside it; without it both do nothing. */
  dismissed?: { answer: T };
  draw(answer: (value: T) => void): ReactNode;
}

interface OpenSheet {
  /** Android shows it as a page of its own, or it is another app. */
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

/** Shows something of the host's or the phone's over everything, until it is answered. */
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

/** The back key on the topmost sheet. False when none is open. */
export function dismissSheet(): boolean {
  const top = open.at(-1);
  top?.dismiss?.();
  return !!top;
}

/** Takes all away, unanswered. */
export function closeSheets() {
  for (const sheet of [...open]) sheet.close();
}

/** Short news from the host, clear of the mini apps' own toasts and of what it told just before. */
export function toast(text: string) {
  const told = [...document.querySelectorAll<HTMLElement>('.host-toast')];
  if (told.some(({ textContent }) => textContent === text)) return;
  const element = layer('host-toast');
  element.role = 'status';
  element.textContent = text;
  const last = told.at(-1);
  if (last) element.style.top = `${last.offsetTop + last.offsetHeight + 8}px`;
  setTimeout(() => element.remove(), 2500);
}
