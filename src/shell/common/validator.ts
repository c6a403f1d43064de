const isEmpty = (value: unknown) => String(value ?? '').trim() === '';

export const isMobileNumber = (text: string) => /^1[3-9]\d{9}$/.test(text);

const checks = {
  required: (value: unknown) => !isEmpty(value),
  /** A mobile number or an empty field. */
  tel: (value: unknown) => isEmpty(value) || isMobileNumber(String(value)),
};

type RuleKind = keyof typeof checks;
/** The messages for errors, by field and rule: `{ phone: { required: '请输入手机号', tel: '手机号有误' } }`. */
type Rules = Record<string, Partial<Record<RuleKind, string>>>;

export const Validator = {
  /** Creates a validator for a form. */
  factory(rules: Rules) {
    const validator = {
      /** The errors of the last check, in the order of the rules. */
      errorList: [] as { msg: string }[],

      checkForm(form: Record<string, unknown>): boolean {
        validator.errorList = Object.entries(rules).flatMap(([field, messages]) =>
          Object.entries(messages)
            .filter(([kind]) => !checks[kind as RuleKind](form[field]))
            .map(([, msg]) => ({ msg })),
        );
        return validator.errorList.length === 0;
      },
    };
    return validator;
  },
};
