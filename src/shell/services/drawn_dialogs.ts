export interface PromptOptions {
  title: string;
  message: string;
  defaultValue?: string;
  placeholder?: string;
  onConfirm(text: string): void;
  onCancel?(): void;
}

export interface QuestionOptions {
  title?: string;
  message?: string;
  okText?: string;
  cancelText?: string;
  /** Takes it back, which counts as a no. */
  signal: AbortSignal;
}

interface DrawnDialogs {
  prompt(options: PromptOptions): void;
  /** Whether the user agreed. */
  question(options: QuestionOptions): Promise<boolean>;
}

/** What the phone has no dialog for. Whatever draws mini apps brings these along. */
export const drawnDialogs: DrawnDialogs = {
  prompt: ({ onCancel }) => onCancel?.(),
  question: async () => false,
};
