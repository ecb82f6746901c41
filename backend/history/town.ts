import type { Product } from '../catalogue/products';
import { samples } from '../catalogue/samples';
import { drawFace } from '../couriers/face';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { people, person, type User } from '../people';

const phone = (at: number) => ({ phone: `+5939810000${String(at).padStart(2, '0')}`, phone_verified: true });

const homes = [
  ['gabriela', 'Gabriela Torres', 'Sucre y Colón', 'Casa celeste junto a la farmacia'],
  ['luis', 'Luis Cárdenas', 'Olmedo y Guayas', 'Portón negro, tocar fuerte'],
  ['mariajose', 'María José Vélez Santistevan', 'Montalvo y Pichincha', 'Conjunto Los Almendros, casa 14'],
  ['andres', 'Andrés Bravo', 'Av. Quito y Rocafuerte', 'Edificio Colibrí, tercer piso'],
  ['pamela', 'Pamela Chica', '10 de Agosto y Sucre', 'Frente a la escuela'],
  ['ivan', 'Iván Rosero', 'Av. Bolívar y Montalvo', 'Taller con letrero rojo'],
  ['daniela', 'Daniela Ortiz', 'Colón y Av. Quito', 'Detrás del mercado'],
  ['fernando', 'Fernando Quishpe', 'Guayas y Montalvo', 'Casa esquinera de ladrillo'],
  ['karla', 'Karla Mendoza', 'Pichincha y Olmedo', 'Departamento 2B'],
  ['oscar', 'Óscar Villacís', 'Rocafuerte y Montalvo', 'Sobre la panadería'],
  ['nina', 'Nina Guamán', 'Av. Bolívar y Olmedo', 'Reja verde con buganvillas'],
  ['ramiro', 'Ramiro Espinoza', '10 de Agosto y Av. Quito', 'Al lado de la cancha'],
] as const;

const allCustomers = homes.map(([email, name], at) => person(email, name, 'customer', phone(at)));

/** More customers, for any scene. */
export const neighbours = allCustomers.slice(0, -1);

/** Orders until it closes the account, `daysAgo` days before the start. */
export const formerCustomer = { user: allCustomers.at(-1)!, daysAgo: 10 };

const courier = (email: string, name: string, at: number) =>
  person(email, name, 'courier', { ...phone(50 + at), courier_id: fixedId(`courier-${email}`) });

export const couriers = {
  diego: people.courier,
  sofia: courier('sofia', 'Sofía Cevallos', 0),
  bryan: courier('bryan', 'Bryan Pincay', 1),
};

export function seed(db: Db) {
  const join = (user: User) => db.users.set(user.id, { ...user, permissions: [] });
  allCustomers.forEach((user, at) => {
    const [, , line, reference] = homes[at]!;
    const address_id = fixedId(`${user.email}/home`);
    const point = { latitude: -2.99 - (at % 5) * 0.005, longitude: -78.158 + (at % 4) * 0.005 };
    join(user);
    db.addresses.set(
      user.id,
      new Map([[address_id, { address_id, label: 'Casa', line, reference, ...point, is_default: true }]]),
    );
  });
  for (const user of [couriers.sofia, couriers.bryan]) {
    join(user);
    drawFace(db, user);
  }
}

/** The stores in the history. The others haven't sold anything. */
export const sellers = {
  own: fixedId('store-platform'),
  bakery: fixedId('store-1'),
  flowers: fixedId('store-2'),
  market: fixedId('store-3'),
  pharmacy: fixedId('store-4'),
  clothes: fixedId('store-6'),
  toys: fixedId('store-7'),
  beauty: fixedId('store-8'),
  pets: fixedId('store-9'),
};

export type Seller = keyof typeof sellers;

/** In cents, so that an order from two stores needs no named buyer. */
const DEAREST = 4000;
const PLENTY = 7;

/** A store's ordinary products. Those in `samples` are left out, since tests rely on their stock. */
export function everydayGoods(db: Db, seller: Seller) {
  const kept = new Set<string>(Object.values(samples));
  const store = sellers[seller];
  return [...db.products.values()]
    .filter(({ vendor_id }) => vendor_id === store)
    .filter(
      ({ slug, active, variants: [first] }) => active && !kept.has(slug) && first?.active && first.price < DEAREST,
    );
}

/** Returns a function that chooses another of a store's everyday products each time, never one with little stock. */
export function shopper(db: Db) {
  const shelves: Partial<Record<Seller, Product[]>> = {};
  let turn = 0;
  return (seller: Seller) => {
    const goods = (shelves[seller] ??= everydayGoods(db, seller)).filter(hasPlenty);
    turn += 7;
    return goods[turn % goods.length]!;
  };
}

export const hasPlenty = ({ variants }: Product) => variants[0]!.stock >= PLENTY;
