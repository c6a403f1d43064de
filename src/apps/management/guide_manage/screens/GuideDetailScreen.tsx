/*
 * Loads a guide by id and shows it in a form where the skills are the one editable part. The form
 * is mounted once the guide is there, so it can take its starting values straight from the record.
 */
import { useState } from 'react';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { guide, type ManagedGuide, updateGuide } from '../store/guides';
import { GuideFormPage } from './GuideFormPage';
import { SkillField } from './SkillField';

interface GuideDetailScreenProps {
  guideId: Id;
}

/** Shows a guide. Only the skills can be changed. */
export const GuideDetailScreen = ({ guideId }: GuideDetailScreenProps) => (
  <LoadedView store={useLoaded(guide, { id: guideId })}>
    {(loaded) => <DetailForm key={loaded.id} guide={loaded} />}
  </LoadedView>
);

/**
 * In here `guide` is the loaded record and hides the imported store of the same name.
 */
function DetailForm({ guide }: { guide: ManagedGuide }) {
  const { id, name, user_name, user_no, phone, shop_name, new_members, old_members } = guide;
  // The initial value is read only on mounting. The `key` with the guide's id therefore starts a
  // new form for another guide, while a reload of the same guide keeps the skills chosen so far.
  const [codes, setCodes] = useState(guide.type_codes);
  const [save, isSaving] = useSaving(updateGuide);
  // Saving sends just the id and the skills. An empty choice can't be confirmed.
  return (
    <GuideFormPage
      isComplete={codes.length > 0}
      isSaving={isSaving}
      onConfirm={() => save({ id, type_codes: codes })}
    >
      <CellGroup inset>
        <Field label="姓名" readonly value={name} />
        <Field label="登录名" readonly value={user_name} />
        <Field label="工号" readonly value={user_no} />
        <Field label="手机号" readonly value={phone} />
        <SkillField codes={codes} onChoose={setCodes} />
        <Field label="门店" readonly value={shop_name} />
        <Field label="经营新客" readonly value={String(new_members.length)} />
        <Field label="经营老客" readonly value={String(old_members.length)} />
      </CellGroup>
    </GuideFormPage>
  );
}

export const guideDetailScene = scene({
  key: 'guideDetail',
  title: '导购详情',
  screen: GuideDetailScreen,
});
