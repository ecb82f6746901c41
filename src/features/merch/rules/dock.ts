import { CART_SECTION } from '@/features/merch/rules/shelves';

type Tabs = readonly { key: string }[];

/** The shopping helper floats over every page that belongs to a section of the shop. */
export const showsHelper = (section: string | undefined, tabs: Tabs) =>
  section !== undefined && tabs.some(({ key }) => key === CART_SECTION);

export const showsCartButton = (section: string | undefined, tabs: Tabs) =>
  section !== CART_SECTION && showsHelper(section, tabs);
