export function ShareTaskManageHome() {
  return null;
}
