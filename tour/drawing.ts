import { type Fiber, givenTo, nameOf, styleOf } from './fibers';
import type { View } from './phone/views';

const PICTURE = /Image/;
const SCHEME = /^[a-z][\w+.-]*:/i;
/** The styles that give a picture its height before it is loaded. */
const HEIGHTS = ['height', 'minHeight', 'aspectRatio', 'flex', 'flexGrow', 'flexBasis', 'inset'];
/** A dialog is part of its page's tree, but scrolls by itself. */
const APART = /Modal|Portal/;

/** Reports pictures that a phone wouldn't show, and faults of scrolling views. */
export const drawingFaults = (view: View) => [...unseen(view), ...scrolling(view)];

function unseen({ name, fiber }: View) {
  if (!PICTURE.test(name)) return [];
  const style = styleOf(fiber);
  const { source, src } = givenTo(fiber);
  const isSized =
    HEIGHTS.some((key) => style[key] !== undefined) || (style.top !== undefined && style.bottom !== undefined);
  const addresses = [source, src].flat().flatMap((one) => (one as { uri?: string } | undefined)?.uri ?? []);
  const relative = addresses.filter((uri) => uri && !SCHEME.test(uri));
  return [
    ...(isSized ? [] : ['a picture without a height is not seen on a phone']),
    ...relative.map((uri) => `a phone finds no picture at "${uri}", an address without a host`),
  ];
}

function scrolling({ name, fiber }: View) {
  if (!name.endsWith('ScrollView')) return [];
  const hears = givenTo(fiber).keyboardShouldPersistTaps === 'handled';
  return [
    ...(hears ? [] : ['while the keyboard is up, a view that scrolls takes the first tap for itself']),
    ...(isTrappedList(fiber) ? ['a list lies in a view that scrolls the same way, and draws all its rows'] : []),
  ];
}

function isTrappedList({ type, return: parent }: Fiber) {
  let isList = false;
  for (let outer = parent; outer && !APART.test(nameOf(outer)); outer = outer.return) {
    isList ||= nameOf(outer) === 'RecyclerViewComponent';
    if (isList && outer.type === type) return true;
  }
  return false;
}
