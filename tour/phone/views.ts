/*
 * Takes the place of React Native's Fabric renderer without drawing anything. React creates and
 * clones views, which gather in `changed` until `completeRoot` ends the commit, tells them their
 * layout and passes them to `onDrawn`. Parents don't record their children, so the tree has to be
 * read from the fibers. Events go the other way, from `emit` to the handler that React registers.
 */
import { type Fiber, type Props, textsIn } from '../fibers';
import { type Device, INSETS, nothing, SCREEN } from './standIn';

/** A view as Android gets it: React Native has parsed its props and merged the style into them. */
export type View = { tag: number; name: string; props: Props; fiber: Fiber };

type Tell = (...values: number[]) => void;
type Dispatch = (fiber: Fiber, name: string, event: object) => void;

const ROOT_TAG = 1;
const USUAL_HEIGHT = 120;
/** Longer than the screen, so that the end is only reached by scrolling. */
export const CONTENT_HEIGHT = 3000;

/** There is no layout: a view has the size in its style, or a default one. */
function sizeOf({ props = {}, name }: Partial<View>) {
  // A height in numbers wins. Without one, a scroll view or a view with `flex: 1` gets 844 and any
  // other 120, also when the height is a string such as "50%".
  const fills = name === 'RCTScrollView' || props.flex === 1;
  return {
    width: typeof props.width === 'number' ? props.width : SCREEN.width,
    height: typeof props.height === 'number' ? props.height : fills ? SCREEN.height : USUAL_HEIGHT,
  };
}
/**
 * Every view lies at the origin, so a plain one gives 0, 0, 390, 120.
 */
const boxOf = (view: View) => [0, 0, sizeOf(view).width, sizeOf(view).height];

export const measuring = {
  measure: (view: View, tell: Tell) => tell(...boxOf(view), 0, 0),
  measureInWindow: (view: View, tell: Tell) => tell(...boxOf(view)),
  // The third argument is the callback for failure, which isn't used because measuring can't fail
  // here.
  measureLayout: (view: View, _: View, __: Tell, tell: Tell) => tell(...boxOf(view)),
  getBoundingClientRect: boxOf,
};

/** Stands in for the native renderer. `onDrawn` is called with each new or changed view. */
export function createViews({ clock, guarded, onScreenReader }: Device, onDrawn: (view: View) => void) {
  let dispatch: Dispatch;
  let top: View | undefined;
  let changed: View[] = [];
  let commits = 0;

  // React must have registered its handler by now. Otherwise the call throws inside `guarded` and
  // is reported.
  const emit = (view: View, name: string, event: object = {}) =>
    guarded(() => dispatch(view.fiber, name, { target: view.tag, ...event }));

  function createNode(tag: number, name: string, _: number, props: Props | null, fiber: Fiber) {
    const view = { tag, name, props: props ?? {}, fiber };
    changed.push(view);
    return view;
  }

  function withProps(view: View, props: Props) {
    // React passes only the props that changed, so they are laid over the old ones. The old view
    // stays as it was, since it may still be on the screen.
    const clone = { ...view, props: { ...view.props, ...props } };
    changed.push(clone);
    return clone;
  }

  const announced = new Set<number>();
  function announce(view: View) {
    const isSafeArea = view.name === 'RNCSafeAreaProvider';
    // Clones share their tag, so a view is told its layout once. One without `onLayout` isn't
    // marked, and is still told if it gets the prop later.
    if (announced.has(view.tag) || !(isSafeArea || view.props.onLayout)) return;
    announced.add(view.tag);
    // The content is the scroll view's child or grandchild. Its 3000 against the 844 of the scroll
    // view leaves something to scroll.
    const isContent =
      view.fiber.return?.type === 'RCTScrollView' || view.fiber.return?.return?.type === 'RCTScrollView';
    const layout = { x: 0, y: 0, ...sizeOf(view), ...(isContent && { height: CONTENT_HEIGHT }) };
    // The timer lets React finish its commit before the event arrives.
    clock.after(() =>
      isSafeArea
        ? emit(view, 'topInsetsChange', { insets: INSETS, frame: SCREEN })
        : emit(view, 'topLayout', { layout }),
    );
  }

  // Commits of all roots are counted, but only the main root sets `top`, which becomes undefined
  // when that root is emptied.
  function completeRoot(tag: number, children: View[]) {
    if (tag === ROOT_TAG) top = children[0];
    commits++;
    changed.forEach(announce);
    changed.forEach(onDrawn);
    changed = [];
  }

  const nativeFabricUIManager = {
    ...measuring,
    createNode,
    // Children aren't stored, so the same view will do. It isn't added to `changed` and so isn't
    // checked again.
    cloneNodeWithNewChildren: (view: View) => view,
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildrenAndProps: withProps,
    appendChild: nothing,
    // React fills this array through `appendChildToSet` and hands it to `completeRoot`.
    createChildSet: () => [],
    appendChildToSet: (set: View[], child: View) => set.push(child),
    completeRoot,
    registerEventHandler: (handler: Dispatch) => (dispatch = handler),
    dispatchCommand: nothing,
    setNativeProps: nothing,
    // A label replaces the texts inside the view, even if it is empty.
    sendAccessibilityEvent: ({ props, fiber }: View) =>
      onScreenReader(
        typeof props.accessibilityLabel === 'string' ? props.accessibilityLabel : textsIn(fiber).join(' '),
      ),
    setIsJSResponder: nothing,
    findShadowNodeByTag_DEPRECATED: () => ({}),
    // Equals `unstable_DefaultEventPriority` below, so no update counts as coming from a discrete
    // event.
    unstable_getCurrentEventPriority: () => 0,
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
  };

  return {
    emit,
    commits: () => commits,
    top: () => top,
    launch: { rootTag: ROOT_TAG, initialProps: {}, fabric: true },
    globals: {
      nativeFabricUIManager,
      __nativeComponentRegistry__hasComponent: () => true,
      RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [], LazyViewManagersEnabled: true }),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {}, Commands: {} }),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    },
  };
}
