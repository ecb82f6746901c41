const KEYS = ['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '];

/** While nothing inside of a page has the focus a browser gives these keys to the window, which never scrolls. */
export function scrollByKeys() {
  document.addEventListener('keydown', ({ key, target }) => {
    if (!(target as Element).matches('body, [role=main]') || !KEYS.includes(key)) return;
    // Of the pages that are kept, the hidden ones refuse the focus.
    for (const body of document.querySelectorAll<HTMLElement>('[data-page-body]')) body.focus({ preventScroll: true });
  });
}
