import { about } from './es/about';
import { addresses } from './es/addresses';
import { assistant } from './es/assistant';
import { auth } from './es/auth';
import { cart } from './es/cart';
import { challenges } from './es/challenges';
import { checkout } from './es/checkout';
import { common } from './es/common';
import { courier } from './es/courier';
import { errorPages } from './es/errorPages';
import { favorites } from './es/favorites';
import { home } from './es/home';
import { legal } from './es/legal';
import { maps } from './es/maps';
import { messages } from './es/messages';
import { nav } from './es/nav';
import { orders } from './es/orders';
import { payLink } from './es/payLink';
import { product } from './es/product';
import { referral } from './es/referral';
import { returns } from './es/returns';
import { store } from './es/store';
import { support } from './es/support';
import { system } from './es/system';
import { wheel } from './es/wheel';
import { later } from './later';

export const es = {
  about,
  addresses,
  assistant,
  auth,
  cart,
  challenges,
  checkout,
  common,
  courier,
  errorPages,
  favorites,
  home,
  legal,
  maps,
  messages,
  nav,
  orders,
  payLink,
  product,
  referral,
  returns,
  store,
  support,
  system,
  wheel,
  ...later,
};

/** The dotted paths to the texts under a node; the forms of a plural share the path without their ending. */
type Paths<Node> = {
  [Key in keyof Node & string]: Node[Key] extends string
    ? Key extends `${infer Base}_${'zero' | 'one' | 'other'}`
      ? `${Base}_other` extends keyof Node
        ? Base
        : Key
      : Key
    : `${Key}.${Paths<Node[Key]>}`;
}[keyof Node & string];

type Keys = { [Space in keyof typeof es]: `${Space}:${Paths<(typeof es)[Space]>}` };

/** "namespace:path", or the path alone for a text of `common`. */
export type TextKey = Keys[keyof Keys] | Paths<typeof es.common>;
