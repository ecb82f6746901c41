import type { Subject } from './drawings/picture';

export const colours = {
  Negro: '#3b3546',
  Blanco: '#f2f0ea',
  Rojo: '#d0453f',
  Azul: '#3d6fb4',
  Verde: '#4f9b6a',
  Amarillo: '#f2b134',
  Rosado: '#e8839c',
  Morado: '#7c6fd0',
  Coral: '#e8735a',
  Vino: '#8e2f4a',
};
type Colour = keyof typeof colours;

type Choice = {
  colours?: Colour[];
  /** Whether each colour has its own photo. */
  photographed?: boolean;
  /** Each size with its factor on the price. */
  sizes?: Record<string, number>;
};

const letters = { S: 1, M: 1, L: 1, XL: 1 };
const shoes = { '37': 1, '38': 1, '39': 1, '40': 1, '41': 1, '42': 1 };

const choices: Partial<Record<Subject, Choice>> = {
  tshirt: { colours: ['Blanco', 'Negro', 'Azul', 'Amarillo'], photographed: true },
  hoodie: { colours: ['Morado', 'Negro', 'Verde'], photographed: true, sizes: { S: 1, M: 1, L: 1 } },
  shirt: { sizes: letters },
  dress: { sizes: letters },
  trousers: { sizes: letters },
  sneaker: { sizes: shoes },
  cap: { colours: ['Azul', 'Negro', 'Rojo'], photographed: true },
  phoneCase: { colours: ['Rosado', 'Azul', 'Negro', 'Verde'], photographed: true },
  flask: { colours: ['Azul', 'Rosado', 'Negro'], photographed: true },
  cushion: { colours: ['Morado', 'Amarillo', 'Verde'], photographed: true },
  lipstick: { colours: ['Rojo', 'Coral', 'Vino', 'Rosado'] },
  polish: { colours: ['Rojo', 'Morado', 'Coral', 'Azul', 'Negro'] },
  towels: { colours: ['Azul', 'Blanco', 'Verde'] },
  collar: { colours: ['Rojo', 'Azul', 'Amarillo'] },
  coffee: { sizes: { '250 g': 1, '500 g': 1.85, '1 kg': 3.4 } },
  candle: { sizes: { Pequeña: 1, Grande: 1.6 } },
  bouquet: { sizes: { Mediano: 1, Grande: 1.5 } },
};

/** A product without a choice has one variant, too. */
export function variantsOf(subject: Subject) {
  const { colours: names = [], photographed = false, sizes = {} } = choices[subject] ?? {};
  const painted = names.map((name) => ({ name: name as string, colour: colours[name], photographed, times: 1 }));
  const sized = Object.entries(sizes).map(([name, times]) => ({ name, colour: null, photographed: false, times }));
  if (!painted.length) return sized.length ? sized : [{ name: 'Unidad', colour: null, photographed, times: 1 }];
  if (!sized.length) return painted;
  return painted.flatMap((one) => sized.map(({ name, times }) => ({ ...one, name: `${one.name} / ${name}`, times })));
}
