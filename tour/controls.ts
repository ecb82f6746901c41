import { es } from '../src/texts/es';
import { childrenOf, type Fiber, nameOf, type Props, propsOf, textsIn, viewOf } from './fibers';
import { SCREEN } from './phone/standIn';
import type { Phone } from './phone/startPhone';
import { CONTENT_HEIGHT, type View } from './phone/views';

/** Something that a finger can reach. */
export type Control = {
  /** The same whenever the page is drawn. */
  id: string;
  /** Shared by what only its record tells apart, like the rows of a list. */
  kind: string;
  action: 'press' | 'hold' | 'flip' | 'pull' | 'scroll' | 'type';
  label: string;
  /** It closes or goes back, as the back key does. */
  leaves: boolean;
  inTabBar: boolean;
  inDialog: boolean;
  use: () => void;
};

type Place = Pick<Control, 'inTabBar' | 'inDialog'> & { path: string; keys: string; holds?: unknown };

const LEAVING: string[] = [es.common.close, es.common.cancel, es.common.back];
const OWN_TEXTS = new Set(leavesOf(es));

const TYPED: Record<string, string> = {
  'email-address': 'prueba@varelo.test',
  'phone-pad': '0991234567',
  'number-pad': '12',
  numeric: '12',
  'decimal-pad': '12.50',
};

/** The controls in reach, in reading order, and how many refusals of fields or forms stand among them. */
export function reachable(phone: Phone) {
  const controls: Control[] = [];
  let refusals = 0;

  function search(fiber: Fiber, around: Place) {
    const props = propsOf(fiber);
    const view = viewOf(fiber);
    if (props['aria-hidden'] === true || (view && isOutOfReach(view))) return;
    const name = nameOf(fiber);
    const place = {
      path: `${around.path}/${fiber.key === null ? fiber.index : ''}`,
      keys: around.keys + (fiber.key ?? ''),
      inTabBar: around.inTabBar || name === 'TabBar',
      inDialog: around.inDialog || name === 'Modal',
      holds: name === 'Pressable' ? props.onLongPress : around.holds,
    };
    // Above a page the router makes up its keys.
    if (name === 'Page') Object.assign(place, { path: props.at, keys: '' });
    if (name === 'FieldError' && fiber.child) refusals++;
    if (view)
      for (const [action, use] of actionsOf(phone, view, props, place.holds)) {
        const label = labelOf(fiber);
        const kind = `${action} ${place.path} ${OWN_TEXTS.has(label) ? label : ''}`;
        const leaves = LEAVING.includes(label) || props.accessible === false;
        controls.push({ ...place, id: kind + place.keys, kind, action, label, leaves, use });
      }
    for (const child of childrenOf(fiber)) search(child, place);
  }

  const root = phone.root();
  if (root) search(root, { path: '', keys: '', inTabBar: false, inDialog: false });
  return { controls, refusals };
}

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
