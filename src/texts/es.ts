import { auth } from './es/auth';
import { common } from './es/common';
import { errors } from './es/errors';
import { product } from './es/product';

export const es = { auth, common, errors, product };

/** The dotted paths to the texts under a node; the forms of a plural share the path without their ending. */
type Paths<Node> = {
  [Key in keyof Node & string]: Node[Key] extends string
    ? Key extends `${infer Base}_${'zero' | 'one' | 'other'}`
      ? Base
      : Key
    : `${Key}.${Paths<Node[Key]>}`;
}[keyof Node & string];

type Keys = { [Space in keyof typeof es]: `${Space}:${Paths<(typeof es)[Space]>}` };

/** "namespace:path", or the path alone for a text of `common`. */
export type TextKey = Keys[keyof Keys] | Paths<typeof es.common>;
