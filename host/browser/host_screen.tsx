/*
 * Draws the host's side of each call from a mini app as a sheet or toast in the browser. Calls
 * that expect a reply go through `ask`, whose `draw` callback receives `answer`; the buttons in
 * `Answers` call it, and its value settles the promise that the mini app waits for. Navigation
 * works on the list of open apps instead, and `showPage` stands in for destinations that have no
 * simulation of their own. The back-end supplies the user, the sample codes and the shared
 * pictures.
 */
import { type ReactNode, useState } from 'react';
import { newSpeaker } from '../backend/areas/speakers.ts';
import type { Backend, PaymentOutcome } from '../backend/index.ts';
import { drawPicture } from '../backend/pictures.ts';
import { tradesOf } from '../backend/trades.ts';
import { type HostScreen, linkKey, type ScanAnswer, type VideoAnswer } from '../modules/index.ts';
import { hostOwnApps } from './mini_apps.ts';
import { closeMiniApp, openApps, openMiniApp } from './play_host.ts';
import { film, photograph } from './samples.ts';
import { ask, dismissSheet, toast } from './sheets.tsx';

/** The parts of the host that a user sees and answers, drawn in the browser. */
export function browserScreen(backend: Backend): HostScreen {
  const { world } = backend.db;
  // Relies on `closeMiniApp` shortening `openApps` by one each time. Otherwise the loop wouldn't
  // end.
  const closeAll = () => {
    while (openApps.length) closeMiniApp();
  };
  // Lives outside the returned object's methods because it has to outlast a single call of
  // `toggleDrawer`.
  let drawerOpen = false;

  return {
    jump(path) {
      const key = path.startsWith('/rn.html') ? linkKey(path) : undefined;
      if (!path) throw new Error('没有地址');
      // Only a launch link whose key isn't one of the host's own pages opens a mini app. The
      // others get a sheet that names the page and shows its address.
      if (key && !(key in hostOwnApps)) openMiniApp(path);
      else {
        // Only web addresses reach the back-end, and their answer isn't awaited. The pattern drops
        // a `#` just before a slash, so `/order#/pay` becomes `/order/pay`, while `/order#top`
        // stays as it is.
        showPage(key ? hostOwnApps[key]! : '网页', { 地址: path });
        // Some areas handle the actions of users on the platform's pages.
        if (!key) void backend.request({ method: 'GET', path: path.replace(/#(?=\/)/, '') });
      }
    },
    back: closeMiniApp,
    // Checks for a logout first, then for an address, and shows any other action as JSON. Both of
    // the first two empty the list of open apps, so nothing of the earlier session stays
    // underneath.
    processAction(action) {
      if (action?.action === 'Logout') {
        closeAll();
        toast('已退出登录');
      } else if (action?.url) {
        closeAll();
        openMiniApp(action.url);
      } else {
        showPage('宿主操作', { 内容: JSON.stringify(action) });
      }
    },

    async shareToWeChat(args) {
      if (args.type === 'open') return toast('已打开微信');
      // `image` is dropped and `thumb_image` is drawn as a picture. Left in `rest`, their data
      // would be printed among the facts.
      const { image: _, thumb_image: picture, scene, ...rest } = args;
      const sent = await ask<boolean>({
        label: scene === 'timeline' ? '分享到朋友圈' : '分享给微信好友',
        dismissed: { answer: false },
        draw: (answer) => (
          <Answers
            title={scene === 'timeline' ? '分享到朋友圈' : '分享给微信好友'}
            choices={{ 发送: () => answer(true), 取消: () => answer(false) }}
          >
            {picture && (
              <img className="host-picture" alt="" src={pictureSource(picture, backend)} />
            )}
            <Facts facts={rest} />
          </Answers>
        ),
      });
      // A share that is sent resolves without a value, so a rejection is how the mini app tells
      // the two apart.
      if (!sent) throw new Error('用户取消了分享');
    },

    // Cancelling resolves with `cancelled: true` and an empty text instead of rejecting, whether
    // by the button or by dismissing the sheet.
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
              云音箱: newSpeaker.device,
              云音箱收款码: newSpeaker.payment,
              门店的收款码: newSpeaker.paymentOfShop,
            }}
            onScan={(text) => answer({ cancelled: false, text })}
            onCancel={() => answer({ cancelled: true, text: '' })}
          />
        ),
      }),
    async takePicture({ from }) {
      const picture = await choosePicture(from === 'camera' ? '拍照' : '选择照片');
      // Reached only with a chosen picture, since `choosePicture` throws otherwise.
      return photograph(picture);
    },
    async getVideo(): Promise<VideoAnswer> {
      const picture = await choosePicture('选择视频');
      toast('正在录制…');
      return film(picture);
    },

    // Each button maps to one `PaymentOutcome`. This sheet names no answer for being dismissed,
    // unlike the others here.
    pay: ({ channel, orderNo }) =>
      ask<PaymentOutcome>({
        label: '支付',
        draw: (answer) => (
          <Answers
            title={channel === 'wxpay' ? '微信支付' : '支付宝'}
            choices={{
              确认支付: () => answer('paid'),
              支付失败: () => answer('failed'),
              取消支付: () => answer('cancelled'),
            }}
          >
            <Facts facts={{ 订单号: orderNo }} />
          </Answers>
        ),
      }),

    async copy(text) {
      // Browsers refuse this while their window is in the background. Phones never do.
      await navigator.clipboard?.writeText(text).catch(() => {});
      // Appears whether or not the text reached the clipboard, so the user can still read it.
      toast(`剪贴板：${text}`);
    },
    // Nothing is stored: the toast is the whole effect.
    saveToAlbum: (kind) => toast(kind === 'image' ? '图片已存入相册' : '视频已存入相册'),
    async toggleDrawer() {
      // While the drawer is open, a further call closes it instead of asking twice.
      if (drawerOpen) return void dismissSheet();
      drawerOpen = true;
      const { staff, title } = backend.user;
      const leave = await ask<boolean>({
        label: '侧边栏',
        kind: 'drawer',
        dismissed: { answer: false },
        draw: (answer) => (
          <Answers
            title={staff.name}
            choices={{ 回到桌面: () => answer(true), 关闭: () => answer(false) }}
          >
            <Facts facts={{ 岗位: title, 手机号: staff.phone, 商户: world.org.name }} />
          </Answers>
        ),
      });
      // Has to follow the answer and not the dismissal above, as the buttons of the drawer also
      // end the wait.
      drawerOpen = false;
      if (leave) closeAll();
    },
    openSms: () => showPage('短信', {}),
    openMiniProgram: (program) => showPage('微信小程序', { ...program }),
    // A change without a message gives false and draws nothing.
    chat: (change) => 'message' in change && showPage('在线客服', { 消息: change.message }),
    speak: (text) => toast(`语音播报：${text}`),
  };
}

/**
 * Takes an address, a data URL or bare base64. The first two go through the back-end, which may
 * know the picture. Bare data gets its type from its first bytes: SVG if they start with `<svg`,
 * or else JPEG.
 */
function pictureSource(picture: string, backend: Backend) {
  if (/^(https?|data):/.test(picture)) return backend.picture(picture);
  const isDrawn = atob(picture.slice(0, 8)).startsWith('<svg');
  return `data:image/${isDrawn ? 'svg+xml' : 'jpeg'};base64,${picture}`;
}

/** Shows a page of the host that isn't simulated further. */
function showPage(title: string, facts: Record<string, unknown>) {
  ask<void>({
    label: title,
    dismissed: { answer: undefined },
    draw: (answer) => (
      <Answers title={title} choices={{ 返回: () => answer() }}>
        <Facts facts={facts} />
      </Answers>
    ),
  });
}

/**
 * The keys label the buttons, and the values are both the picture ids and the answers.
 */
const samplePictures = {
  商品: 'goods-1',
  门店: 'shop-1',
  海报: 'poster-1',
  人像: 'face-1',
};

/**
 * Resolves with the id of a sample, such as `goods-1`, and never with an empty string.
 */
async function choosePicture(title: string): Promise<string> {
  const chosen = await ask<string>({
    label: title,
    dismissed: { answer: '' },
    draw: (answer) => (
      <Answers title={title} choices={{ 取消: () => answer('') }}>
        <div className="host-pictures">
          {Object.entries(samplePictures).map(([name, id]) => (
            <button key={id} type="button" onClick={() => answer(id)}>
              <img alt="" src={drawPicture(id)} />
              {name}
            </button>
          ))}
        </div>
      </Answers>
    ),
  });
  // An empty answer stands for the cancel button as well as for a dismissed sheet.
  if (!chosen) throw new Error('已取消');
  return chosen;
}

interface AnswersProps {
  title: string;
  /** The buttons by their texts. The first one is the default. */
  choices: Record<string, () => void>;
  children?: ReactNode;
}

/**
 * Doesn't close anything itself: a press only runs the callback from `choices`, which is expected
 * to give the answer.
 */
function Answers({ title, choices, children }: AnswersProps) {
  return (
    <>
      <h2>{title}</h2>
      {children}
      <div className="host-choices">
        {Object.entries(choices).map(([text, choose]) => (
          <button key={text} type="button" onClick={choose}>
            {text}
          </button>
        ))}
      </div>
    </>
  );
}

/**
 * Leaves out undefined and empty values, so optional fields can be passed without checks. Zero and
 * false stay visible.
 */
function Facts({ facts }: { facts: Record<string, unknown> }) {
  return (
    <dl className="host-facts">
      {Object.entries(facts)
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
 * Typed text is kept here until it is confirmed, and an empty code isn't sent. The samples skip
 * this state and call `onScan` directly.
 */
function Scanner({ samples, onScan, onCancel }: ScannerProps) {
  const [code, setCode] = useState('');
  return (
    <Answers title="扫一扫" choices={{ 确定: () => code && onScan(code), 取消: onCancel }}>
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
    </Answers>
  );
}
