import zod from 'zod';

import { createAdminCategoryBody, addAdminVariantBody } from '@/api/admin-catalogue/admin-catalogue.zod';
import { fillIn, translate } from '@/core/format/translation';
import { legalSections } from '@/texts/es/legalSections';

const { price } = addAdminVariantBody.shape;
const { commission_pct: margin } = createAdminCategoryBody.shape;

test('plural forms and texts inside texts resolve on an engine without plural rules', () => {
  Reflect.deleteProperty(Intl, 'PluralRules');
  expect([0, 1, 2, 1_000_000].map((count) => translate('results', { count }))).toEqual([
    '0 resultados',
    '1 resultado',
    '2 resultados',
    '1.000.000 resultados',
  ]);
  expect(fillIn(legalSections.erasure.public!.body, {})).toContain('se leen como «Cuenta eliminada»');
});

test('values aren’t escaped', () => {
  const name = '<b> & "$&" $t(close) {{name}}';
  expect(translate('removeNamed', { name })).toBe(`Quitar ${name}`);
});

test.each([
  ['', zod.string().min(1), 'Requerido'],
  [undefined, zod.enum(['a', 'b']), 'Requerido'],
  [null, zod.number(), 'Requerido'],
  ['c', zod.enum(['a', 'b']), 'Opción inválida'],
  ['ab', zod.string().min(3), 'Mínimo 3 caracteres'],
  ['ab', zod.string().max(1), 'Máximo 1 carácter'],
  [-1, zod.number().min(0), 'Mínimo 0'],
  [[], zod.array(zod.string()).min(2), 'Mínimo 2'],
  [1.5, zod.number().max(1), 'Máximo 1'],
  ['2', zod.number(), 'Debe ser un número'],
  [Infinity, zod.number(), 'Debe ser un número'],
  [new Date('x'), zod.date(), 'Formato inválido'],
  ['ana@', zod.email(), 'Correo inválido'],
  ['a', zod.string().regex(/^\d$/), 'Formato inválido'],
  ['', price, 'Requerido'],
  ['1.250', price, 'Escribe el monto sin separar los miles, con hasta dos decimales, como 1250,50'],
  ['101', margin, 'Escribe un porcentaje de 0 a 100, con hasta dos decimales, como 12,5'],
])('%j is refused in Spanish', (value, schema, message) => {
  expect(schema.safeParse(value).error?.issues[0]?.message).toBe(message);
});
