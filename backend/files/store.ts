import { photo } from '../catalogue/drawings/picture';
import { found, type Handlers } from '../handler';
import { pdf, spreadsheet } from './documents';

/** Files with their name and type, by scope and path. */
export const tables = () => ({ files: new Map<string, Blob>() });

/** Files for trying out downloads and protected pictures. */
const SAMPLES: Record<string, () => File | Promise<File>> = {
  'private/factura.pdf': () =>
    pdf('factura.pdf', 'Factura 001-001-000000123', [
      'Varelo Comercio Local S.A.S. · RUC 1792345678001',
      'Cliente: Lucía Andrade',
      '2 cafés de altura, 1 croissant de mantequilla',
      'Total: $ 12,50',
    ]),
  'private/factura.xml': () =>
    new File(['<?xml version="1.0" encoding="UTF-8"?>\n<factura id="001-001-000000123" />\n'], 'factura.xml', {
      type: 'application/xml',
    }),
  'private/productos.xlsx': () =>
    spreadsheet('productos.xlsx', [
      ['Nombre', 'Precio', 'Existencias'],
      ['Café de altura', 4.5, 20],
      ['Croissant de mantequilla', 1.75, 12],
    ]),
  'private/foto.svg': () => new File([photo('tea', '#5f9a6d', 1, 800)], 'foto.svg', { type: 'image/svg+xml' }),
};

export const handlers: Handlers = {
  uploadFile({ query: { scope, path }, body, db }) {
    const file = body.file as File;
    db.files.set([scope, path, file.name].filter(Boolean).join('/'), file);
  },
  async downloadFile({ query: { scope, path }, db }) {
    const key = `${scope}/${path}`;
    return found(db.files.get(key) ?? (await SAMPLES[key]?.()));
  },
};
