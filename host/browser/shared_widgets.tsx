/*
 * Gives shared components screens where they can be tried with sample data. Popups, pickers and
 * sheets are mounted along with their screen and opened through refs; their callbacks put the
 * outcome into local state, which the screen shows. `useShops` imitates a paged store with timers,
 * and its result is spread into the lists and search pickers as it is. The scenes leave in two
 * lists: `shared_screens.tsx` links to `widgets` from its home page, and registers
 * `rechargeResults` without a link because the payment sheet opens them.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CustomTextInput } from '#apps/tools/demo/widgets/CustomTextInput.tsx';
import { Loading } from '#apps/tools/demo/widgets/Loading.tsx';
import { TitleBar } from '#apps/tools/demo/widgets/TitleBar.tsx';
import { BackHeaderBar } from '#components/bars/BackHeaderBar.tsx';
import { IdentityNavigation } from '#components/bars/IdentityNavigation.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { BottomButton } from '#components/buttons/BottomButton.tsx';
import { ThrottledButton } from '#components/buttons/ThrottledButton.tsx';
import { CalendarPicker, type CalendarPickerRef } from '#components/calendar/CalendarPicker.tsx';
import { DateRangePicker, type DateRangePickerRef } from '#components/calendar/DateRangePicker.tsx';
import { PayIcons } from '#components/icon/PayIcons.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { LoadMore } from '#components/list/LoadMore.tsx';
import type { ListState } from '#components/list/PagedList.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadFailed } from '#components/loading/LoadFailed.tsx';
import { LoadingBar } from '#components/loading/LoadingBar.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Recharge, type RechargeOptions, type RechargeRef } from '#components/payment/Recharge.tsx';
import {
  SearchPickerModal,
  type SearchPickerModalRef,
} from '#components/picker/SearchPickerModal.tsx';
import { ShopSelect } from '#components/picker/ShopSelect.tsx';
import {
  SelectDatePicker,
  SimpleDatePicker,
  type SimpleDatePickerRef,
} from '#components/picker/SimpleDatePicker.tsx';
import { PreparationImages } from '#components/picture/PreparationImages.tsx';
import { ProductImage } from '#components/picture/ProductImage.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { JumpPopup, type JumpPopupRef } from '#components/popups/JumpPopup.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import {
  PopUpActionSheet,
  type PopUpActionSheetRef,
} from '#components/popups/PopUpActionSheet.tsx';
import { ProgressHUD } from '#components/popups/ProgressHUD.tsx';
import { HtmlText } from '#components/rich_text/HtmlText.tsx';
import { WxText } from '#components/rich_text/WxText.tsx';
import { SimpleSearchBar } from '#components/search/SimpleSearchBar.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatYuan } from '#shell/common/money.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { month } from '../backend/dates.ts';
import { fileAddress } from '../backend/pictures.ts';

/**
 * A cell that starts something. `onPress` is required here, as a row with an arrow but no action
 * would mislead.
 */
const Row = ({ title, onPress, value }: { title: string; onPress: () => void; value?: string }) => (
  <Cell title={title} value={value} isLink onPress={onPress} />
);

/**
 * Sets components apart under a grey caption, which names the ones shown.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ marginBottom: 12, backgroundColor: 'white' }}>
    <Text style={{ padding: 12, color: '#667085' }}>{title}</Text>
    {children}
  </View>
);

/**
 * Opens one payment sheet in two ways, with a fixed amount and with one that can be changed.
 */
function Payments() {
  const router = useRouter();
  const { mainHost } = useLaunch();
  const sheet = useRef<RechargeRef>(null);
  // Returns a press handler, so the rows can prepare their options while rendering. The options
  // come last and override the defaults: the first row keeps the scene `sms`, the second replaces
  // it with `service_fee`. `rechargeFn` names this screen by its key in `widgets`, so the two must
  // change together.
  const show = (options: RechargeOptions) => () =>
    sheet.current!._show({ scene: 'sms', rechargeFn: () => router.backTo('payments'), ...options });
  return (
    <View>
      <Row
        title="固定金额"
        value="¥199.50"
        onPress={show({ money: 199.5, payRequestParams: { busi_type: 'sms_fee' } })}
      />
      <Row title="可改金额" onPress={show({ money: '', modifiable: true, scene: 'service_fee' })} />
      <Recharge ref={sheet} main_host={mainHost} />
    </View>
  );
}

/**
 * Takes the amount as a number and formats it here; the channel is shown as it comes.
 */
function PaymentSuccess({ money, channel }: { money: number; channel: string }) {
  const router = useRouter();
  return (
    <ResultPages.Success title={formatYuan(money)} message={channel} onBack={() => router.back()} />
  );
}

/**
 * Retrying is left to `rechargeFn`. The one that `Payments` gives to its sheet goes back to the
 * payments screen, where the user can start again.
 */
function PaymentFailure({ money, rechargeFn }: { money: number; rechargeFn: () => void }) {
  const router = useRouter();
  return (
    <ResultPages.Error
      title={formatYuan(money)}
      message="充值失败"
      onRetry={rechargeFn}
      onBack={() => router.back()}
    />
  );
}

/**
 * Four pickers write to one result text, so it shows the latest choice whichever of them made it.
 */
function DatePickers() {
  const [result, setResult] = useState('');
  // Collects however many arguments a picker passes, so one function fits all four. As JSON, a
  // `Date` appears as an ISO text and an undefined argument as null.
  const showResult = (...chosen: unknown[]) => setResult(JSON.stringify(chosen));
  // The two calendars are opened with `open`, the two simple pickers with `show`. The refs are
  // read on a press, when the pickers below are mounted.
  const day = useRef<CalendarPickerRef>(null);
  const range = useRef<DateRangePickerRef>(null);
  const monthPicker = useRef<SimpleDatePickerRef>(null);
  const dayPicker = useRef<SimpleDatePickerRef>(null);
  // `currentDate` of the last picker is the 31st, a day that shorter months don't have.
  return (
    <View>
      <Row title="单日日历" onPress={() => day.current!.open()} />
      <Row title="区间日历" onPress={() => range.current!.open()} />
      <Row title="选择月份" onPress={() => monthPicker.current!.show()} />
      <Row title="选择日期" onPress={() => dayPicker.current!.show()} />
      <Text style={{ padding: 16 }}>{result}</Text>
      <CalendarPicker ref={day} minMonth={month(-96)} maxMonth={month(12)} onConfirm={showResult} />
      <DateRangePicker
        ref={range}
        minMonth={month(-2)}
        maxMonth={month(0)}
        infoText="最多选择三个月"
        onConfirm={showResult}
      />
      <SimpleDatePicker
        ref={monthPicker}
        setModalVisible={() => monthPicker.current!.hide()}
        selectedDate={(...chosen) => {
          // The screen closes the picker through its ref, both here and in `setModalVisible`. It
          // does so before it shows the result.
          monthPicker.current!.hide();
          showResult(...chosen);
        }}
      />
      <SelectDatePicker
        ref={dayPicker}
        currentDate="2024-01-31"
        setModalVisible={() => dayPicker.current!.hide()}
        selectedDate={(...chosen) => {
          dayPicker.current!.hide();
          showResult(...chosen);
        }}
      />
    </View>
  );
}

/**
 * The optional fields are the ones that some sample shops leave out or that a list may do without.
 */
interface Shop {
  id: number;
  code: string;
  name: string;
  boss_name?: string;
  amount?: number;
  disabled?: boolean;
}

/**
 * Each property follows from the index, so the list is the same on each load. Index 3 gives id 4,
 * code S1004, the name 湖滨4店, no boss, amount 3, and is disabled. The different divisors mix long
 * names, missing bosses and disabled shops. 45 shops fill two pages of 20 and part of a third.
 */
const shops: Shop[] = Array.from({ length: 45 }, (_, i) => ({
  id: i + 1,
  code: `S${1001 + i}`,
  name: `${['湖滨', '城西银泰', '滨江宝龙城市广场一楼母婴区'][i % 3]}${i + 1}店`,
  boss_name: i % 4 === 1 ? '王建国' : undefined,
  amount: i % 5,
  disabled: i % 7 === 3,
}));

/** A paged list of shops, as a mini app's store keeps one. */
function useShops() {
  // With no records and a total of 0, `loadMore` does nothing until a first page has arrived.
  const [state, setState] = useState<ListState<Shop>>({
    records: [],
    total: 0,
    loading: false,
    loaded: false,
    refreshing: false,
    error: null,
  });
  // Applies a change after 600 ms, as if a server had answered. It merges into the state of that
  // moment, so flags set in the meantime are kept. Timers aren't cancelled, but since they take
  // equally long, answers arrive in the order of their calls and the last search wins.
  const changeLater = (change: Partial<ListState<Shop>>) =>
    setTimeout(() => setState((last) => ({ ...last, ...change })), 600);
  // An empty keyword is part of each name, so it finds all shops.
  const find = (keyword = '') => shops.filter(({ name }) => name.includes(keyword));
  // Works out the answer at the time of the call; `changeLater` delivers it.
  const firstPage = (keyword?: string): Partial<ListState<Shop>> => {
    // Shows how the list reports a failure.
    if (keyword === '错') return { loading: false, records: [], error: '网络不给力' };
    // `total` counts the matches, not the page. An empty keyword gives 20 records of 45, so there
    // is more to load. 湖滨 matches 15 shops, which fit on one page.
    const matches = find(keyword);
    const loaded = { loading: false, refreshing: false, loaded: true, error: null };
    return { ...loaded, records: matches.slice(0, 20), total: matches.length };
  };
  // The names are those that the lists and pickers below take as properties, which is why
  // `{...list}` is enough there.
  return {
    store: state,
    // Old records stay until the answer replaces them. An earlier error goes at once.
    load(keyword?: string) {
      setState((last) => ({ ...last, loading: true, error: null }));
      changeLater(firstPage(keyword));
    },
    // Fetches the first page like `load`, but flags it as `refreshing`. Pages loaded further down
    // are dropped: 40 records become 20 again.
    refresh(keyword?: string) {
      setState((last) => ({ ...last, refreshing: true }));
      changeLater(firstPage(keyword));
    },
    loadMore(keyword?: string) {
      // Stops at the total. From 20 records it goes to 40, then to 45, as `slice` ends with the
      // list, and after that 45 < 45 is false.
      if (state.records.length < state.total) {
        // Cuts from the start instead of appending. Two calls from the same render both ask for
        // the same number of records, so no page is added twice.
        changeLater({ records: find(keyword).slice(0, state.records.length + 20) });
      }
    },
  };
}

/**
 * One list feeds the page and both pickers, so a search in any of them changes what the others
 * would show.
 */
function Searches() {
  const list = useShops();
  const [keywords, setKeywords] = useState<string | null>(null);
  // Both pickers share this choice. The first row shows the name of its first shop, the second row
  // the number of shops. The single picker wraps its shop in an array to fit.
  const [chosen, setChosen] = useState<{ name: string; code?: string }[]>([]);
  const singlePicker = useRef<SearchPickerModalRef>(null);
  const multiPicker = useRef<SearchPickerModalRef>(null);
  // Returns a press handler for either picker. It loads with an empty keyword, so the picker
  // doesn't open with the matches of an earlier search.
  const open = (picker: typeof singlePicker) => () => {
    picker.current!.setVisible(true);
    list.load('');
  };
  return (
    <View style={{ flex: 1 }}>
      <Row title="选一个" value={chosen[0]?.name} onPress={open(singlePicker)} />
      <Row title="选几个" value={`${chosen.length}`} onPress={open(multiPicker)} />
      <SimpleSearchBar
        keywords={keywords}
        search={(text) => {
          // The bar may report null, which is kept for it in `keywords`. The list gets an empty
          // text instead, because a default parameter replaces undefined but not null.
          setKeywords(text);
          list.load(text ?? '');
        }}
      />
      <SimplePagedList
        {...list}
        itemView={({ item }) => <Cell title={item.name} label={item.code} />}
      />
      <SearchPickerModal
        {...list}
        ref={singlePicker}
        selectedItem={(shop) => setChosen([shop])}
        selectedData={chosen[0]}
        allLabel="全部门店"
        amount={12}
        showCode
        tip="仅显示已开通的门店"
        emptyTip="找不到商户，可联系服务您的客户经理"
        partner={{ customerManager: { name: '陈立', phone: '13800000000' } }}
      />
      <SearchPickerModal
        {...list}
        ref={multiPicker}
        multiple
        disabledAll
        selectedItemsFn={setChosen}
      />
    </View>
  );
}

function Results() {
  // The buttons on these pages have nothing to act on; they are here to show how they look.
  const doNothing = () => {};
  return (
    <ScrollView>
      <Section title="Success">
        <ResultPages.Success title="收款成功" message="¥128.00" onBack={doNothing} />
      </Section>
      <Section title="Error">
        <ResultPages.Error
          title="提交失败"
          message="该订单已被其他同事处理，请返回列表刷新后再试一次"
          onRetry={doNothing}
          retryText="重新扫码"
          onCancel={doNothing}
          cancelText="手动输入"
        />
      </Section>
      <Section title="Loading">
        <ResultPages.Loading title="正在生成支付二维码" onCancel={doNothing} canceling />
      </Section>
    </ScrollView>
  );
}

/**
 * Covers a heading, bold and coloured text, pictures and a list. The line break between the two
 * halves is part of the text, as this is a template literal.
 */
const article = `<h2>冬季水育须知</h2><p>水温保持在<strong>38℃</strong>左右，<span style="color: #D02B1F">切勿</span>超过四十度。</p>
<p><img src="${fileAddress('poster-1')}"></p><p>结束后及时擦干。</p><ul><li>毛巾</li><li>护脐贴</li></ul><p><img src="${fileAddress('shop-2')}"></p>`;

function Texts() {
  // Mixes names in brackets, line breaks and a literal tag. Both `WxText` share this state, so
  // what is typed in the first appears in the disabled second.
  const [text, setText] = useState('宝宝周岁啦[蛋糕]\n到店有礼[不认识]\n<b>仅限</b>今天');
  const [plainText, setPlainText] = useState('');
  // Wraps the names into the `{ image }` objects that `ProductImage` takes.
  const images = ['goods-3', 'goods-4', 'goods-5'].map((image) => ({ image }));
  // The samples include empty cases too: `ProductImage` without pictures and `HtmlText` without
  // content.
  return (
    <ScrollView>
      <Section title="WxText">
        <View style={{ paddingHorizontal: 12 }}>
          <WxText textContent={text} onChangeText={setText} placeholder="请输入分享文案" />
          <WxText textContent={text} disabled />
        </View>
      </Section>
      <Section title="ProductImage">
        <View style={{ flexDirection: 'row', gap: 12, padding: 12 }}>
          <ProductImage images={images} size="small" forbidden stock={5} />
          <ProductImage images={images} size="small" forbidden noStock />
          <ProductImage images={[]} size="normal" />
        </View>
        <ProductImage images={images} loop />
      </Section>
      <Section title="HtmlText">
        <View style={{ padding: 12 }}>
          <HtmlText content={article} />
          <HtmlText content={article} showSimple />
          <HtmlText />
        </View>
      </Section>
      <Section title="CustomTextInput">
        <CustomTextInput value={plainText} onChangeText={setPlainText} />
      </Section>
      <Section title="QRCode, PayIcons, PreparationImages">
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 }}>
          <QRCode value="https://example.com/?a=1&b=宝" size={150} />
          {Object.entries(PayIcons).map(([name, Icon]) => (
            <Icon key={name} />
          ))}
        </View>
        <View
          style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, backgroundColor: '#98A2B3' }}
        >
          {Object.entries(PreparationImages).map(([name, Picture]) => (
            <Picture key={name} />
          ))}
        </View>
      </Section>
    </ScrollView>
  );
}

/**
 * Codes run from R0 to R6. The short sheet takes the first three, R0 to R2, so its current role R1
 * is among them, and that is also the one role with a tip.
 */
const roles = ['店长', '导购', '区域经理', '法人', '店老板', '仓管', '财务'].map(
  (role_name, i) => ({
    role_name,
    role_code: `R${i}`,
    tip: i === 1 ? '湖滨一店' : undefined,
  }),
);

/**
 * The popups stay mounted while hidden, since their refs are what the rows use to show them.
 */
function Popups() {
  const alert = useRef<AlertPopupRef>(null);
  const jump = useRef<JumpPopupRef>(null);
  const legacyPopup = useRef<LegacyPopupRef>(null);
  const shortSheet = useRef<PopUpActionSheetRef>(null);
  const longSheet = useRef<PopUpActionSheetRef>(null);
  const [isLoading, setLoading] = useState(false);
  // Reads the ref when called. During the first render it is still null, so passing
  // `alert.current.hide` directly would fail.
  const hide = () => alert.current!.hide();
  // Shared by both alerts, which spread it after their own texts. The second alert adds a cancel
  // button that hides it in the same way.
  const confirm = { confirm: '确定', confirmFn: hide };
  return (
    <View style={{ flex: 1 }}>
      <Row
        title="提示"
        onPress={() =>
          alert.current!.show({ title: '提示', content: '请输入正确的金额', ...confirm })
        }
      />
      <Row
        title="询问"
        onPress={() =>
          alert.current!.show({
            content: '确认清空全部搜索记录吗？清空后不能恢复。',
            cancel: '取消',
            cancelFn: hide,
            ...confirm,
          })
        }
      />
      <Row title="说明" onPress={() => jump.current!.show()} />
      <Row title="旧弹层" onPress={() => legacyPopup.current!.show()} />
      <Row title="三个岗位" onPress={() => shortSheet.current!.show()} />
      <Row title="七个岗位" onPress={() => longSheet.current!.show()} />
      <Row
        title="加载中"
        onPress={() => {
          setLoading(true);
          // Nothing is really loading, so a timer ends it after two seconds.
          setTimeout(() => setLoading(false), 2000);
        }}
      />
      <JumpPopup
        ref={jump}
        title="“已欠费”是什么意思？"
        content="平台账户的可用余额低于零时，铺货订单会暂停发货。充值后系统自动恢复，无需联系客服。"
        confirmText="前往充值"
        confirm={() => jump.current!.hide({ url: '/rn.html?app=RetailerServiceFeeAccounts' })}
      />
      <LegacyPopup
        ref={legacyPopup}
        title="选择门店"
        modalStyle={{ justifyContent: 'flex-end' }}
        animatedViewStyle={{ width: '100%', height: 500 }}
      >
        <Text>湖滨一店</Text>
      </LegacyPopup>
      <PopUpActionSheet
        ref={shortSheet}
        options={roles.slice(0, 3)}
        height={225}
        currentRole="R1"
        popTitle={<Text>您的账号关联多个岗位</Text>}
      />
      <PopUpActionSheet
        ref={longSheet}
        options={roles}
        popTitle={<Text>您的账号关联多个岗位</Text>}
      />
      <Loading visible={isLoading} />
      <AlertPopup ref={alert} />
    </View>
  );
}

/**
 * Shows bars, buttons and progress views, with just enough state to see them react.
 */
function Bars() {
  // Both callbacks of `ShopSelect` set this shop, so a quick toggle and a tap in its list have the
  // same effect.
  const [shop, setShop] = useState(shops[0]);
  const [tab, setTab] = useState(0);
  // The button under the loading bar steps through these states and back: idle, running, done,
  // idle.
  const [task, setTask] = useState<'idle' | 'running' | 'done'>('idle');
  // The five buttons share this count and show it in their labels. A press that the throttle
  // swallows is recognised by numbers that don't change.
  const [presses, setPresses] = useState(0);
  // The index doubles as the number on the tab, which gives 0, 1 and 2 and so includes a tab with
  // zero.
  const tabs = ['全部', '进行中', '已完成'].map((label, index) => ({ label, index, num: index }));
  return (
    <ScrollView>
      <IdentityNavigation pageTitle="湖滨一店" checkoutIdentity rightNavBar={<Text>消息</Text>} />
      <ShopSelect shops={shops} shop={shop} onQuickToggle={setShop} onShopItemTap={setShop} />
      <NavigationTabs tabs={tabs} currentTab={tab} toggleTab={setTab} />
      <BackHeaderBar pageTitle="我的产品包" />
      <TitleBar titlename="旧标题栏" />
      <Section title="ThrottledButton">
        <View style={{ gap: 8, padding: 12 }}>
          {(['default', 'primary', 'ghost', 'white', 'mild'] as const).map((type) => (
            <ThrottledButton
              key={type}
              type={type}
              throttle={1000}
              loading={['primary', 'white', 'mild'].includes(type)}
              onPress={() => setPresses(presses + 1)}
            >
              {`${type} ${presses}`}
            </ThrottledButton>
          ))}
        </View>
      </Section>
      <Section title="LoadingBar">
        <View style={{ padding: 12, gap: 12 }}>
          <LoadingBar loading={task === 'running'} complete={task === 'done'} />
          <ThrottledButton
            onPress={() =>
              setTask(({ idle: 'running', running: 'done', done: 'idle' } as const)[task])
            }
          >
            {task}
          </ThrottledButton>
        </View>
      </Section>
      <Section title="LoadingView, LoadEmptyView, LoadMore, LoadFailed, ProgressHUD">
        <LoadingView height={148} />
        <LoadEmptyView />
        <LoadMore />
        <LoadMore isLoadAll />
        <LoadFailed onRetry={() => {}} />
        <View style={{ height: 160 }}>
          <ProgressHUD isVisible message="提交中" />
        </View>
      </Section>
      <View style={{ flexDirection: 'row', paddingRight: 12, paddingVertical: 8 }}>
        <BottomButton button={{ label: '保存草稿', disabled: true }} />
        <BottomButton button={{ label: '提交', event: 'submit' }} />
      </View>
    </ScrollView>
  );
}

/** Scenes for components that no screen of the demo app shows. Some are from that app's own folder. */
export const widgets: Scene[] = [
  { key: 'payments', title: '付款', screen: Payments },
  { key: 'datePickers', title: '日历和月份', screen: DatePickers },
  { key: 'searches', title: '搜索和选择', screen: Searches },
  { key: 'results', title: '结果页', screen: Results },
  { key: 'texts', title: '文字和图片', screen: Texts },
  { key: 'popups', title: '弹层', screen: Popups },
  { key: 'bars', title: '顶栏、按钮和进度', screen: Bars },
];

/** The scenes that `Recharge` opens after a payment. */
export const rechargeResults: Scene[] = [
  { key: 'rechargeSuccess', title: '充值成功', screen: PaymentSuccess },
  { key: 'rechargeFailure', title: '充值失败', screen: PaymentFailure },
];
