/*
 * Wraps `ThrottledButton` as a primary button with a text label, where the grey of the disabled
 * state comes last in the style array and so wins over the caller's background.
 */
import {
  ThrottledButton,
  type ThrottledButtonProps,
} from '#components/buttons/ThrottledButton.tsx';

interface FormButtonProps extends Omit<ThrottledButtonProps, 'type' | 'children'> {
  text: string;
}

/** A button below a form. It is grey while disabled. */
export const FormButton = ({ text, style, ...button }: FormButtonProps) => (
  <ThrottledButton type="primary" style={[style, button.disabled && local.disabled]} {...button}>
    {text}
  </ThrottledButton>
);

const local = { disabled: { backgroundColor: '#CCCCCC', borderColor: '#CCCCCC' } };
