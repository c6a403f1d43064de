export interface PromptOptions {
  title: string;
  message: string;
  defaultValue?: string;
  placeholder?: string;
  onConfirm(text: string): void;
  onCancel?(): void;
}

/**
 * Dialogs that the mini app draws itself, because not all phones have them. `MiniAppFrame` sets the implementation.
 * Until then, a prompt counts as cancelled.
 */
export const customDialogs = {
  prompt: ({ onCancel }: PromptOptions): void => onCancel?.(),
};
