import type { View } from './phone/views';

export type Props = Record<string, unknown>;

type Component = { name?: string; displayName?: string; type?: Component; render?: Component };

/** The fields of React's fibers that the tour uses. */
export type Fiber = {
  tag: number;
  key: string | null;
  index: number;
  /** A string for a native view. */
  type: string | Component | null;
  memoizedProps: Props | string | null;
  memoizedState: unknown;
  stateNode: { node?: View; canonical?: { currentProps: Props }; current?: Fiber } | null;
  return: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  /** The component that created the element. */
  _debugOwner?: Fiber | null;
};

const OFFSCREEN = 22;

export const propsOf = ({ memoizedProps }: Fiber) => (typeof memoizedProps === 'object' && memoizedProps) || {};

export const viewOf = ({ type, stateNode }: Fiber) => (typeof type === 'string' ? stateNode?.node : undefined);

/** The props of a native view before React Native parses them. */
export const givenTo = ({ stateNode }: Fiber) => stateNode?.canonical?.currentProps ?? {};

export const styleOf = (fiber: Fiber): Props => Object.assign({}, ...[givenTo(fiber).style].flat(9));

/** A component's function, also inside `memo` or `forwardRef`. */
export const functionOf = ({ type }: Fiber) =>
  typeof type === 'string' || !type ? undefined : (type.type ?? type.render ?? type);

export const nameOf = (fiber: Fiber) => (typeof fiber.type === 'string' ? fiber.type : (functionOf(fiber)?.name ?? ''));

/** The root of the current tree. */
export function rootOf(fiber: Fiber): Fiber {
  return fiber.return ? rootOf(fiber.return) : (fiber.stateNode?.current ?? fiber);
}

export function childrenOf(fiber: Fiber) {
  const children: Fiber[] = [];
  const suspended = fiber.tag === OFFSCREEN && fiber.memoizedState !== null;
  if (!suspended) for (let child = fiber.child; child; child = child.sibling) children.push(child);
  return children;
}

/** A fiber and its descendants, in reading order. */
export function within(fiber: Fiber, all: Fiber[] = []) {
  all.push(fiber);
  for (const child of childrenOf(fiber)) within(child, all);
  return all;
}

export const textsIn = (fiber: Fiber) =>
  within(fiber).flatMap(({ memoizedProps }) => (typeof memoizedProps === 'string' ? [memoizedProps] : []));
