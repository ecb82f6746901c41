const KEYS = ['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '];

/**
 * While nothing has the focus, these keys scroll the window, which has nothing to scroll. So the page's body gets the
 * focus.
 */
export function scrollByKeys() {
  document.addEventListener('keydown', ({ key, target }) => {
    if (!(target as Element).matches('body, [role=main]') || !KEYS.includes(key)) return;
    // Former pages are still mounted, but hidden elements can't take the focus.
    for (const body of document.querySelectorAll<HTMLElement>('[data-page-body]')) body.focus({ preventScroll: true });
  });
}
