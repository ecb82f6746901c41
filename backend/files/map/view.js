// Where the map looks: Mercator's projection, in which the whole world is a square of 1 by 1.

const TILE = 256;

const worldOf = ({ longitude, latitude }) => ({
  x: longitude / 360 + 0.5,
  y: 0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI),
});
const placeOf = ({ x, y }) => ({
  longitude: (x - 0.5) * 360,
  latitude: (Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI,
});

export function createView() {
  const view = { width: 0, height: 0, zoom: 13, minZoom: 8, maxZoom: 18, centre: { x: 0.5, y: 0.5 }, wandered: false };
  const pixels = () => TILE * 2 ** view.zoom;

  return Object.assign(view, {
    onScreen(place) {
      const { x, y } = worldOf(place);
      return {
        x: (x - view.centre.x) * pixels() + view.width / 2,
        y: (y - view.centre.y) * pixels() + view.height / 2,
      };
    },
    placeAt: ({ x, y }) =>
      placeOf({
        x: view.centre.x + (x - view.width / 2) / pixels(),
        y: view.centre.y + (y - view.height / 2) / pixels(),
      }),
    pan(x, y) {
      view.wandered = true;
      view.centre = { x: view.centre.x - x / pixels(), y: view.centre.y - y / pixels() };
    },
    /** What is under this point stays there. */
    zoomAt({ x, y }, by) {
      view.wandered = true;
      const before = pixels();
      view.zoom = Math.min(view.maxZoom, Math.max(view.minZoom, view.zoom + by));
      const moved = 1 / before - 1 / pixels();
      view.centre = {
        x: view.centre.x + (x - view.width / 2) * moved,
        y: view.centre.y + (y - view.height / 2) * moved,
      };
    },
    frame({ west, south, east, north }) {
      view.wandered = false;
      const a = worldOf({ longitude: west, latitude: north });
      const b = worldOf({ longitude: east, latitude: south });
      const margin = Math.min(48, view.width / 6, view.height / 6);
      const fits = Math.min((view.width - 2 * margin) / (b.x - a.x), (view.height - 2 * margin) / (b.y - a.y));
      view.zoom = Math.min(view.maxZoom, Math.max(view.minZoom, Math.log2(fits / TILE)));
      view.centre = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
    },
  });
}
