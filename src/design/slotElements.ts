import { Children, Fragment, isValidElement, type ReactNode } from 'react';

/** A flat list of the children, also of those in fragments, without empty ones. Each has its own key. */
export function slotElements(children: ReactNode): ReactNode[] {
  return (
    Children.map(children, (child) =>
      isValidElement<{ children?: ReactNode }>(child) && child.type === Fragment
        ? slotElements(child.props.children)
        : child,
    ) ?? []
  );
}
