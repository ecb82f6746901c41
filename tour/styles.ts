import { type Fiber, nameOf, type Props, propsOf, viewOf, within } from './fibers';
import type { View } from './phone/views';

type Sheet = {
  stylesheet: Record<string, unknown>;
  getStyles: (classes: string, props: Props, state: undefined, context: object) => { styles: Props };
};
type Attributes = Record<string, true | { process?: unknown }>;

/** Meant for the browser alone, or put on its icons by their package. */
const NOT_FOR_THE_PHONE = /^(web:|lucide)/;
/** What uniwind adds to borders and gradients beside the style that counts. */
const HARMLESS = /^border\w+Style$|^backgroundImage$/;
/** No origin lies so far from its view, unless it was misread. */
const FAR = 5000;

/** Tells what of a style or class would get lost on a phone; `load` gives a module of the running app. */
export function styleChecks(load: <Module>(file: string) => Module) {
  const sheet = () => load<{ UniwindStore: Sheet }>('node_modules/uniwind/src/core/native/store.ts').UniwindStore;
  const attributes = () =>
    load<{ default: Attributes }>('node_modules/react-native/Libraries/Components/View/ReactNativeStyleAttributes.js')
      .default;

  const unstyled = (props: Props) =>
    Object.keys(props)
      .filter((name) => name.endsWith('lassName') && typeof props[name] === 'string')
      .flatMap((name) => (props[name] as string).split(/\s+/))
      .filter((one) => one && !NOT_FOR_THE_PHONE.test(one) && !(one in sheet().stylesheet))
      .map((one) => `the class "${one}" has no style on a phone`);

  /** The views that an element draws show nothing of its classes. */
  function ignored(fiber: Fiber) {
    const props = propsOf(fiber);
    if (typeof props.className !== 'string') return [];
    const context = { scopedTheme: null, variables: null, rtl: null };
    const wanted = Object.keys(sheet().getStyles(props.className, props, undefined, context).styles);
    const shows = (one: Fiber) => viewOf(one) && wanted.some((key) => key in styleOf(one));
    if (wanted.length === 0 || shows(fiber)) return [];
    const views = within(fiber).filter(viewOf);
    if (views.length === 0 || views.some(shows)) return [];
    return [`className="${props.className}" is ignored by ${nameOf(views[0]!)}`];
  }

  function lost({ name, props, fiber }: View) {
    const known = attributes();
    return Object.entries(styleOf(fiber)).flatMap(([key, value]) => {
      if (isEmpty(value)) return [];
      const attribute = known[key];
      const unknown = attribute
        ? key === 'display' && !['flex', 'none', 'contents'].includes(value as string)
        : name.startsWith('RCT') && !HARMLESS.test(key);
      const dropped = typeof attribute === 'object' && attribute.process && isEmpty(props[key]);
      const misread = key === 'transformOrigin' && [props[key]].flat().some(isFar);
      const fate = unknown ? 'unknown to' : dropped ? 'dropped by' : misread && 'misread by';
      return fate ? [`the style ${key}: ${JSON.stringify(value)} is ${fate} a phone`] : [];
    });
  }

  return {
    /** For every view that is drawn, however briefly. */
    ofView: (view: View) => [...unstyled(givenTo(view.fiber)), ...lost(view)],
    /** For every element of an app at rest, since a component may swallow its classes. */
    ofElement: (fiber: Fiber) => [...unstyled(propsOf(fiber)), ...ignored(fiber)],
  };
}

const givenTo = ({ stateNode }: Fiber) => stateNode?.canonical?.currentProps ?? {};

const styleOf = (fiber: Fiber): Props => Object.assign({}, ...[givenTo(fiber).style].flat(9));

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === false || (value as { length?: number }).length === 0;

const isFar = (part: unknown) => Math.abs(parseFloat(String(part))) > FAR;
