/** The key of the cart's tab, which only the shop's tabs have. */
export const CART_SECTION = 'cart';

type Tabs = readonly { key: string }[];

/** The shopping assistant is shown on all pages of the shop's sections. */
export const showsHelper = (section: string | undefined, tabs: Tabs) =>
  section !== undefined && tabs.some(({ key }) => key === CART_SECTION);

export const showsCartButton = (section: string | undefined, tabs: Tabs) =>
  section !== CART_SECTION && showsHelper(section, tabs);
