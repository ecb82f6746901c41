/** The style for a CSS gradient, with the property names of both React Native and browsers. */
export function gradient(image: string) {
  const style = { experimental_backgroundImage: image, backgroundImage: image };
  return style as Pick<typeof style, 'experimental_backgroundImage'>;
}
