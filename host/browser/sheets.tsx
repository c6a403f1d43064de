import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { changeAppState } from './app_state.ts';
import { Platform } from './platform.ts';
import './host.css';

interface Sheet<T> {
  label: string;
  /** A "sheet" stands for another app or page. An "alert" or a "drawer" only lies above the mini app. */
  kind?: 'sheet' | 'alert' | 'drawer';
  /** The answer for a press of the back key or beside the sheet. Without `dismissed`, such a press does nothing. */
  dismissed?: { answer: T };
  draw(answer: (value: T) => void): ReactNode;
}

interface OpenSheet {
  /** Whether the sheet stands for another app or page, which puts the mini apps of Android into the background. */
  isPage: boolean;
  dismiss?(): void;
  close(): void;
}

const openSheets: OpenSheet[] = [];

function updateAppState() {
  const isCovered = Platform.OS === 'android' && openSheets.some(({ isPage }) => isPage);
  changeAppState(isCovered ? 'background' : 'active');
}

function addLayer(className: string): HTMLElement {
  const element = document.createElement('div');
  element.className = className;
  (document.querySelector('.host-phone') ?? document.body).append(element);
  return element;
}

/** Shows a sheet of the host or the phone above everything else, until it is answered. */
export function ask<T>({ label, kind = 'sheet', dismissed, draw }: Sheet<T>): Promise<T> {
  const element = addLayer('host-over');
  const root = createRoot(element);
  return new Promise((resolve) => {
    const sheet: OpenSheet = {
      isPage: kind === 'sheet',
      dismiss: dismissed && (() => answer(dismissed.answer)),
      close() {
        openSheets.splice(openSheets.indexOf(sheet), 1);
        root.unmount();
        element.remove();
        updateAppState();
      },
    };
    const answer = (value: T) => {
      if (!openSheets.includes(sheet)) return;
      sheet.close();
      resolve(value);
    };
    openSheets.push(sheet);
    updateAppState();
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
  const top = openSheets.at(-1);
  top?.dismiss?.();
  return !!top;
}

/** Removes all sheets, and answers none of them. */
export function closeSheets() {
  for (const sheet of [...openSheets]) sheet.close();
}

/** Shows a short message of the host, below its earlier ones. Does nothing if the same message is still visible. */
export function toast(text: string) {
  const toasts = [...document.querySelectorAll<HTMLElement>('.host-toast')];
  if (toasts.some(({ textContent }) => textContent === text)) return;
  const element = addLayer('host-toast');
  element.role = 'status';
  element.textContent = text;
  const last = toasts.at(-1);
  if (last) element.style.top = `${last.offsetTop + last.offsetHeight + 8}px`;
  setTimeout(() => element.remove(), 2500);
}
