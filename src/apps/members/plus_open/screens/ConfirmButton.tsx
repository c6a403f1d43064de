import {
  ThrottledButton,
  type ThrottledButtonProps,
} from '#components/buttons/ThrottledButton.tsx';

interface ConfirmButtonProps extends Omit<ThrottledButtonProps, 'type' | 'children'> {
  text: string;
}

/** The main button of a form. It is grey while disabled. */
export const ConfirmButton = ({ text, style, ...button }: ConfirmButtonProps) => (
  <ThrottledButton type="primary" style={[style, button.disabled && local.disabled]} {...button}>
    {text}
  </ThrottledButton>
);

const local = { disabled: { backgroundColor: '#CCCCCC', borderColor: '#CCCCCC' } };
