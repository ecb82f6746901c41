/**
 * Spanish wording for two failure screens: an address that leads nowhere and a page that broke
 * while being shown. The first has a full set of texts, with ways onward and a cat picture to keep
 * the visitor company, while the second has only a description. The code is a string because it is
 * shown as text, not compared as a number.
 */
export const errorPages = {
  notFound: {
    code: '404',
    title: 'No encontramos esta página',
    description: 'El enlace puede estar roto, o el producto que buscas ya no está publicado.',
    goHome: 'Ir al inicio',
    search: 'Buscar productos',
    orders: 'Mis pedidos',
    support: 'Soporte',
    meetCats: 'Conoce a los gatos de Varelo',
    catHint: 'Mientras encuentras lo que buscabas, uno de ellos te hace compañía.',
    catAlt: 'Un gato de la casa, mirando a cámara',
    anotherCat: 'Otro gato',
  },
  crash: {
    description: 'No pudimos mostrar esta página. Vuelve a intentarlo o regresa al inicio.',
  },
};
