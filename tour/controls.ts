import { es } from '../src/texts/es';
import { childrenOf, type Fiber, nameOf, type Props, propsOf, textsIn, viewOf } from './fibers';
import { SCREEN } from './phone/standIn';
import type { Phone } from './phone/startPhone';
import { CONTENT_HEIGHT, type View } from './phone/views';

/** Something on the screen that can be touched. */
export type Control = {
  /** Stays the same when the page is drawn again. */
  id: string;
  /** Controls that differ only in their record have the same kind, such as the rows of a list. */
  kind: string;
  action: 'press' | 'hold' | 'flip' | 'pull' | 'scroll' | 'type';
  label: string;
  /** Whether it closes its dialog, judging by its label. */
  closes: boolean;
  use: () => void;
};

/** What the search knows about an element from its ancestors. */
type Place = {
  path: string;
  keys: string;
  covered: boolean;
  inTabBar?: boolean;
  /** The path of the dialog that contains it. */
  dialog?: string;
  /** The `onLongPress` of the button around it. */
  holds?: unknown;
};

const CLOSING: string[] = [es.common.close, es.common.cancel, es.common.back];
const OWN_TEXTS = new Set(leavesOf(es));

const TYPED: Record<string, string> = {
  'email-address': 'prueba@varelo.test',
  'phone-pad': '0991234567',
  'number-pad': '12',
  numeric: '12',
  'decimal-pad': '12.50',
};

/** The controls within reach, in reading order, and the number of visible error messages. */
export function reachable(phone: Phone) {
  const sight = {
    controls: [] as Control[],
    tabs: [] as Control[],
    refusals: 0,
    dialog: undefined as string | undefined,
    isCovered: true,
  };

  function note(fiber: Fiber, view: View, { path, keys, inTabBar, dialog, holds }: Place) {
    const props = propsOf(fiber);
    sight.dialog ??= dialog;
    if (props.accessibilityLiveRegion === 'polite') sight.refusals++;
    for (const [action, use] of actionsOf(phone, view, props, holds)) {
      const label = labelOf(fiber);
      const kind = `${action} ${path} ${OWN_TEXTS.has(label) ? label : ''}`;
      const control = { id: kind + keys, kind, action, label, closes: !!dialog && CLOSING.includes(label), use };
      // A dialog's backdrop and a page's back button are left out: they do the same as the back key.
      const leaves = dialog ? props.accessible === false || action === 'scroll' : label === es.common.back;
      if (inTabBar) sight.tabs.push(control);
      else if (!leaves) sight.controls.push(control);
    }
  }

  function search(fiber: Fiber, around: Place) {
    if (isGalleryBar(fiber)) return;
    const place = placeOf(fiber, around);
    const view = viewOf(fiber);
    if (view && !place.covered) note(fiber, view, place);
    if (!place.covered && (place.dialog || ['RNSScreen', 'CrashScreen'].includes(nameOf(fiber))))
      sight.isCovered = false;
    for (const child of childrenOf(fiber)) search(child, place);
  }

  const root = phone.root();
  if (root) search(root, { path: '', keys: '', covered: false });
  return sight;
}

function placeOf(fiber: Fiber, around: Place): Place {
  const props = propsOf(fiber);
  const view = viewOf(fiber);
  const place = {
    ...around,
    path: `${around.path}/${fiber.key === null ? fiber.index : ''}`,
    keys: around.keys + (fiber.key ?? ''),
    covered: around.covered || props['aria-hidden'] === true || (!!view && isOutOfReach(view)),
  };
  const name = nameOf(fiber);
  // Cards of the same component have the same kind, in whatever list they are.
  if (/\wCard$/.test(name) && place.keys) return { ...place, path: name, keys: place.path + place.keys };
  switch (name) {
    case 'Route': // the router's (or an icon): above it, keys change with every visit
      return props.node ? { ...place, path: (props.node as { route: string }).route, keys: '' } : place;
    case 'Overlay': // it is part of the screen that it covers
      return { ...place, covered: false };
    case 'Modal':
      return { ...place, dialog: place.path };
    case 'TabBar':
      return { ...place, inTabBar: true };
    case 'Pressable':
      return { ...place, holds: props.onLongPress };
    default:
      return place;
  }
}

/** It is on every section of the gallery and links to all of them. */
const isGalleryBar = (fiber: Fiber) =>
  nameOf(fiber) === 'Bar' && !!fiber._debugOwner && nameOf(fiber._debugOwner) === 'GalleryScreen';

const isOutOfReach = ({ props }: View) =>
  props.display === 'none' || props.pointerEvents === 'none' || props.activityState === 0;

function actionsOf({ emit }: Phone, view: View, props: Props, holds: unknown): [Control['action'], () => void][] {
  const { disabled } = (props.accessibilityState ?? {}) as { disabled?: boolean };
  if (disabled || props.enabled === false || props.editable === false) return [];
  switch (view.name) {
    case 'AndroidTextInput':
      return [['type', () => type(emit, view, props)]];
    case 'AndroidSwitch':
      return [['flip', () => emit(view, 'topChange', { value: !props.on })]];
    case 'AndroidSwipeRefreshLayout':
      return [['pull', () => emit(view, 'topRefresh')]];
    case 'RCTScrollView':
      return [['scroll', () => emit(view, 'topScroll', AT_THE_END)]];
  }
  if (!props.onClick) return [];
  const press = () => emit(view, 'topClick');
  if (typeof holds !== 'function') return [['press', press]];
  return [
    ['press', press],
    ['hold', () => holds({ nativeEvent: { pageX: 0, pageY: 0 } })],
  ];
}

const AT_THE_END = {
  contentOffset: { x: 0, y: CONTENT_HEIGHT - SCREEN.height },
  contentSize: { width: SCREEN.width, height: CONTENT_HEIGHT },
  layoutMeasurement: SCREEN,
  velocity: { x: 0, y: 0 },
};

function type(emit: Phone['emit'], view: View, { keyboardType, maxLength, mostRecentEventCount }: Props) {
  const text = (TYPED[String(keyboardType)] ?? 'Una prueba de 2026').slice(0, maxLength as number | undefined);
  emit(view, 'topFocus');
  emit(view, 'topChange', { text, eventCount: Number(mostRecentEventCount ?? 0) + 1 });
  emit(view, 'topBlur');
}

function labelOf(fiber: Fiber) {
  const { accessibilityLabel, placeholder, onClick } = propsOf(fiber);
  return String((accessibilityLabel ?? placeholder ?? (onClick && textsIn(fiber)[0]) ?? '') as string);
}

function leavesOf(texts: object): string[] {
  return Object.values(texts).flatMap((one: string | object) => (typeof one === 'string' ? [one] : leavesOf(one)));
}
