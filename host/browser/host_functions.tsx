/*
 * Plays the part of the phone's host in a browser: a mini app calls a function, a sheet or toast
 * appears, and the user's choice travels back as the result. Functions that need an answer draw a
 * `SheetContent` inside `ask` and wait for the value that one of its buttons passes to `answer`.
 * Cancelling a share or a picture rejects the call, while a cancelled scan is an ordinary result.
 * `jump` and `processAction` also change the stack of open mini apps, and fall back to a plain
 * page from `showPage`.
 */
import { type ReactNode, useState } from 'react';
import { speakerCodes } from '../backend/areas/speakers.ts';
import type { Backend, PaymentOutcome } from '../backend/index.ts';
import { drawPicture } from '../backend/pictures.ts';
import { tradesOf } from '../backend/trades.ts';
import {
  type HostFunctions,
  linkKey,
  type ScanAnswer,
  type VideoAnswer,
} from '../modules/index.ts';
import { film, photograph } from './camera.ts';
import { hostOwnApps } from './mini_apps.ts';
import { appStack, closeMiniApp, openLink } from './play_host.ts';
import { ask, dismissSheet, toast } from './sheets.tsx';

/** The functions of the host that a user sees and answers, drawn in the browser. */
export function browserFunctions(backend: Backend): HostFunctions {
  const { world } = backend.db;
  // Each `closeMiniApp` takes one app off `appStack`, so the loop ends with an empty stack and
  // does nothing if it was empty before.
  const closeAll = () => {
    while (appStack.length) closeMiniApp();
  };
  // Shared by the calls of `toggleDrawer`, so a second call can tell that the first one still
  // waits for its answer.
  let isDrawerOpen = false;

  return {
    jump(path) {
      if (!path) throw new Error('没有地址');
      // An address that isn't a launch link gets an empty key. That fails both tests below and
      // leads to the web page.
      const key = path.startsWith('/rn.html') ? linkKey(path) : '';
      if (key in hostOwnApps) showPage(hostOwnApps[key]!, { 地址: path });
      else if (key) openLink(path);
      else {
        // The request isn't awaited, so the page shows at once. A path like `/pay#/done` is
        // requested as `/pay/done`.
        showPage('网页', { 地址: path });
        // The sample back-end may carry out what a user does on a web page, such as paying. Its paths
        // have no "#".
        void backend.request({ method: 'GET', path: path.replace('#/', '/') });
      }
    },
    back: closeMiniApp,
    // Logging out wins if an action also has an address. The open apps close before the new one
    // opens, which leaves it alone on the stack.
    processAction(action) {
      if (action?.action === 'Logout') {
        closeAll();
        toast('已退出登录');
      } else if (action?.url) {
        closeAll();
        openLink(action.url);
      } else {
        // Without an action, `JSON.stringify` gives undefined and `Details` leaves the row out.
        showPage('宿主操作', { 内容: JSON.stringify(action) });
      }
    },

    async shareToWeChat(args) {
      if (args.type === 'open') return toast('已打开微信');
      // Takes out the image data and the thumbnail, so that `Details` lists only the remaining
      // fields as text.
      const { image: _, thumb_image: picture, scene, ...details } = args;
      const title = scene === 'timeline' ? '分享到朋友圈' : '分享给微信好友';
      const isSent = await ask<boolean>({
        label: title,
        dismissed: { answer: false },
        draw: (answer) => (
          <SheetContent
            title={title}
            buttons={{ 发送: () => answer(true), 取消: () => answer(false) }}
          >
            {picture && (
              <img className="host-picture" alt="" src={pictureSource(picture, backend)} />
            )}
            <Details values={details} />
          </SheetContent>
        ),
      });
      // Callers learn of a cancelled share only through this rejection. Dismissing the sheet gives
      // the same `false` as the cancel button.
      if (!isSent) throw new Error('用户取消了分享');
    },

    // The samples are read when the sheet is drawn. They need at least one product, one member and
    // one trade with status `S`, or drawing fails.
    scan: () =>
      ask<ScanAnswer>({
        label: '扫一扫',
        dismissed: { answer: { cancelled: true, text: '' } },
        draw: (answer) => (
          <Scanner
            samples={{
              商品条码: world.goods[0]!.barcode,
              会员卡: world.members[0]!.card_no,
              付款码: '134567890123456789',
              要顾客确认的付款码: '134567890123456781',
              商户单号: tradesOf(backend.db).find((one) => one.result_status === 'S')!
                .financial_order_no,
              优惠券: 'CP20240001',
              云音箱: speakerCodes.device,
              云音箱收款码: speakerCodes.payment,
              门店的收款码: speakerCodes.paymentOfShop,
            }}
            onScan={(text) => answer({ cancelled: false, text })}
            onCancel={() => answer({ cancelled: true, text: '' })}
          />
        ),
      }),
    async takePicture({ from }) {
      const picture = await choosePicture(from === 'camera' ? '拍照' : '选择照片');
      return photograph(picture);
    },
    async getVideo(): Promise<VideoAnswer> {
      const picture = await choosePicture('选择视频');
      // Comes after the choice, so a cancelled choice rejects without this message.
      toast('正在录制…');
      return film(picture);
    },

    // The outcome is passed on as a value, also for a failed or cancelled payment, so the caller
    // has to compare it instead of catching an error.
    pay: ({ channel, orderNo }) =>
      ask<PaymentOutcome>({
        label: '支付',
        draw: (answer) => (
          <SheetContent
            title={channel === 'wxpay' ? '微信支付' : '支付宝'}
            buttons={{
              确认支付: () => answer('paid'),
              支付失败: () => answer('failed'),
              取消支付: () => answer('cancelled'),
            }}
          >
            <Details values={{ 订单号: orderNo }} />
          </SheetContent>
        ),
      }),

    async copy(text) {
      // Browsers refuse this while their window is in the background. Phones never do.
      await navigator.clipboard?.writeText(text).catch(() => {});
      // Shows the text even if the clipboard is absent or refused it.
      toast(`剪贴板：${text}`);
    },
    saveToAlbum: (kind) => toast(kind === 'image' ? '图片已存入相册' : '视频已存入相册'),
    async toggleDrawer() {
      // The second call only dismisses the sheet. The first call, still waiting in `ask`, resets
      // the flag when its answer arrives.
      if (isDrawerOpen) return void dismissSheet();
      isDrawerOpen = true;
      // Read at each opening, because the user can change while the host runs.
      const { staff, title } = backend.user;
      const goesHome = await ask<boolean>({
        label: '侧边栏',
        kind: 'drawer',
        dismissed: { answer: false },
        draw: (answer) => (
          <SheetContent
            title={staff.name}
            buttons={{ 回到桌面: () => answer(true), 关闭: () => answer(false) }}
          >
            <Details values={{ 岗位: title, 手机号: staff.phone, 商户: world.org.name }} />
          </SheetContent>
        ),
      });
      // Reset before the apps close, and for either answer, so that the next call opens the drawer
      // again.
      isDrawerOpen = false;
      if (goesHome) closeAll();
    },
    openSms: () => showPage('短信', {}),
    openMiniProgram: (program) => showPage('微信小程序', { ...program }),
    // The button of the chat isn't drawn, so only messages are shown.
    chat: (change) => 'message' in change && showPage('在线客服', { 消息: change.message }),
    speak: (text) => toast(`语音播报：${text}`),
  };
}

/** The source of a shared picture, which is an address or base64 data. */
function pictureSource(picture: string, backend: Backend) {
  if (/^(https?|data):/.test(picture)) return backend.picture(picture);
  // Eight base64 characters are two whole groups and decode to six bytes, enough to hold `<svg`.
  // For example, `PHN2ZyB4` gives `<svg x`. Anything else is labelled as JPEG.
  const isSvg = atob(picture.slice(0, 8)).startsWith('<svg');
  return `data:image/${isSvg ? 'svg+xml' : 'jpeg'};base64,${picture}`;
}

/** Shows a page of the host that isn't simulated further. */
function showPage(title: string, values: Record<string, unknown>) {
  // The promise isn't returned, so callers go on while the page is still showing.
  ask<void>({
    label: title,
    dismissed: { answer: undefined },
    draw: (answer) => (
      <SheetContent title={title} buttons={{ 返回: () => answer() }}>
        <Details values={values} />
      </SheetContent>
    ),
  });
}

/**
 * Button texts with the ids that `drawPicture` draws. An id can't be empty, as an empty answer
 * means that nothing was chosen.
 */
const samplePictures = {
  商品: 'goods-1',
  门店: 'shop-1',
  海报: 'poster-1',
  人像: 'face-1',
};

async function choosePicture(title: string): Promise<string> {
  const chosen = await ask<string>({
    label: title,
    dismissed: { answer: '' },
    draw: (answer) => (
      <SheetContent title={title} buttons={{ 取消: () => answer('') }}>
        <div className="host-pictures">
          {Object.entries(samplePictures).map(([name, id]) => (
            <button key={id} type="button" onClick={() => answer(id)}>
              <img alt="" src={drawPicture(id)} />
              {name}
            </button>
          ))}
        </div>
      </SheetContent>
    ),
  });
  // The cancel button and a dismissed sheet both answer with an empty string. Throwing here stops
  // `takePicture` and `getVideo` before they make a file.
  if (!chosen) throw new Error('已取消');
  return chosen;
}

interface SheetContentProps {
  title: string;
  /** The buttons by their texts. The first of several is highlighted. */
  buttons: Record<string, () => void>;
  children?: ReactNode;
}

/**
 * Buttons appear in the order in which the record lists them, below the children. Their texts also
 * serve as React keys.
 */
function SheetContent({ title, buttons, children }: SheetContentProps) {
  return (
    <>
      <h2>{title}</h2>
      {children}
      <div className="host-choices">
        {Object.entries(buttons).map(([text, press]) => (
          <button key={text} type="button" onClick={press}>
            {text}
          </button>
        ))}
      </div>
    </>
  );
}

/** Lists values with their names, and leaves out empty ones. */
function Details({ values }: { values: Record<string, unknown> }) {
  // Only undefined and empty strings are dropped: 0, false and null are listed as text.
  return (
    <dl className="host-facts">
      {Object.entries(values)
        .filter(([, value]) => value !== undefined && value !== '')
        .map(([name, value]) => (
          <div key={name}>
            <dt>{name}</dt>
            <dd>{String(value)}</dd>
          </div>
        ))}
    </dl>
  );
}

interface ScannerProps {
  samples: Record<string, string>;
  onScan: (text: string) => void;
  onCancel: () => void;
}

/**
 * A sample button answers at once with its own text and ignores the input. The confirm button
 * answers with the typed code, and does nothing while that is empty.
 */
function Scanner({ samples, onScan, onCancel }: ScannerProps) {
  const [code, setCode] = useState('');
  return (
    <SheetContent title="扫一扫" buttons={{ 确定: () => code && onScan(code), 取消: onCancel }}>
      <input
        aria-label="条码内容"
        placeholder="条码内容"
        value={code}
        onChange={(event) => setCode(event.target.value)}
      />
      <div className="host-samples">
        {Object.entries(samples).map(([name, text]) => (
          <button key={name} type="button" onClick={() => onScan(text)}>
            {name}
            <small>{text}</small>
          </button>
        ))}
      </div>
    </SheetContent>
  );
}
