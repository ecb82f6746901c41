/** Facebook's page redirects here with its result. On a phone there is no page with this path. */
export const FACEBOOK_RETURN_PATH = 'facebook-return';

/** Whether an address is that redirect, with any result. */
export const isFacebookReturn = (address: string) =>
  address.replace(/[?#].*$/s, '').replace(/^([a-z][a-z\d+.-]*:\/\/)?\/*/i, '') === FACEBOOK_RETURN_PATH;

/** The result in that redirect; empty or null if the user cancelled. */
export function facebookTicket(address: string) {
  const at = address.indexOf('#');
  return at < 0 ? null : new URLSearchParams(address.slice(at + 1)).get('facebook');
}
