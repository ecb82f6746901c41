/** Where Facebook's page leads back to; on a phone it is no page of the app. */
export const FACEBOOK_RETURN_PATH = 'facebook-return';

/** Whether an address is the one that Facebook's page hands back to the app, whatever it carries. */
export const isFacebookReturn = (address: string) =>
  address.replace(/[?#].*$/s, '').replace(/^([a-z][a-z\d+.-]*:\/\/)?\/*/i, '') === FACEBOOK_RETURN_PATH;

/** What Facebook's page brought back; empty or null when the person turned back. */
export function facebookTicket(address: string) {
  const at = address.indexOf('#');
  return at < 0 ? null : new URLSearchParams(address.slice(at + 1)).get('facebook');
}
