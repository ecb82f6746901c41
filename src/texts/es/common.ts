/**
 * Holds the Spanish word for closing, as the module's default export.
 */
export default {
  close: 'Cerrar',
};
