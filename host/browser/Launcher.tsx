/*
 * Filters the mini apps of the chosen host by `keys` and the search text, and turns a press into a
 * launch link for `onOpen`, such as `/rn.html?app=key&params`. The search text is the only state;
 * the list is worked out anew at each render.
 */
import { useState } from 'react';
import type { HostApp } from '../modules/index.ts';
import { areas, distributorAreas } from './mini_apps.ts';

interface LauncherProps {
  host: HostApp;
  /** Keys of the mini apps that can be opened. */
  keys: string[];
  onOpen: (link: string) => void;
}

/** The first screen of the phone: all mini apps, sorted by area. */
export function Launcher({ host, keys, onOpen }: LauncherProps) {
  const [search, setSearch] = useState('');
  const keyword = search.trim().toLowerCase();
  const shownAreas = Object.entries(host === 'corvan' ? distributorAreas : areas)
    .map(([area, apps]) => {
      // The area is part of the searched text, so typing its name shows all its apps that can be
      // opened. An empty keyword is contained in any text and filters nothing. Areas left without
      // apps are dropped below.
      const shown = apps.filter(
        ([key, name]) =>
          keys.includes(key) && `${area} ${name} ${key}`.toLowerCase().includes(keyword),
      );
      return [area, shown] as const;
    })
    .filter(([, apps]) => apps.length);

  return (
    <div className="launcher">
      <input
        type="search"
        aria-label="搜索应用"
        placeholder="搜索应用"
        value={search}
        onChange={(event) => setSearch(event.target.value)}
      />
      {shownAreas.map(([area, apps]) => (
        <section key={area} aria-label={area}>
          <h2>{area}</h2>
          <div className="launcher-apps">
            {apps.map(([key, name, params]) => (
              <button
                key={name}
                type="button"
                title={key}
                onClick={() => onOpen(`/rn.html?app=${key}${params ? `&${params}` : ''}`)}
              >
                <span aria-hidden>{name[0]}</span>
                {name}
              </button>
            ))}
          </div>
        </section>
      ))}
      {!shownAreas.length && <p className="launcher-none">没有找到应用</p>}
    </div>
  );
}
