/** The sizes of type, by the purpose of a text. Larger sizes, for example of big numbers, are given as numbers. */
export const typeSizes = {
  title: 34,
  button: 27,
  heading: 24,
  name: 22,
  label: 20,
  note: 18,
} as const;

export type TypeSize = keyof typeof typeSizes | number;

export const sizeOf = (size: TypeSize): number => (typeof size === "number" ? size : typeSizes[size]);
