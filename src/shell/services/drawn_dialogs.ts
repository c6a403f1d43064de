export interface PromptOptions {
  title: string;
  message: string;
  defaultValue?: string;
  placeholder?: string;
  onConfirm(text: string): void;
  onCancel?(): void;
}

/** Dialogs that the phone doesn't have. The frame of the mini apps fills them in. */
export const drawnDialogs = {
  prompt: ({ onCancel }: PromptOptions): void => onCancel?.(),
};
