/*
 * Lays out the simulated phone and the controls for it. The choices belong to the parent: they
 * come in as props, and each select reports its one changed field through `onChoose`. The open
 * mini apps are kept outside React in `appStack`, and the page subscribes to them to switch the
 * back button, the link details and the launcher on or off.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { linkParams } from '../modules/index.ts';
import { type Choices, optionsFor } from './choices.ts';
import { device } from './device.ts';
import { Launcher } from './Launcher.tsx';
import { appStack, type OpenApp, watchOpenApps } from './play_host.ts';
import { useStatusBar } from './status_bar.tsx';

interface HostPageProps {
  choices: Choices;
  keys: string[];
  onChoose: (change: Partial<Choices>) => void;
  onOpen: (link: string) => void;
  onBackKey: () => void;
}

/** The preview page: a phone with its launcher, and beside it the options, if the window is wide enough. */
export function HostPage({ choices, keys, onChoose, onOpen, onBackKey }: HostPageProps) {
  const [size, setSize] = useState(device.size);
  // `device` isn't React state, so a resize has to be copied into it. The render that follows also
  // reads `isFramed` and `hasNotch` again.
  useEffect(() => {
    const measure = () => setSize(device.size);
    addEventListener('resize', measure);
    return () => removeEventListener('resize', measure);
  }, []);
  // The snapshot must be the stack's own entry: a new object at each call would make React render
  // without end. While there is a top app, the launcher below is inert and takes no clicks or
  // focus.
  const topApp = useSyncExternalStore(watchOpenApps, () => appStack.at(-1));
  const chooser = <Chooser choices={choices} onChoose={onChoose} />;

  return (
    <div className={device.isFramed ? 'host-page host-framed' : 'host-page'}>
      {device.isFramed && (
        <aside>
          <h1>小程序预览</h1>
          {chooser}
          <button type="button" onClick={onBackKey} disabled={!topApp}>
            返回键
          </button>
          {topApp && <pre>{describeLink(topApp)}</pre>}
        </aside>
      )}
      <main
        className={`host-phone host-${choices.platform} ${device.hasNotch ? 'host-notch' : ''}`}
        style={size}
      >
        <StatusBar platform={choices.platform} />
        {/* `play_host.ts` adds the mini apps to this element. */}
        <div className="host-screen">
          <div className="host-home" inert={!!topApp}>
            {!device.isFramed && (
              <details>
                <summary>{summaryOf(choices)}</summary>
                {chooser}
              </details>
            )}
            <Launcher host={choices.host} keys={keys} onOpen={onOpen} />
          </div>
        </div>
      </main>
    </div>
  );
}

const describeLink = ({ key, link }: OpenApp) =>
  [key, ...Object.entries(linkParams(link)).map(([name, text]) => `${name}: ${text}`)].join('\n');

/**
 * Gives a text such as "员工端 · Android · 店老板 陈国栋". The user must belong to the chosen host, or the
 * last part is empty.
 */
const summaryOf = (choices: Choices) => {
  const { host, platform, user } = optionsFor(choices);
  return [host[choices.host], platform[choices.platform], user[choices.user]].join(' · ');
};

/**
 * The keys decide which selects are drawn and in what order, so each must be a field of `Choices`.
 */
const labels = {
  host: '宿主',
  platform: '手机',
  user: '用户',
  version: '宿主版本',
  network: '网络',
};

/**
 * In `optionTexts` the offered options are spread last, so their labels win over the raw value.
 * Version 2.31.0, which isn't offered, is listed under its own number, while an empty version
 * still reads "最新版".
 */
function Chooser({ choices, onChoose }: Pick<HostPageProps, 'choices' | 'onChoose'>) {
  const options = optionsFor(choices);
  /** Includes the current choice, because the page's address may set a version that isn't offered. */
  const optionTexts = (name: keyof Choices) => ({
    [choices[name]]: choices[name],
    ...options[name],
  });
  return (
    <div className="host-chooser">
      {(Object.keys(labels) as (keyof Choices)[]).map((name) => (
        <label key={name}>
          <span>{labels[name]}</span>
          <select
            aria-label={labels[name]}
            value={choices[name]}
            onChange={(event) => onChoose({ [name]: event.target.value })}
          >
            {Object.entries(optionTexts(name)).map(([value, text]) => (
              <option key={value} value={value}>
                {text}
              </option>
            ))}
          </select>
        </label>
      ))}
    </div>
  );
}

const currentTime = () => new Date().toTimeString().slice(0, 5);

function StatusBar({ platform }: Pick<Choices, 'platform'>) {
  const [time, setTime] = useState(currentTime);
  // Checks more often than the minute changes, so the clock is only seconds late. An unchanged
  // text causes no new render.
  useEffect(() => {
    const timer = setInterval(() => setTime(currentTime()), 5000);
    return () => clearInterval(timer);
  }, []);
  const { barStyle, backgroundColor, hidden } = useStatusBar();
  const visibleColor = barStyle === 'light-content' ? '#fff' : undefined;
  // A hidden bar keeps its place and only its text turns transparent. Undefined leaves the colour
  // to the style sheet.
  const color = hidden ? 'transparent' : visibleColor;
  const androidBackground = hidden ? '#000' : backgroundColor;
  // On iPhones the mini app itself draws behind the status bar.
  const background = platform === 'android' ? androidBackground : undefined;
  return (
    <div className="host-status" style={{ color, background }} aria-hidden>
      <span>{time}</span>
      <span className="host-battery" />
    </div>
  );
}
