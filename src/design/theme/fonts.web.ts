/** The font files by family name, with Latin letters only. */
export const FONTS = {
  Archivo_400Regular: require('@fontsource/archivo/files/archivo-latin-400-normal.woff2'),
  Archivo_500Medium: require('@fontsource/archivo/files/archivo-latin-500-normal.woff2'),
  Archivo_600SemiBold: require('@fontsource/archivo/files/archivo-latin-600-normal.woff2'),
  Archivo_700Bold: require('@fontsource/archivo/files/archivo-latin-700-normal.woff2'),
  Archivo_800ExtraBold: require('@fontsource/archivo/files/archivo-latin-800-normal.woff2'),
  Archivo_900Black: require('@fontsource/archivo/files/archivo-latin-900-normal.woff2'),
  PlusJakartaSans_700Bold: require('@fontsource/plus-jakarta-sans/files/plus-jakarta-sans-latin-700-normal.woff2'),
  PlusJakartaSans_800ExtraBold: require('@fontsource/plus-jakarta-sans/files/plus-jakarta-sans-latin-800-normal.woff2'),
};
