/*
 * Lets the user edit a guide's skills through a form row and a picker page. The row turns codes
 * into names and opens the picker with the present codes. The picker works on its own copy and
 * gives the new codes back only on confirming.
 */
import { useState } from 'react';
import { PickerPage } from '#apps/management/PickerPage.tsx';
import { Field } from '#components/form/Field.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { toggleValue } from '#shell/common/toggle_value.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLoadedEarlier, useSlice } from '#store/hooks.ts';
import { guideTypes } from '../store/guides';

interface SkillsProps {
  /** Codes of the guide's skills. */
  codes: string[];
  onChoose: (codes: string[]) => void;
}

/** Shows a guide's skills in a form. A press opens the picker. */
function SkillRow({ codes, onChoose }: SkillsProps) {
  const router = useRouter();
  // Filters the list of skills, not `codes`, so names appear in the list's order: codes b and a
  // give the names of a and b. A code that isn't in the list shows nothing.
  const ownSkills = useSlice(guideTypes).result.filter(({ code }) => codes.includes(code));
  return (
    <Field
      label="技能域"
      isLink
      readonly
      placeholder="请选择"
      value={ownSkills.map(({ name }) => name).join('、')}
      onPress={() => router.open(skillsScene, { codes, onChoose })}
    />
  );
}

/** A `CellGroup` recognises its cells by `isCell`. */
export const SkillField = Object.assign(SkillRow, { isCell: true });

function SkillPicker({ codes, onChoose }: SkillsProps) {
  const [chosen, setChosen] = useState(codes);
  // Works from the latest state, so two quick presses both count.
  const toggle = (code: string) => setChosen((latest) => toggleValue(latest, code));
  return (
    <PickerPage title="选择技能域" backText="返回" onConfirm={() => onChoose(chosen)}>
      <LoadedView store={useLoadedEarlier(guideTypes, {})}>
        {(skills) => (
          <ScrollView>
            {skills.map(({ code, name }) => (
              <ChoiceRow
                key={code}
                multi
                title={name}
                isChosen={chosen.includes(code)}
                onPress={() => toggle(code)}
              />
            ))}
          </ScrollView>
        )}
      </LoadedView>
    </PickerPage>
  );
}

/**
 * Declared after `SkillRow`, which reads it only on a press, when the module has long been set up.
 */
const skillsScene = scene({ key: 'skillsSelect', screen: SkillPicker, ...fromBelow });
