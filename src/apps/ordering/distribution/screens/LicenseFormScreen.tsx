/*
 * Collects a name, an address and a number on one screen that switches between two modes. While
 * the user edits, the fields are text inputs. Once none of them is empty, the same list of fields
 * is drawn as plain text to be confirmed. The main button first leads to that view and then opens
 * a dialog about the result, where yes closes the screen and no goes back to the confirmation. The
 * entries live only in the state of the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QuestionDialog } from '#apps/ordering/credit_payment/QuestionDialog.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Toast } from '#shell/services/toast.ts';

/**
 * Its keys link the state to the inputs: `fields` names them, and each input reads and writes its
 * entry through them. A new key needs a start value in the screen and an entry in `fields` before
 * the user can edit it.
 */
interface License {
  name: string;
  address: string;
  number: string;
}

/**
 * The order here is the order on the screen and also the order of the check for empty fields. The
 * label serves as the caption, as the accessibility label of the input and as the name of the
 * field in the toast, so it has to make sense in all three places.
 */
const fields: {
  field: keyof License;
  label: string;
  placeholder: string;
  maxLength?: number;
  example?: string;
}[] = [
  {
    field: 'name',
    label: '营业执照名称',
    placeholder: '请输入营业执照名称',
    maxLength: 16,
    example: '例：上海市岚拓母婴用品店',
  },
  {
    field: 'address',
    label: '地址',
    placeholder: '请输入地址',
    example: '例：上海市嘉定区云谷路 88 号 1 层',
  },
  {
    field: 'number',
    label: '营业执照号',
    placeholder: '请输入注册号或统一社会信用代码',
    // Real numbers are longer. The limit does no harm, because the form sends nothing.
    maxLength: 10,
  },
];

/** A sample, because the form doesn't know the name of the legal person. */
const SAMPLE_OWNER = '王小明';

/** A form for the data of a business licence. The user confirms the data, but nothing is sent. */
function LicenseFormScreen({ name = '' }: { name?: string }) {
  const router = useRouter();
  // The prop only provides the start value. If it changes later, the state keeps what the user has
  // typed.
  const [license, setLicense] = useState<License>({ name, address: '', number: '' });
  // Both modes draw from `license`, so a switch back to editing keeps the entries. The flag also
  // decides what the main button does.
  const [isConfirming, setConfirming] = useState(false);
  const [asksUserForResult, setAsksUserForResult] = useState(false);
  const showForConfirmation = () => {
    // Finds the first field that holds an empty string, and the toast names only that one. With a
    // name but neither address nor number, the user is asked for the address first, and for the
    // number on the next press.
    const emptyField = fields.find(({ field }) => !license[field]);
    if (emptyField) Toast.info(`请填写${emptyField.label}`, 1);
    else setConfirming(true);
  };
  return (
    <ScrollView style={local.page} contentContainerStyle={local.content}>
      {isConfirming && (
        <Text accessibilityRole="header" style={local.heading}>
          请确认下面信息是否无误
        </Text>
      )}
      {fields.map(({ field, label, placeholder, maxLength, example }) => (
        <View key={field}>
          <Text style={local.label}>{label}</Text>
          {isConfirming ? (
            <Text style={local.value}>{license[field]}</Text>
          ) : (
            <TextInput
              accessibilityLabel={label}
              multiline={field === 'address'}
              maxLength={maxLength}
              placeholder={placeholder}
              placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
              value={license[field]}
              onChangeText={(text) => setLicense({ ...license, [field]: text })}
              style={[local.input, field === 'address' && local.address]}
            />
          )}
          {!isConfirming && !!example && (
            <View style={local.hints}>
              <Text style={local.hint}>{example}</Text>
              {/* Only a text, although it looks like a link. */}
              {field === 'name' && <Text style={local.hint}>{'选择营业执照>>'}</Text>}
            </View>
          )}
        </View>
      ))}
      <View>
        <Text style={local.label}>法人姓名</Text>
        <Text style={local.value}>{SAMPLE_OWNER}</Text>
      </View>
      <View style={local.buttons}>
        {isConfirming && (
          <Button
            plain
            type="primary"
            text="需要修改"
            style={styles.fill}
            onPress={() => setConfirming(false)}
          />
        )}
        <Button
          type="primary"
          text="确认去签署"
          style={styles.fill}
          onPress={isConfirming ? () => setAsksUserForResult(true) : showForConfirmation}
        />
      </View>
      <QuestionDialog
        visible={asksUserForResult}
        title="确认签署结果"
        no={{ text: '未签署完成', onPress: () => setAsksUserForResult(false) }}
        yes={{ text: '我已签署', onPress: router.close }}
      />
    </ScrollView>
  );
}

/**
 * Whoever opens this scene may pass a `name` to fill the first field. Without it, that field
 * starts empty.
 */
export const licenseFormScene = scene({
  key: 'licenseForm',
  title: '营业执照',
  screen: LicenseFormScreen,
  navBarStyle: styles.newNavBarStyle,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  content: { padding: Theme.PADDING_LG, gap: Theme.PADDING_LG },
  heading: { fontSize: 17, lineHeight: 24, fontWeight: '600', color: Theme.TEXT_COLOR },
  label: { fontSize: 14, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  value: { fontSize: 16, lineHeight: 24, color: Theme.TEXT_COLOR },
  input: {
    minHeight: 44,
    fontSize: 16,
    color: Theme.TEXT_COLOR,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  address: { minHeight: 64, textAlignVertical: 'top' },
  hints: { ...styles.layoutRowSpaceBetweenCenter, marginTop: Theme.PADDING_XS },
  hint: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD },
});
