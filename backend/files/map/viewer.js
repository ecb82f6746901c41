import { drawScene, ringsOf } from './scene.js';
import { createView } from './view.js';

const NEAR = 22;
const STILL = 6;
const PIN_HEAD = 30;

const canvas = document.querySelector('canvas');
const view = createView();
const fingers = new Map();
/** What the app said last, of either kind. */
let drawn = null;
let traced = null;
/** The box that the view was moved to; the user goes on from there. */
let framed = null;
let grip = null;

const tell = (message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, '*');
};

function draw() {
  if (!drawn || !view.width) return;
  frame();
  const pen = canvas.getContext('2d');
  pen.setTransform(devicePixelRatio, 0, 0, devicePixelRatio, 0, 0);
  drawScene(pen, view, { drawn, traced });
}

function frame() {
  const wanted = JSON.stringify(drawn.bounds);
  if (wanted === framed) return;
  framed = wanted;
  const box = drawn.bounds ?? boxAround([...drawn.coverage.flatMap(ringsOf).flat(), ...drawn.marks]);
  if (box) view.frame(box);
}

function boxAround(points) {
  const longitudes = points.map(({ longitude }) => longitude);
  const latitudes = points.map(({ latitude }) => latitude);
  return (
    points.length > 0 && {
      west: Math.min(...longitudes),
      south: Math.min(...latitudes),
      east: Math.max(...longitudes),
      north: Math.max(...latitudes),
    }
  );
}

function listen({ data }) {
  if (typeof data !== 'string') return; // a browser's tools speak here as well
  const message = JSON.parse(data);
  if (message.type === 'viewer:draw') {
    drawn = message;
    Object.assign(view, { minZoom: message.minZoom, maxZoom: message.maxZoom });
  }
  if (message.type === 'viewer:trace') traced = message;
  draw();
}

function movePin(point) {
  drawn.pick = point;
  return { type: 'viewer:moved', point };
}

function trace(points) {
  traced.points = points;
  return { type: 'viewer:traced', points };
}

const isNear = (a, b) => Math.hypot(a.x - b.x, a.y - b.y) < NEAR;
const cornerAt = (spot) => traced.points.findIndex((point) => isNear(view.onScreen(point), spot));

/** What a finger that comes down here drags along: a corner, the pin, or else the map. */
function gripAt(spot) {
  const corner = traced ? cornerAt(spot) : -1;
  if (corner >= 0) return (to) => trace(traced.points.map((point, i) => (i === corner ? view.placeAt(to) : point)));
  const pin = drawn.draggable && drawn.pick && view.onScreen(drawn.pick);
  if (pin && isNear({ x: pin.x, y: pin.y - PIN_HEAD / 2 }, spot))
    return (to) => movePin(view.placeAt({ x: to.x + pin.x - spot.x, y: to.y + pin.y - spot.y }));
  return null;
}

function tap(spot) {
  if (traced?.tracing) {
    const { points } = traced;
    const corner = cornerAt(spot);
    if (corner < 0) tell(trace([...points, view.placeAt(spot)]));
    else if (corner === 0 && points.length > 2) tell({ type: 'viewer:closed' });
    else tell(trace(points.filter((_, i) => i !== corner)));
  } else if (drawn.draggable) tell(movePin(view.placeAt(spot)));
}

canvas.addEventListener('pointerdown', ({ pointerId, offsetX: x, offsetY: y }) => {
  if (!drawn) return;
  canvas.setPointerCapture(pointerId);
  fingers.set(pointerId, { x, y });
  grip = fingers.size === 1 ? { from: { x, y }, drag: gripAt({ x, y }), moved: false } : { moved: true };
});

canvas.addEventListener('pointermove', ({ pointerId, offsetX: x, offsetY: y }) => {
  const before = fingers.get(pointerId);
  if (!before) return;
  fingers.set(pointerId, { x, y });
  if (fingers.size === 2) {
    const other = [...fingers].find(([id]) => id !== pointerId)[1];
    const apart = (finger) => Math.hypot(finger.x - other.x, finger.y - other.y);
    view.pan((x - before.x) / 2, (y - before.y) / 2);
    view.zoomAt({ x: (x + other.x) / 2, y: (y + other.y) / 2 }, Math.log2(apart({ x, y }) / apart(before)));
  } else if (grip.moved || Math.hypot(x - grip.from.x, y - grip.from.y) > STILL) {
    grip.moved = true;
    if (grip.drag) grip.news = grip.drag({ x, y });
    else view.pan(x - before.x, y - before.y);
  }
  draw();
});

canvas.addEventListener('pointerup', ({ pointerId, offsetX: x, offsetY: y }) => {
  if (!fingers.delete(pointerId) || fingers.size) return;
  if (!grip.moved) tap({ x, y });
  else if (grip.news) tell(grip.news);
  draw();
});
canvas.addEventListener('pointercancel', ({ pointerId }) => fingers.delete(pointerId));

canvas.addEventListener(
  'wheel',
  (event) => {
    event.preventDefault();
    view.zoomAt({ x: event.offsetX, y: event.offsetY }, -event.deltaY / 300);
    draw();
  },
  { passive: false },
);

new ResizeObserver(() => {
  Object.assign(view, { width: canvas.clientWidth, height: canvas.clientHeight });
  canvas.width = view.width * devicePixelRatio;
  canvas.height = view.height * devicePixelRatio;
  if (!view.wandered) framed = null;
  draw();
}).observe(canvas);

// A frame gets its messages at the window, a web view on Android at the document.
window.addEventListener('message', listen);
document.addEventListener('message', listen);
tell({ type: 'viewer:ready' });
