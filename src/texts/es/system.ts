/**
 * Spanish wording for the app's description, a progress label and the reasons given for device
 * permissions. Location has two texts because use during an open route continues in the background
 * and has to say when it stops. The microphone, Face ID and motion texts state that the app does
 * not use them, so they must change if a feature ever starts to.
 */
export const system = {
  progress: 'Avance',
  description: 'Compras en Zoro con entrega el mismo día',
  permissions: {
    photos:
      '{{brand}} usa las fotos que eliges, como la de tu perfil, la de un producto de tu tienda, la de una reseña o la de una devolución.',
    camera:
      '{{brand}} usa la cámara para fotografiar el paquete antes de que salga y para la foto con la que la tienda y el cliente reconocen al motorizado.',
    location:
      '{{brand}} usa tu ubicación para señalar tu dirección en el mapa y, si eres motorizado, para calcular cuándo llega cada entrega de tu ruta.',
    locationAlways:
      '{{brand}} usa tu ubicación mientras tienes una ruta abierta, también con la app en segundo plano, para calcular cuándo llega cada entrega. Deja de usarla al cerrar la ruta.',
    microphone: '{{brand}} no graba audio ni usa el micrófono.',
    faceId: '{{brand}} no usa Face ID.',
    motion: '{{brand}} no usa los sensores de movimiento.',
  },
};
