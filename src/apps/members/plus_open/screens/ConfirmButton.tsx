import {
  ThrottledButton,
  type ThrottledButtonProps,
} from '#components/buttons/ThrottledButton.tsx';

interface ConfirmButtonProps extends Omit<ThrottledButtonProps, 'type' | 'children'> {
  text: string;
}

/** The main button of a form, grey while it is disabled. */
export const ConfirmButton = ({ text, style, ...button }: ConfirmButtonProps) => (
  <ThrottledButton type="primary" style={[style, button.disabled && local.off]} {...button}>
    {text}
  </ThrottledButton>
);

const local = { off: { backgroundColor: '#CCCCCC', borderColor: '#CCCCCC' } };
