import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { SearchBox } from '#components/search/SearchBox.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { isMobileNumber } from '#shell/common/validator.ts';
import { useBlockScene } from '#shell/router/hooks.tsx';
import { useLoad, useSlice } from '#store/hooks.ts';
import { GuideChangePhoneAction } from '../store/actions';
import { guide, oldMember } from '../store/guide_change_phone';
import { GuidePhoneConfirmPopup, type GuidePhoneConfirmPopupRef } from './GuidePhoneConfirmPopup';

export function GuideChangePhoneScreen() {
  const guideState = useSlice({ guide });
  const memberState = useSlice({ oldMember });
  const dispatch = useDispatch();
  const [typedPhone, setTypedPhone] = useState('');
  /** Whether the user has confirmed the typed phone in the popup. */
  const [isConfirmed, setConfirmed] = useState(false);
  const popup = useRef<GuidePhoneConfirmPopupRef>(null);

  const load = () => dispatch(GuideChangePhoneAction.loadGuide());
  // Not `useLoaded`, which would show the old phone during a retry if the guide failed to load after a change.
  const hasStartedLoading = useLoad(load);
  useEffect(() => () => void dispatch(GuideChangePhoneAction.resetGuide()), []);
  useBlockScene(memberState.isChangingPhone);

  if (!hasStartedLoading || guideState.loading || memberState.loading) return <LoadingView />;
  if (guideState.error)
    return <ErrorIndicator message={guideState.error} onRetry={load} style={styles.fill} />;

  const { name, phone: currentPhone = '' } = guideState.result;
  const isChanging = memberState.isChangingPhone || guideState.refreshing;
  const isCurrentPhone = typedPhone === currentPhone;
  // Empties the field while a confirmed phone is being saved, and once it is saved. After a failure the field shows
  // the phone again.
  const isFieldCleared = isConfirmed && (isChanging || isCurrentPhone);
  const phone = isFieldCleared ? '' : typedPhone;
  const changeText = (text: string) => {
    setTypedPhone(text);
    setConfirmed(false);
  };
  const fault = faultOf(phone, currentPhone);
  // `refreshOldMember` checks the phone, and then shows the popup. The popup gets the phone that was checked, because
  // the user may have typed another one since.
  const check = () =>
    dispatch(
      GuideChangePhoneAction.refreshOldMember(currentPhone, phone, () =>
        popup.current?.show(phone),
      ),
    );
  return (
    <ScrollView contentContainerStyle={local.page}>
      <CellGroup inset>
        <Cell title="导购姓名" value={name} />
        <Cell title="原手机号" value={currentPhone} />
        <View style={local.part}>
          <Text style={local.text}>新手机号</Text>
          <View style={local.field}>
            <SearchBox
              value={phone}
              placeholder="请输入用户完整手机号"
              keyboardType="phone-pad"
              onChange={changeText}
              onClear={() => changeText('')}
            />
            <Button
              size="small"
              color={Theme.CORVAN_DEPUTY_COLOR}
              text="更改"
              disabled={!phone || !!fault || isChanging}
              onPress={check}
            />
          </View>
          {!!fault && <Text style={local.fault}>{fault}</Text>}
        </View>
      </CellGroup>
      <GuidePhoneConfirmPopup
        ref={popup}
        onConfirm={(newPhone) => {
          setTypedPhone(newPhone);
          setConfirmed(true);
        }}
      />
    </ScrollView>
  );
}

/** What is wrong with the typed phone. */
function faultOf(phone: string, currentPhone: string): string | undefined {
  if (!phone) return undefined;
  if (!isMobileNumber(phone)) return '请输入正确的手机号码';
  return phone === currentPhone ? '不能是重复的' : undefined;
}

const local = StyleSheet.create({
  page: { paddingVertical: Theme.PADDING_MD },
  part: {
    gap: Theme.V_SPACING_MD,
    paddingHorizontal: Theme.CELL_HORIZONTAL_PADDING,
    paddingVertical: Theme.CELL_VERTICAL_PADDING,
  },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  field: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_MD },
  fault: { fontSize: Theme.FONT_SIZE_SM, color: Theme.DANGER_COLOR },
});
