/** Stands for the bar of a phone; its calls tell what it was asked to look like. */
export const NavigationBar = jest.fn<null, [{ style: string }]>(() => null);
