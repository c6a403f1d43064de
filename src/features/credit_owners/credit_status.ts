/** How the app shows the states of a bank's credit check. */
const statuses: Record<string, { text: string; color: string } | undefined> = {
  uncredited: { text: '授信未完成', color: '#707D90' },
  wait_sign_up: { text: '授信待签约', color: '#F7B500' },
  crediting: { text: '授信审核中', color: '#517EFF' },
  credit_passed: { text: '授信通过', color: '#48ACBA' },
  credit_failed: { text: '授信不通过', color: '#FF5D5D' },
};

export const creditStatus = (code: string) => statuses[code];
