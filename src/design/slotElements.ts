import { Children, Fragment, isValidElement, type ReactNode } from 'react';

/** The children one by one, those inside fragments too, without the empty ones; each has a key of its own. */
export function slotElements(children: ReactNode): ReactNode[] {
  return (
    Children.map(children, (child) =>
      isValidElement<{ children?: ReactNode }>(child) && child.type === Fragment
        ? slotElements(child.props.children)
        : child,
    ) ?? []
  );
}
