import {
  currencySymbol,
  formatDeduction,
  formatMoney,
  fromCents,
  lineOffer,
  moneyParts,
  savedPercent,
} from '@/core/format/money';
import { formatBytes, typedCount } from '@/core/format/numbers';

test.each([
  ['0', { lead: '$', whole: '0', cents: '00', trail: '' }],
  ['1234567.05', { lead: '$', whole: '1.234.567', cents: '05', trail: '' }],
  [-5.5, { lead: expect.stringContaining('-'), whole: '5', cents: '50', trail: '' }],
  ['soon', { lead: '', whole: formatMoney(NaN, 'USD'), cents: '', trail: '' }],
])('a price tag can draw %s in parts', (amount, parts) => {
  expect(moneyParts(amount, 'USD')).toEqual(parts);
});

test('money is written whatever its currency is', () => {
  expect([undefined, null, '', 'dollars'].map((currency) => formatMoney('2.5', currency))).toEqual(
    Array(4).fill('2,50'),
  );
  expect(formatMoney(2.5, 'USD', 4)).toBe('$2,5000');
  expect(formatDeduction('5.00', 'USD')).toBe('− $5,00');
  expect(['USD', 'EUR', ''].map(currencySymbol)).toEqual(['$', '€', '']);
});

test.each([
  [
    { price: '7.99', compareAt: '10.00', quantity: 3 },
    { was: '30.00', saved: '6.03', percent: 20 },
  ],
  [
    { price: '8.75', compareAt: '10.00', quantity: 1 },
    { was: '10.00', saved: '1.25', percent: 13 },
  ],
  [{ price: '10.00', compareAt: '10.00', quantity: 1 }, null],
  [{ price: '10.00', compareAt: null, quantity: 1 }, null],
  [{ price: 'soon', compareAt: '10.00', quantity: 1 }, null],
])('%j saves %j', (line, offer) => {
  expect(lineOffer(line)).toEqual(offer);
});

test('halves of a per cent and of a cent are not lost to binary fractions', () => {
  expect(savedPercent('5.43', '6.00')).toBe(10); // 9.5
  expect([5, -150, 0].map(fromCents)).toEqual(['0.05', '-1.50', '0.00']);
});

test.each([
  ['1.250', 1250],
  ['007', 7],
  ['x', null],
])('%j typed as a count', (text, count) => {
  expect(typedCount(text)).toBe(count);
});

test('a file just short of the next unit keeps its own', () => {
  expect([0, 1536, 1024 ** 2 - 1, 1024 ** 5].map(formatBytes)).toEqual(['0 B', '1,5 kB', '1.024 kB', '1.024 TB']);
});
