/*
 * Covers the verification screen with a page that shows a loader, a success or a failure. The
 * caller drives it through `result` alone: null hides the page, an object with neither answer nor
 * error shows the loader, and either of these replaces it. A success leaves through `onConfirm`
 * and a failure through `onBack`. Details follow a success only if the answer carries a resource.
 */
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Indicator } from '#components/loading/Indicator.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Outcome, saveErrorText } from '#store/submit.ts';
import type { CouponUse } from '../store/coupons';

interface VerifyResultProps {
  /** Null before a verification, and an empty object while it runs. */
  result: Partial<Outcome<CouponUse | null>> | null;
  /** Closes the result and clears the code, for the next coupon. */
  onConfirm: () => void;
  /** Returns to the found coupon after a failure. */
  onBack: () => void;
}

/** Covers the screen while a coupon is verified, and then shows the result. */
export function VerifyResult({ result, onConfirm, onBack }: VerifyResultProps) {
  const window = useWindowDimensions();
  // Keeps the text while the page slides out.
  const shown = useRef(result);
  // Set during the render and not in an effect, so that this same render already draws the new
  // result. A null leaves the last one in place.
  if (result) shown.current = result;
  const { answer, error } = shown.current ?? {};
  const drawResult = () => {
    // Tested before the answer, because a failure without an answer would otherwise look like a
    // verification that still runs.
    if (error) {
      // With an unknown outcome the coupon may have been verified after all, so the title doesn't
      // call it a failure.
      const title = error.isOutcomeUnknown ? '没有收到核销结果' : '核销失败';
      return <Indicator.Error title={title} message={saveErrorText(error, '')} onBack={onBack} />;
    }
    // Only undefined means that it still runs. Null is a finished success, which
    // `sendVerification` returns for each coupon and for an empty answer, so a test for any falsy
    // value would leave the loader on the screen.
    if (answer === undefined) {
      return <Indicator.Loading title="正在核销..." message="请耐心等待" />;
    }
    return (
      <>
        <Indicator.Success title="核销成功" onOk={onConfirm} />
        {answer?.resource && <VerificationDetails {...answer} />}
      </>
    );
  };
  // `visible` follows the prop and not the ref, so the page closes at once while its content
  // stays.
  return (
    <Overlay visible={!!result} statusBarColor={Theme.BACKGROUND_COLOR}>
      <View style={[window, styles.safeAreaInsetTop, local.page]}>
        <ScrollView contentContainerStyle={local.content}>{drawResult()}</ScrollView>
      </View>
    </Overlay>
  );
}

/**
 * The caller must check `resource` first, as the `!` below relies on it. The other fields may be
 * missing.
 */
function VerificationDetails({ resource, in: shop, by, at }: CouponUse) {
  const { code, definition } = resource!;
  return (
    <CellGroup inset>
      <Cell title="券名称" value={definition?.name} />
      <Cell title="券号" value={code} />
      {!!definition?.use_norm && <Cell title="券说明" value={definition.use_norm} />}
      {shop && <Cell title="核销门店" value={shop.name} />}
      {by && <Cell title="核销人" value={by.name} />}
      {!!at && <Cell title="核销时间" value={Formatter.formatDateTime(at)} />}
    </CellGroup>
  );
}

/**
 * `flexGrow` lets short content fill the page and be centred, while long content can still scroll.
 */
const local = StyleSheet.create({
  page: { backgroundColor: Theme.BACKGROUND_COLOR },
  content: { flexGrow: 1, justifyContent: 'center', paddingVertical: 40, gap: 24 },
});
