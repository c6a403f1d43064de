import values from '../settings.json';

/**
 * The settings of a deployment, from settings.json:
 * - `contentHost`: the content server for uploads and most pictures, if the host app doesn't pass one
 * - `imageSite`: the content server for the pictures of members, and for all others if the host app doesn't pass one
 * - `commerceV3Address`: full address of the third commerce back-end, ending in "/velora"
 * - `wechatSite`: the platform's host for pages opened in WeChat
 * - `publicAccount`: the address in the QR code for following our public account
 * - `customerService`: the address in the QR code for reaching the customer service in WeChat
 * - `staffHostDownload`: the address from which the staff's host app is installed
 * - `staffWebSite`: the staff platform's web site, for what retailers can't set up on a phone
 * - `weeklyTemplate`: id of the PDF template that helps new retailers to write their first article
 * - `smsRechargePage`: full address of the web page on which text messages are recharged from a computer
 * - `panoramicCameraKey`: application key of the panoramic cameras
 * - `cashierKey`: signs the requests of the cashier, 32 upper-case letters and digits; the payment back-end has
 *   the same key. It is readable in the shipped program: if it leaks, change it in both places
 * - `tradeDetailsAddress`: https address of the server that lists the cashier's trades
 * - `refundPictures`: ids of the ten pictures, with commas between them, that show where customers find a payment's
 *   number: five for the steps in WeChat, three for those in Alipay, and one of the number in each app
 * - `posGuidePicture`: id of the picture (710 by 372) that shows how to change a member card at the till, if the back-end
 *   sends no picture for this
 * - `appGuidePicture`: id of the square picture with the QR code from which the staff's host app is updated
 * - `posterBackgrounds`: ids of seven pictures (750 by 1334), with commas between them: the default backgrounds of posters
 *   for flash sales, coupons, sign-ups, games, promotions, bargain groups and the mall's first page
 * - `poolPicture`: id of a square picture of a pool, over which the swimming desk writes the pool's number
 * - `noProductPicture`: id of the picture that share tasks show for a product without pictures
 * - `speakerVideo`: address of the video that shows how a payment speaker is set up
 * - `speakerVideoPicture`: id of the picture that is shown before the video plays
 * - `speakerPicture`: id of the picture that is shown if there is no video
 * - `shareTaskIntroPicture`: id of the picture (745 by 2137) that introduces share tasks to users without one
 * - `shareTaskTipPicture`: id of the picture (373 by 1069) that shows what share tasks are good for
 * - `unnamedProduct`: stands for a missing product name in the list of what a member often buys
 * - `groupBuyingPosterSite`: the server that draws posters for group purchases, as "https://…" without a path
 * - `groupBuyingTestPosterSite`: draws them for tests, used if the address of the main host contains "test"
 * - `rechargePayee`, `rechargeAccount`: name and number of the bank account to which retailers transfer money, to top up
 *   their account on the platform
 * - `statementPicture`: a small JPEG picture, as base64, for shared statements of the platform account
 * - `initialPassword`: the password that new staff accounts are given
 */
export const Settings: Record<keyof typeof values, string> = { ...values };

/** Returns a setting, or throws an error if it is empty. */
export function requiredSetting(name: keyof typeof values): string {
  const value = Settings[name];
  if (!value) throw new Error(`settings.json: "${name}" is empty`);
  return value;
}
