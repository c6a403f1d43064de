/*
 * Collects the data of a new guide in one state object and hands it to `createGuide` on
 * confirmation. Each field writes its part through `change`, and the form page enables the confirm
 * button once the required parts are there. The shop comes from the caller and is shown read-only.
 * A failed save leaves the state untouched, so the entries stay.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Field } from '#components/form/Field.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { useSaving } from '#store/use_saving.ts';
import { createGuide, type NewGuide } from '../store/guides';
import { GuideFormPage } from './GuideFormPage';
import { SkillField } from './SkillField';

interface GuideCreateScreenProps {
  shop: Shop;
}

/** The skill that every new guide starts with. */
const COMMON_SKILL = '00001';

/** Adds a guide to a shop. */
export function GuideCreateScreen({ shop }: GuideCreateScreenProps) {
  const { org } = useLaunch().staff;
  const [guide, setGuide] = useState<NewGuide>({
    name: '',
    user_name: '',
    user_no: '',
    phone: '',
    attention_member: true,
    type_codes: [COMMON_SKILL],
    shop_name: shop.nickname ?? '',
    shop_id: shop.id,
  });
  // Merges into the latest state rather than the rendered one, so two changes before the next
  // render don't overwrite each other.
  const change = (part: Partial<NewGuide>) => setGuide((latest) => ({ ...latest, ...part }));
  const [save, isSaving] = useSaving(createGuide);
  const { name, user_name, user_no, phone, type_codes } = guide;
  // Ties a text field to the state property of the same name. Props written after the spread win,
  // which is how the staff number gets its own placeholder.
  const textProps = (field: 'name' | 'user_name' | 'user_no' | 'phone') => ({
    placeholder: '请输入',
    autoCapitalize: 'none' as const,
    value: guide[field],
    onChange: (value: string) => change({ [field]: value }),
  });
  // The four texts must not be empty and at least one skill must remain. `attention_member` isn't
  // checked, because false is a valid choice too.
  return (
    <GuideFormPage
      isComplete={[name, user_name, user_no, phone].every(Boolean) && type_codes.length > 0}
      isSaving={isSaving}
      onConfirm={() => save(guide)}
    >
      <CellGroup inset>
        <Field label="姓名" {...textProps('name')} />
        <Field
          label="登录名"
          type="email"
          {...textProps('user_name')}
          rightIcon={<Text style={local.domain}>{`@${org.code}.com`}</Text>}
        />
        <Field
          label="工号"
          {...textProps('user_no')}
          placeholder="工号需后台管理员为该导购分配"
          inputStyle={!user_no && local.hint}
        />
        <Field label="手机号" type="number" {...textProps('phone')} />
        <SkillField codes={type_codes} onChoose={(codes) => change({ type_codes: codes })} />
        <Field label="门店" readonly value={guide.shop_name} />
        <Field
          label="是否经营会员"
          input={
            <RadioButtonGroup
              options={[
                { label: '经营', value: true },
                { label: '不经营', value: false },
              ]}
              value={guide.attention_member}
              onSelect={(attention_member) => change({ attention_member })}
            />
          }
        />
      </CellGroup>
    </GuideFormPage>
  );
}

export const guideCreateScene = scene({
  key: 'guideCreate',
  title: '新增导购',
  screen: GuideCreateScreen,
});

/**
 * `hint` applies only while the staff number is empty; typed text gets the normal size.
 */
const local = StyleSheet.create({
  // Small enough for the whole placeholder to fit on the smallest phone.
  hint: { fontSize: 12 },
  domain: { fontSize: 13, lineHeight: 24, color: Theme.CAPTION_TEXT_COLOR },
});
