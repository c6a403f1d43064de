/** Short feedback over everything. One toast shows at a time; times are in seconds. */
export const Toast = {
  info(_text: string, _seconds?: number, _onClose?: () => void): void {},
  show(_text: string, _seconds?: number, _onClose?: () => void): void {},
  success(_text: string, _seconds?: number, _onClose?: () => void): void {},
  fail(_text: string, _seconds?: number, _onClose?: () => void): void {},
  /** Stays until `hide()` unless a time is given. */
  loading(_text = '加载中...', _seconds = 0, _onClose?: () => void): void {},
  hide(): void {},
};
