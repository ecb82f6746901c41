// An invented town for development, as no map data is at hand: streets in blocks, houses, parks and a river.

const CENTRE = { longitude: -78.15, latitude: -3 };
const METRES_A_DEGREE = 111_320;
const TURN = 0.2;
const BLOCK = 110;
/** Blocks from the middle to the edge. */
const REACH = 44;
/** Avenues of which one in so many leaves the town. */
const OUTWARD = 24;

/** The same number between 0 and 1 for the same block, every time. */
const chance = (column, row, salt) => {
  const value = Math.sin(column * 127.1 + row * 311.7 + salt * 74.7) * 43758.5453;
  return value - Math.floor(value);
};

/** A place so many metres along and across the streets from the middle of the town. */
const placeAt = (along, across) => ({
  longitude: CENTRE.longitude + (along * Math.cos(TURN) - across * Math.sin(TURN)) / METRES_A_DEGREE,
  latitude: CENTRE.latitude + (along * Math.sin(TURN) + across * Math.cos(TURN)) / METRES_A_DEGREE,
});

const RIVER = Array.from({ length: 600 }, (_, i) => {
  const along = (i - 300) * 200;
  return [along, 1900 + 500 * Math.sin(along / 1700) + 160 * Math.sin(along / 500)];
});

export function drawTown(pen, view, paintOf) {
  const at = (along, across) => view.onScreen(placeAt(along, across));
  const metre = Math.hypot(at(1000, 0).x - at(0, 0).x, at(1000, 0).y - at(0, 0).y) / 1000;
  const ground = paintOf('ground')['background-color'];

  const line = (points, width, color) => {
    pen.beginPath();
    for (const { x, y } of points) pen.lineTo(x, y);
    pen.lineWidth = width;
    pen.strokeStyle = color;
    pen.stroke();
  };
  const fill = (column, row, [left, top, right, bottom], color) => {
    const corner = (x, y) => at((column + x) * BLOCK, (row + y) * BLOCK);
    pen.beginPath();
    for (const { x, y } of [corner(left, top), corner(right, top), corner(right, bottom), corner(left, bottom)])
      pen.lineTo(x, y);
    pen.fillStyle = color;
    pen.fill();
  };
  /** Every so many blocks a street in either direction, as long as the round town is wide there. */
  const streets = (every, metres, least, layer) => {
    const width = Math.max(least, metres * metre);
    const color = paintOf(layer)['line-color'];
    for (let n = -REACH; n <= REACH; n++) {
      if (n % every) continue;
      const end = (n % OUTWARD || every === 1 ? Math.sqrt(REACH ** 2 - n ** 2) : 10 * REACH) * BLOCK;
      line([at(n * BLOCK, -end), at(n * BLOCK, end)], width, color);
      line([at(-end, n * BLOCK), at(end, n * BLOCK)], width, color);
    }
  };

  pen.lineCap = 'round';
  pen.lineJoin = 'round';
  const blocks = seenBlocks(view, at, BLOCK * metre);
  if (view.zoom > 15) {
    const color = paintOf('building')['fill-color'];
    for (const [column, row] of blocks) for (const box of housesOf(column, row)) fill(column, row, box, color);
  }
  if (view.zoom > 12.3) streets(1, 9, 0.5, 'road-minor');
  for (const [column, row] of blocks) {
    if (column % 4 || row % 4 || chance(column, row, 1) < 0.9) continue;
    const side = chance(column, row, 2) < 0.5 ? 2 : 4;
    for (const color of [ground, paintOf('park')['fill-color']]) fill(column, row, [0, 0, side, side], color);
  }
  const river = RIVER.map(([along, across]) => at(along, across));
  for (const color of [ground, paintOf('water')['fill-color']]) line(river, Math.max(1.5, 70 * metre), color);
  streets(4, 15, 0.8, 'road-medium');
  streets(12, 24, 1.6, 'road-major');
}

/** Those in town of which something can be seen. */
function seenBlocks(view, at, side) {
  const blocks = [];
  const margin = 4 * side;
  for (let column = -REACH; column < REACH; column++)
    for (let row = -REACH; row < REACH; row++) {
      if (Math.hypot(column, row) > REACH - 3) continue;
      const { x, y } = at(column * BLOCK, row * BLOCK);
      if (x > -margin && y > -margin && x < view.width + margin && y < view.height + margin) blocks.push([column, row]);
    }
  return blocks;
}

/** Two rows of four, of which some are missing. */
const housesOf = (column, row) =>
  Array.from({ length: 8 }, (_, n) => {
    const left = 0.1 + (n % 4) * 0.205;
    const top = n < 4 ? 0.1 : 0.54;
    return [left, top, left + 0.18, top + 0.2 + 0.16 * chance(column, row, n)];
  }).filter((_, n) => chance(column, row, n + 20) > 0.12);
