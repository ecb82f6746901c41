/** An invoice's number with its hyphens ("001-002-000012345"), which people needn't type. */
export const invoiceNumberOf = (typed: string) =>
  typed.replace(/\D/g, '').replace(/^(\d{3})(\d{3})(\d{9})$/, '$1-$2-$3');
