import { useEffect, useEffectEvent } from 'react';

/** The `onBack` of everything that is open, the latest last. */
const open: (() => void)[] = [];

/** Calls `onBack` for Escape and for the browser's Back button. */
export function useBackKey(active: boolean, onBack: () => void) {
  const back = useEffectEvent(onBack);
  useEffect(() => {
    if (!active) return;
    const goBack = () => back();
    const listen = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') back();
    };
    open.push(goBack);
    // In the capture phase, since text fields stop the propagation.
    document.addEventListener('keydown', listen, true);
    return () => {
      open.splice(open.indexOf(goBack), 1);
      document.removeEventListener('keydown', listen, true);
    };
  }, [active]);
}

/**
 * Makes the browser's Back button close the latest dialog or sheet. Called before the router starts, to get the event
 * first.
 */
export function closeOverlaysOnBack() {
  const go = history.go.bind(history);
  let routed = 0;
  // The router calls `go` itself when a page closes. That mustn't close a dialog on the next page.
  history.go = (steps) => {
    routed += 1;
    go(steps);
  };

  let returning = false;
  window.addEventListener('popstate', (event) => {
    const goBack = open.at(-1);
    if (routed) routed -= 1;
    else if (returning || goBack) {
      // The page stays: the router gets neither this event nor that of `history.forward`.
      event.stopImmediatePropagation();
      returning = !returning;
      if (!returning) return;
      history.forward();
      goBack?.();
    }
  });
}
