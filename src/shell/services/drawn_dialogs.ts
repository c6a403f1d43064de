export interface PromptOptions {
  title: string;
  message: string;
  defaultValue?: string;
  placeholder?: string;
  onConfirm(text: string): void;
  onCancel?(): void;
}

/** Dialogs that phones don't have. `MiniAppFrame` sets their implementation. */
export const customDialogs = {
  prompt: ({ onCancel }: PromptOptions): void => onCancel?.(),
};
