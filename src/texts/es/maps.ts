/**
 * Spanish map texts, where `routeIn` takes the navigation app's name through {{app}}.
 */
export const maps = {
  title: 'Mapa',
  loading: 'Cargando el mapa',
  attribution: 'OpenMapTiles | OpenStreetMap',
  googleMaps: 'Google Maps',
  waze: 'Waze',
  routeIn: 'Abrir la ruta en {{app}}',
};
