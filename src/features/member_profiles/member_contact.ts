import { callUp, writeSms } from '#shell/services/dialler.ts';
import { Page } from '#shell/services/page.ts';

/** Opens the web page with the record of the talks with a member. */
export const openCommunication = (memberNo = '') =>
  Page.jump(
    `/webapps/h5/communication/app.html#/record_history?member_no=${encodeURIComponent(memberNo)}`,
  );

/** A member's phone number. The lists of the back-end name the field differently. */
interface PhoneNumbers {
  phone?: string;
  member_mobile?: string;
  mobile?: string;
}

/** The number that is shown and dialled. */
export const phoneOf = ({ phone, member_mobile, mobile }: PhoneNumbers) =>
  phone || member_mobile || mobile;

export function callMember(member: PhoneNumbers) {
  const phone = phoneOf(member);
  if (phone) callUp(phone);
}

export const writeToMember = (member: PhoneNumbers) => writeSms({ phone: phoneOf(member) });
