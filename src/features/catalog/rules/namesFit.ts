/** The width of a letter, as a share of its size. */
const LETTER = 0.58;

/** Whether no word of any name would have to break; `lead` is what stands before a name in its line. */
export const namesFit = (names: { name: string; lead?: number }[], width: number, fontSize: number) =>
  names.every(({ name, lead = 0 }) =>
    name.split(/\s+/).every((word) => word.length * fontSize * LETTER <= width - lead),
  );
