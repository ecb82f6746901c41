/** A view that loads no page. */
export const WebView = 'WebView';
