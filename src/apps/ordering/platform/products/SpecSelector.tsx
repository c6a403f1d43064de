/*
 * Draws the options of a product as buttons and turns a press into a new choice text. No state is
 * kept here, so a press shows once the parent passes the new text back as `value`. Choices are
 * read and changed by the position of a spec, so `specs` must keep the order in which the choice
 * was built.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Spec } from '../product_records';
import { toggleOption, unchosenSpec } from './choice';

interface SpecSelectorProps {
  specs: Spec[];
  /** Ids of the chosen options, in the order of the specs: "11 21", or " 21" while the first spec has none. */
  value: string;
  onChange: (choice: string) => void;
}

/** The options of each spec. The first line names the next spec to choose from. */
export function SpecSelector({ specs, value, onChange }: SpecSelectorProps) {
  // For "" this is one empty text, so the ids of later specs are undefined and match no option.
  const chosenIds = value.split(' ');
  // With "11 " this is the second spec; the hint still stands beside the name of the first.
  const nextSpec = unchosenSpec(specs, value);
  return specs.map((spec, index) => (
    <View key={spec.id} style={local.spec}>
      <View style={styles.layoutRowStartCenter}>
        <Text style={local.name}>{spec.name}</Text>
        {index === 0 && nextSpec && <Text style={local.hint}>请选择{nextSpec.name}</Text>}
      </View>
      <View style={local.options}>
        {spec.options.map(({ id, name }, optionIndex) => {
          // Ids can be numbers while the choice holds text, hence the conversion: 21 matches the
          // second place of "11 21".
          const isChosen = chosenIds[index] === String(id);
          return (
            <Touchable
              key={optionIndex}
              accessibilityState={{ selected: isChosen }}
              onPress={() => onChange(toggleOption(specs, value, index, id))}
              style={[local.option, isChosen && local.chosen]}
            >
              <Text style={[local.text, isChosen && local.chosenText]}>{name}</Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  ));
}

/**
 * The radius of an option is half its minimum height, which makes the ends of a one-line option
 * round.
 */
const local = StyleSheet.create({
  spec: {
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  hint: {
    marginLeft: Theme.PADDING_SM,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.IMPORTANT_COLOR,
  },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.PADDING_SM },
  option: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: Theme.PADDING_MD,
    borderRadius: 16,
    backgroundColor: Theme.GRAY_1,
  },
  chosen: { backgroundColor: Theme.PRIMARY_COLOR },
  text: { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR },
  chosenText: { color: Theme.PRIMARY_TEXT_COLOR },
});
