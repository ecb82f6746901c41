import { type Fiber, givenTo, nameOf, type Props, propsOf, styleOf, viewOf, within } from './fibers';
import type { View } from './phone/views';

type Sheet = {
  stylesheet: Record<string, { entries: [property: string, unknown][] }[]>;
  getStyles: (classes: string, props: Props, state: undefined, context: object) => { styles: Props };
};
type Attributes = Record<string, true | { process?: unknown }>;

/** Classes for the browser only, or those that the icons' package adds. */
const NOT_FOR_THE_PHONE = /^(web:|lucide)/;
/** Unused styles that uniwind adds to borders and gradients. */
const HARMLESS = /^border\w+Style$|^backgroundImage$/;
/** Only sets the colour of a ring that another class draws. */
const FOR_A_RING = /\bring-/;

/** Styles whose value is a length. They also accept a percentage. */
const SIZE = /^(min|max)?(width|height)$|^(top|right|bottom|left|inset|flexBasis)$|^(margin|padding)|gap$/i;
const SHARE = /^(auto|-?[\d.]+%)$/;
const TEXT_SIZE = /^(fontSize|lineHeight)$/;
/** The few values that some styles accept on a phone. */
const WORDS: Record<string, string[]> = {
  display: ['flex', 'none', 'contents'],
  position: ['absolute', 'relative', 'static'],
};
const OF_TEXT = /^(color|font[A-Z].*|lineHeight|letterSpacing|text[A-Z].*)$/;

/** A transform origin that is further away was misread. */
const FAR = 5000;

/** Reports styles and classes that have no effect on a phone. `load` returns a module of the running app. */
export function styleChecks(load: <Module>(file: string) => Module) {
  const sheet = () => load<{ UniwindStore: Sheet }>('node_modules/uniwind/src/core/native/store.ts').UniwindStore;
  const attributes = () =>
    load<{ default: Attributes }>('node_modules/react-native/Libraries/Components/View/ReactNativeStyleAttributes.js')
      .default;

  /** A class that only sets variables has no style. */
  const hasStyle = (name: string) =>
    sheet().stylesheet[name]?.some(({ entries }) =>
      entries.some(([key]) => !key.startsWith('--') || FOR_A_RING.test(name)),
    );

  const unstyled = (props: Props) =>
    Object.keys(props)
      .filter((name) => name.endsWith('lassName') && typeof props[name] === 'string')
      .flatMap((name) => (props[name] as string).split(/\s+/))
      .filter((one) => one && !NOT_FOR_THE_PHONE.test(one) && !hasStyle(one))
      .map((one) => `the class "${one}" has no style on a phone`);

  /** Reports a `className` that the component doesn't pass on to a view. */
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
        ? WORDS[key]?.includes(value as string) === false ||
          isNoLength(key, value) ||
          (name === 'RCTView' && OF_TEXT.test(key))
        : name.startsWith('RCT') && !HARMLESS.test(key);
      const dropped = typeof attribute === 'object' && attribute.process && isEmpty(props[key]);
      const misread = key === 'transformOrigin' && [props[key]].flat().some(isFar);
      const fate = unknown ? 'unknown to' : dropped ? 'dropped by' : misread && 'misread by';
      return fate ? [`the style ${key}: ${JSON.stringify(value)} is ${fate} a phone`] : [];
    });
  }

  return {
    /** Checks a view as soon as it is drawn. */
    ofView: (view: View) => [...unstyled(givenTo(view.fiber)), ...lost(view)],
    /** Checks an element of an app at rest, as its component may ignore its classes. */
    ofElement: (fiber: Fiber) => [...unstyled(propsOf(fiber)), ...ignored(fiber)],
  };
}

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === false || (value as { length?: number }).length === 0;

const isNoLength = (key: string, value: unknown) =>
  typeof value === 'string' && (TEXT_SIZE.test(key) || (SIZE.test(key) && !SHARE.test(value)));

const isFar = (part: unknown) => Math.abs(parseFloat(String(part))) > FAR;
