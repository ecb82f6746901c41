/** Paints a view with a gradient written as in a style sheet, under the name that the phone or the browser knows. */
export function gradient(image: string) {
  const style = { experimental_backgroundImage: image, backgroundImage: image };
  return style as Pick<typeof style, 'experimental_backgroundImage'>;
}
