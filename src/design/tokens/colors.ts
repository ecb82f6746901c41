/** A colour "#RRGGBB" with its opacity, from 0 to 1, as two further digits. */
export function withAlpha(color: string, alpha: number) {
  const opacity = Math.round(Math.min(1, Math.max(0, alpha)) * 255);
  return color + opacity.toString(16).padStart(2, '0');
}

/** The three channels of a colour as style variables hold them: "37 99 235". */
export function hexToRgb(color: string) {
  const digits = color.replace('#', '');
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  return [0, 2, 4].map((at) => parseInt(full.slice(at, at + 2), 16)).join(' ');
}
