import { palettes } from '@/design/tokens/palette';
import { drawMessage, readMapMessage } from '@/ui/model/mapMessages';

const moved = (latitude: string, longitude = '-78.15') =>
  `{"type":"viewer:moved","point":{"latitude":${latitude},"longitude":${longitude}}}`;

test('a position counts when it is one on earth', () => {
  expect(readMapMessage(moved('-3'))).toEqual({
    type: 'viewer:moved',
    point: { latitude: -3, longitude: -78.15 },
  });
});

test.each([
  'hello',
  'null',
  '"viewer:ready"',
  undefined,
  { type: 'viewer:ready' },
  '{"type":"viewer:draw"}',
  '{"type":"viewer:moved"}',
  moved('91'),
  moved('1e999'),
  moved('"-3"'),
  moved('-3', '-181'),
  '{"type":"viewer:traced","points":[{"latitude":-3,"longitude":-78},null]}',
])('ignores %j', (text) => expect(readMapMessage(text)).toBeNull());

test.each([
  ['all that is served', undefined, ['served']],
  ['the shapes given', ['a', 'b'], ['a', 'b']],
  ['no shape at all', [], []],
])('draws %s', (_, shapes, coverage) => {
  const drawing = {
    basemap_url: '',
    glyphs_url: '',
    viewer_url: '',
    worker_url: '',
    coverage: { shape: 'served', west: 0, south: 0, east: 1, north: 1 },
  };
  expect(JSON.parse(drawMessage(drawing, palettes.light, '', { shapes }))).toMatchObject({ coverage });
});
