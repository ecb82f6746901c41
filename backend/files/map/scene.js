import { drawTown } from './town.js';

/** What the app asked for, from the ground up to the pin. */
export function drawScene(pen, view, { drawn, traced }) {
  const paintOf = (id) => drawn.style.layers.find((layer) => layer.id === id).paint;
  const text = paintOf('place-label');

  pen.fillStyle = paintOf('ground')['background-color'];
  pen.fillRect(0, 0, view.width, view.height);
  drawTown(pen, view, paintOf);
  for (const ring of drawn.coverage.flatMap(ringsOf)) paint(pen, view, ring, drawn.coverageLayers);

  if (drawn.path.length) {
    outline(pen, view, [drawn.path]);
    stroke(pen, 9, drawn.ring);
    stroke(pen, 5, drawn.pin);
  }
  if (traced?.points.length) drawSketch(pen, view, traced);
  for (const mark of drawn.marks) drawMark(pen, view.onScreen(mark), mark, drawn, text);
  if (drawn.pick) drawPin(pen, view.onScreen(drawn.pick), drawn);
}

/** The rings of a GeoJSON geometry, as lists of points. */
export function ringsOf(shape) {
  const { type, coordinates } = JSON.parse(shape);
  const rings = type === 'MultiPolygon' ? coordinates.flat() : coordinates;
  return rings.map((ring) => ring.map(([longitude, latitude]) => ({ longitude, latitude })));
}

function outline(pen, view, lines) {
  pen.beginPath();
  for (const points of lines)
    points.forEach((point, i) => {
      const { x, y } = view.onScreen(point);
      if (i) pen.lineTo(x, y);
      else pen.moveTo(x, y);
    });
}

function stroke(pen, width, color, dashes = []) {
  pen.setLineDash(dashes.map((length) => length * width));
  pen.lineWidth = width;
  pen.strokeStyle = color;
  pen.stroke();
  pen.setLineDash([]);
}

/** A ring in the fills and lines that the app sent with it. */
function paint(pen, view, ring, layers) {
  outline(pen, view, [ring]);
  for (const { type, paint: look } of layers) {
    if (type === 'line') stroke(pen, look['line-width'], look['line-color'], look['line-dasharray']);
    else {
      pen.fillStyle = look['fill-color'];
      pen.fill('evenodd');
    }
  }
}

function drawSketch(pen, view, { points, sketchLayers, pin, ring }) {
  paint(pen, view, [...points, points[0]], sketchLayers);
  for (const [i, point] of points.entries()) dot(pen, view.onScreen(point), i ? 7 : 9, i ? ring : pin, i ? pin : ring);
}

function dot(pen, { x, y }, radius, fill, edge) {
  pen.beginPath();
  pen.arc(x, y, radius, 0, 2 * Math.PI);
  pen.fillStyle = fill;
  pen.fill();
  stroke(pen, 3, edge);
}

function drawMark(pen, at, { label, tone }, { pin, ring }, text) {
  dot(pen, at, 9, tone ?? pin, ring);
  pen.font = '600 13px system-ui, sans-serif';
  pen.textAlign = 'center';
  pen.lineWidth = 4;
  pen.strokeStyle = text['text-halo-color'];
  // The label of a mark that is in view moves aside rather than being cut at the edge.
  const half = pen.measureText(label).width / 2 + 6;
  const width = pen.canvas.clientWidth;
  const x = at.x < 0 || at.x > width ? at.x : Math.max(half, Math.min(at.x, width - half));
  pen.strokeText(label, x, at.y + 27);
  pen.fillStyle = text['text-color'];
  pen.fillText(label, x, at.y + 27);
}

/** A drop whose tip is on the place. */
function drawPin(pen, { x, y }, { pin, ring }) {
  pen.beginPath();
  pen.arc(x, y - 30, 14, 0.8 * Math.PI, 2.2 * Math.PI);
  pen.lineTo(x, y);
  pen.closePath();
  pen.fillStyle = pin;
  pen.shadowColor = '#0006';
  pen.shadowBlur = 8;
  pen.shadowOffsetY = 3;
  pen.fill();
  pen.shadowColor = 'transparent';
  stroke(pen, 2.5, ring);
  pen.beginPath();
  pen.arc(x, y - 30, 5, 0, 2 * Math.PI);
  pen.fillStyle = ring;
  pen.fill();
}
