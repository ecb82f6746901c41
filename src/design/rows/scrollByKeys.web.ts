const KEYS = ['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '];

/** While nothing has the focus a browser gives these keys to the window, which never scrolls: the page in front does. */
export function scrollByKeys() {
  document.addEventListener('keydown', ({ key, target }) => {
    if (target !== document.body || !KEYS.includes(key)) return;
    // Of the pages that are kept, the hidden ones refuse the focus.
    for (const body of document.querySelectorAll<HTMLElement>('[data-page-body]')) body.focus({ preventScroll: true });
  });
}
