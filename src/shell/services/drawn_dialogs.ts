export interface PromptOptions {
  title: string;
  message: string;
  defaultValue?: string;
  placeholder?: string;
  onConfirm(text: string): void;
  onCancel?(): void;
}

/** What the phone has no dialog for. Whatever draws mini apps brings it along. */
export const drawnDialogs = {
  prompt: ({ onCancel }: PromptOptions): void => onCancel?.(),
};
