import type { Area } from '../area.ts';

export const accounts: Area = {
  'POST /velora_mobile/change_password.json': ({ body, db }) => {
    const passwords = db.table('passwords', () => ({ last: '' }));
    if (body.new_password === passwords.last) {
      return { success: false, message: '新密码不能与原密码相同' };
    }
    passwords.last = body.new_password;
    return { success: true };
  },
};
