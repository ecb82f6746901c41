/** A browser has no secure store, so tokens are kept for the tab's session only. */
export const secureStore = {
  outlivesApp: false,
  get: async (key: string) => sessionStorage.getItem(key),
  set: async (key: string, value: string) => sessionStorage.setItem(key, value),
  remove: async (key: string) => sessionStorage.removeItem(key),
};
