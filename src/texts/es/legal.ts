/**
 * Spanish wording that surrounds the legal documents: their titles and introductions, the
 * acceptance checkbox, the notice about renewed terms and the messages of the agreement step. The
 * groups privacy, terms, erasure, store and courier use the same keys as `legalSections`, which
 * holds the bodies, so a document renamed here must be renamed there too. Marks such as {{brand}},
 * {{site}}, {{email}} and {{date}} are placeholders for values given at lookup, and their spelling
 * must stay as it is or the value no longer lands in the sentence. The agreement texts cover
 * separate moments: not yet scrolled to the end, box unticked, saving, saving failed, and no
 * agreement found for the account.
 */
export const legal = {
  updated: 'Última actualización: {{date}}',
  contactTitle: 'Contacto',
  contact:
    'Si tienes dudas sobre este documento, escríbenos a {{email}} o desde el chat de soporte de la aplicación. Respondemos en un plazo máximo de quince días hábiles.',
  seePrivacy: 'Política de privacidad',
  seeTerms: 'Términos del servicio',
  accept: 'He leído y acepto los términos del servicio y la política de privacidad.',
  renewed: {
    title: 'Actualizamos los términos y la privacidad',
    body: 'Rigen desde el {{date}}. Léelos y acéptalos para seguir comprando.',
  },
  acceptRequired: 'Para crear tu cuenta tienes que aceptar los términos del servicio y la política de privacidad.',
  agreement: {
    scrollHint: 'Desplázate hasta el final del acuerdo para poder aceptarlo.',
    confirm: 'Aceptar y continuar',
    working: 'Guardando tu aceptación…',
    failed: 'No pudimos guardar tu aceptación. Inténtalo de nuevo.',
    unticked: 'Marca la casilla para aceptar el acuerdo.',
    none: 'No encontramos el acuerdo de tu cuenta. Escríbenos a soporte para activarla.',
  },
  privacy: {
    title: 'Política de privacidad',
    intro:
      'Aquí te contamos qué datos tuyos usa {{brand}}, para qué los usa, con quién los comparte y cómo puedes decidir sobre ellos.',
  },
  terms: {
    title: 'Términos del servicio',
    intro:
      'Estas son las reglas para comprar en {{brand}}. Léelas antes de crear tu cuenta: al aceptarlas, son un contrato entre tú y nosotros.',
  },
  erasure: {
    title: 'Eliminar tu cuenta',
    intro:
      'Puedes eliminar tu cuenta de {{brand}} cuando quieras, desde la aplicación o desde {{site}}. Aquí te contamos cómo se hace y qué pasa con tus datos.',
  },
  store: {
    title: 'Acuerdo de proveedor de {{brand}}',
    intro:
      'Con este acuerdo le vendes tus productos a {{brand}}, que se los vende a sus clientes y organiza la entrega.',
  },
  courier: {
    title: 'Acuerdo de motorizado de {{brand}}',
    intro: 'Con este acuerdo recoges pedidos de {{brand}} en las tiendas y los llevas a la puerta de sus clientes.',
  },
};
