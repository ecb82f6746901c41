import { useEffect, useEffectEvent } from 'react';

/** What is open, the latest last. */
const open: (() => void)[] = [];

/** Takes Escape and the browser's own way back. */
export function useBackKey(active: boolean, onBack: () => void) {
  const back = useEffectEvent(onBack);
  useEffect(() => {
    if (!active) return;
    const goBack = () => back();
    const listen = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') back();
    };
    open.push(goBack);
    // Before the text fields, which keep their keys to themselves.
    document.addEventListener('keydown', listen, true);
    return () => {
      open.splice(open.indexOf(goBack), 1);
      document.removeEventListener('keydown', listen, true);
    };
  }, [active]);
}

/** Lets the browser's way back close what is open. Called before the router is there, which would hear of it first. */
export function closeOverlaysOnBack() {
  const go = history.go.bind(history);
  let routed = 0;
  // With it the router follows a page that has closed, and a dialog may have opened on the next one by then.
  history.go = (steps) => {
    routed += 1;
    go(steps);
  };

  let returning = false;
  window.addEventListener('popstate', (event) => {
    const goBack = open.at(-1);
    if (routed) routed -= 1;
    else if (returning || goBack) {
      event.stopImmediatePropagation(); // the page stays: the router hears neither of the step nor of its return
      returning = !returning;
      if (!returning) return;
      history.forward();
      goBack?.();
    }
  });
}
