import { CART_SECTION } from '@/features/merch/rules/shelves';

type Tabs = { key: string }[];

/** Whether the shopping helper floats over a screen: in any section next to a cart's. */
export const showsHelper = (section: string | undefined, tabs: Tabs) =>
  section !== undefined && tabs.some(({ key }) => key === CART_SECTION);

/** The cart itself needs no button that leads to it. */
export const showsCartButton = (section: string | undefined, tabs: Tabs) =>
  section !== CART_SECTION && showsHelper(section, tabs);
