export const maps = {
  loading: 'Cargando el mapa',
  attribution: 'OpenMapTiles | OpenStreetMap',
  googleMaps: 'Google Maps',
  waze: 'Waze',
  routeIn: 'Abrir la ruta en {{app}}',
};
