import { Children, Fragment, isValidElement, type ReactNode } from 'react';

/** The children one by one, those inside fragments too, without the empty ones. */
export function slotElements(children: ReactNode): ReactNode[] {
  return Children.toArray(children).flatMap((child) =>
    isValidElement<{ children?: ReactNode }>(child) && child.type === Fragment
      ? slotElements(child.props.children)
      : [child],
  );
}
