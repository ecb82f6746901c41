import { type Fiber, givenTo, nameOf, type Props, propsOf, styleOf, viewOf, within } from './fibers';
import type { View } from './phone/views';

type Sheet = {
  stylesheet: Record<string, { entries: [property: string, unknown][] }[]>;
  getStyles: (classes: string, props: Props, state: undefined, context: object) => { styles: Props };
};
type Attributes = Record<string, true | { process?: unknown }>;

/** Meant for the browser alone, or put on its icons by their package. */
const NOT_FOR_THE_PHONE = /^(web:|lucide)/;
/** What uniwind adds to borders and gradients beside the style that counts. */
const HARMLESS = /^border\w+Style$|^backgroundImage$/;
/** Colours a ring that another class draws. */
const FOR_A_RING = /\bring-/;

/** Lengths may be numbers, and these also a share of what is around them. */
const SIZE = /^(min|max)?(width|height)$|^(top|right|bottom|left|inset|flexBasis)$|^(margin|padding)|gap$/i;
const SHARE = /^(auto|-?[\d.]+%)$/;
const TEXT_SIZE = /^(fontSize|lineHeight)$/;
/** The few words that some styles take, where a browser has more. */
const WORDS: Record<string, string[]> = {
  display: ['flex', 'none', 'contents'],
  position: ['absolute', 'relative', 'static'],
};
const OF_TEXT = /^(color|font[A-Z].*|lineHeight|letterSpacing|text[A-Z].*)$/;

/** No origin lies so far from its view, unless it was misread. */
const FAR = 5000;

/** Tells what of a style or class would get lost on a phone; `load` gives a module of the running app. */
export function styleChecks(load: <Module>(file: string) => Module) {
  const sheet = () => load<{ UniwindStore: Sheet }>('node_modules/uniwind/src/core/native/store.ts').UniwindStore;
  const attributes = () =>
    load<{ default: Attributes }>('node_modules/react-native/Libraries/Components/View/ReactNativeStyleAttributes.js')
      .default;

  /** A class may also leave nothing but variables, which no style reads. */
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
    /** For every view that is drawn, however briefly. */
    ofView: (view: View) => [...unstyled(givenTo(view.fiber)), ...lost(view)],
    /** For every element of an app at rest, since a component may swallow its classes. */
    ofElement: (fiber: Fiber) => [...unstyled(propsOf(fiber)), ...ignored(fiber)],
  };
}

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === false || (value as { length?: number }).length === 0;

const isNoLength = (key: string, value: unknown) =>
  typeof value === 'string' && (TEXT_SIZE.test(key) || (SIZE.test(key) && !SHARE.test(value)));

const isFar = (part: unknown) => Math.abs(parseFloat(String(part))) > FAR;
