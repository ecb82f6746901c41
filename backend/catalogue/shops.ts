/*
 * Ties goods to categories and categories to shops. A shop's `sells` holds keys of `shelves`, and
 * the shelf behind a key carries the text with its goods: 'store-1' leads to 'bakery', and from
 * there to the rows of bread and cakes. The link runs over these English keys, not over the
 * Spanish slugs, so a slug can change without breaking it. Here each shelf belongs to exactly one
 * shop. A new shelf needs its import, an entry in `shelves` at the place where it should be shown,
 * and a shop that sells it.
 */
import type { Looks } from './pictures';
import { appliances } from './shelves/appliances';
import { bakery } from './shelves/bakery';
import { beauty } from './shelves/beauty';
import { clothes } from './shelves/clothes';
import { flowers } from './shelves/flowers';
import { hardware } from './shelves/hardware';
import { household } from './shelves/household';
import { market } from './shelves/market';
import { pets } from './shelves/pets';
import { pharmacy } from './shelves/pharmacy';
import { sports } from './shelves/sports';
import { stationery } from './shelves/stationery';
import { technology } from './shelves/technology';
import { toys } from './shelves/toys';

/**
 * `shelves` is checked against this type with `satisfies`, which leaves its keys known by name.
 * Annotating it as a Record with string keys would widen them to string, and a typo in a shop's
 * `sells` would then compile. `goods` is any string, so the rows inside it aren't checked. `looks`
 * can be null but can't be left out; the appliances have none.
 */
type Shelf = { slug: string; name: string; looks: Looks | null; goods: string };

/** The categories, in the order the shop shows them. */
export const shelves = {
  technology: { slug: 'tecnologia', name: 'Tecnología', looks: 'headphones #4f6fd0', goods: technology },
  market: { slug: 'mercado', name: 'Mercado', looks: 'avocado #9dbf4e', goods: market },
  bakery: { slug: 'panaderia', name: 'Panadería', looks: 'croissant #e0a04a', goods: bakery },
  pharmacy: { slug: 'farmacia', name: 'Farmacia', looks: 'medicine #3d8bd4', goods: pharmacy },
  household: { slug: 'hogar', name: 'Hogar', looks: 'lamp #f0c15c', goods: household },
  clothes: { slug: 'moda', name: 'Moda', looks: 'dress #e8739a', goods: clothes },
  flowers: { slug: 'flores-y-regalos', name: 'Flores y regalos', looks: 'bouquet #f0a3b8', goods: flowers },
  toys: { slug: 'juguetes', name: 'Juguetes', looks: 'teddy #c98a4b', goods: toys },
  beauty: { slug: 'belleza', name: 'Belleza', looks: 'perfume #e0a8c0', goods: beauty },
  pets: { slug: 'mascotas', name: 'Mascotas', looks: 'petBowl #3d8bd4', goods: pets },
  stationery: { slug: 'papeleria', name: 'Papelería', looks: 'pencils #4fa7a0', goods: stationery },
  hardware: { slug: 'ferreteria', name: 'Ferretería', looks: 'drill #f0a02e', goods: hardware },
  sports: { slug: 'deportes', name: 'Deportes', looks: 'football #3b3546', goods: sports },
  appliances: { slug: 'electrodomesticos', name: 'Electrodomésticos', looks: null, goods: appliances },
} satisfies Record<string, Shelf>;

/**
 * The fields that may be empty are still required: a shop without a logo or pickup place says
 * null, and one without colours gives an empty list. Both coordinates of `pickup` are plain
 * numbers, so swapping them compiles; in the entries the first is near -78 and the second near -3.
 * Unlike the shelves, `shops` has plain string keys, so the compiler doesn't catch a wrong shop
 * name.
 */
type Shop = {
  name: string;
  /**
   * Written by hand next to the name, in lower case, without accents and with hyphens: "Mercadito
   * Doña Lucha" has 'mercadito-dona-lucha'. Changing the name leaves it as it is.
   */
  slug: string;
  /**
   * A picture word and a colour, as for a shelf. This colour is set apart from `colors`: the
   * bakery's logo uses #b5652b, which isn't in its list.
   */
  logo: Looks | null;
  /** The pickup place: address, landmark, longitude and latitude. */
  pickup: [line: string, reference: string, longitude: number, latitude: number] | null;
  /** Only colours that a store can choose in the app: its owner couldn't remove another one. */
  colors: string[];
  /**
   * A key that isn't in `shelves` is a compile error. The list may hold several shelves, as for
   * 'store-platform', or none: 'store-empty' is a shop without goods. Nothing stops two shops from
   * naming the same shelf, and both would then point to the same text of goods.
   */
  sells: (keyof typeof shelves)[];
};

/** By the name from which the store's id is made. */
export const shops: Record<string, Shop> = {
  'store-platform': {
    name: 'Varelo',
    slug: 'varelo',
    logo: null,
    pickup: ['Av. Bolívar 412 y Sucre', 'Bodega con portón azul', -78.15, -3.0],
    colors: [],
    sells: ['technology', 'household'],
  },
  'store-1': {
    name: 'Panadería La Espiga',
    slug: 'panaderia-la-espiga',
    logo: 'croissant #b5652b',
    pickup: ['Olmedo y Rocafuerte', 'Frente al parque central', -78.154, -2.996],
    colors: ['#78350F', '#B45309'],
    sells: ['bakery'],
  },
  'store-2': {
    name: 'Florería Las Camelias',
    slug: 'floreria-las-camelias',
    logo: 'rose #a83e6b',
    pickup: ['Montalvo y 10 de Agosto', 'Junto a la iglesia', -78.146, -2.992],
    colors: ['#BE185D'],
    sells: ['flowers'],
  },
  'store-3': {
    name: 'Mercadito Doña Lucha',
    slug: 'mercadito-dona-lucha',
    logo: 'avocado #3f7d4a',
    pickup: ['Av. Quito y Colón', 'Locales 4 y 5 del mercado', -78.142, -3.004],
    colors: ['#15803D', '#4D7C0F'],
    sells: ['market'],
  },
  'store-4': {
    name: 'Farmacia El Puente',
    slug: 'farmacia-el-puente',
    logo: 'plaster #2f7f9b',
    pickup: ['Sucre y Pichincha', 'Al pie del puente peatonal', -78.15, -3.008],
    colors: ['#0E7490'],
    sells: ['pharmacy'],
  },
  'store-5': {
    name: 'Ferretería El Yunque',
    slug: 'ferreteria-el-yunque',
    logo: null,
    pickup: ['Av. Quito y Guayas', 'Portón verde', -78.142, -3.012],
    colors: ['#334155', '#B45309'],
    sells: ['hardware'],
  },
  'store-6': {
    name: 'Boutique Amapola',
    slug: 'boutique-amapola',
    logo: 'dress #8e3f6f',
    pickup: ['Rocafuerte y Sucre', 'Segundo piso del pasaje', -78.15, -2.996],
    colors: ['#A21CAF', '#BE185D'],
    sells: ['clothes'],
  },
  'store-7': {
    name: 'Juguetería Tagua',
    slug: 'jugueteria-tagua',
    logo: 'blocks #3f6fc0',
    pickup: ['10 de Agosto y Olmedo', 'Vitrina con el tren', -78.154, -2.992],
    colors: ['#1D4ED8', '#6D28D9'],
    sells: ['toys'],
  },
  'store-8': {
    name: 'Jade Belleza Natural',
    slug: 'jade-belleza-natural',
    logo: 'shampoo #3f8f7f',
    pickup: ['Colón y Montalvo', 'Casa esquinera blanca', -78.146, -3.004],
    colors: ['#0F766E'],
    sells: ['beauty'],
  },
  'store-9': {
    name: 'Patas y Bigotes',
    slug: 'patas-y-bigotes',
    logo: 'bone #c0643f',
    pickup: ['Guayas y Sucre', 'A media cuadra del veterinario', -78.15, -3.012],
    colors: ['#C2410C', '#B45309'],
    sells: ['pets'],
  },
  'store-10': {
    name: 'Papelería Media Hoja',
    slug: 'papeleria-media-hoja',
    logo: 'pencils #5f4fa8',
    pickup: null,
    colors: ['#6D28D9'],
    sells: ['stationery'],
  },
  'store-11': {
    name: 'Cumbre Deportes',
    slug: 'cumbre-deportes',
    logo: 'basketball #1f5f7f',
    pickup: ['Pichincha y Av. Quito', 'Frente al coliseo', -78.142, -3.008],
    colors: ['#334155', '#0E7490'],
    sells: ['sports'],
  },
  'store-small': {
    name: 'Almacén Don Voltio',
    slug: 'almacen-don-voltio',
    logo: 'lamp #0e7490',
    pickup: ['Colón y Sucre', 'Junto a la cooperativa', -78.15, -3.004],
    colors: ['#0E7490', '#4338CA'],
    sells: ['appliances'],
  },
  'store-empty': {
    name: 'Café del Portal',
    slug: 'cafe-del-portal',
    logo: null,
    pickup: ['Olmedo y Av. Bolívar', 'Bajo los portales', -78.154, -3.0],
    colors: [],
    sells: [],
  },
};
