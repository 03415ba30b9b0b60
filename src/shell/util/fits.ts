import { isDevelopment } from "#declarations/settings.ts";

/** The ranges of the whole numbers in messages. */
const ranges: Readonly<Record<string, readonly [least: number, most: number] | undefined>> = {
  int8: [-0x80, 0x7f],
  uint8: [0, 0xff],
  int16: [-0x8000, 0x7fff],
  uint16: [0, 0xffff],
  int32: [-0x8000_0000, 0x7fff_ffff],
  uint32: [0, 0xffff_ffff],
  int64: [-(2 ** 63), 2 ** 63],
  uint64: [0, 2 ** 64],
};

/**
 * Checks that a number fits into its field. Otherwise another number would arrive: the milliseconds since 1970 become
 * negative in an int32. A fraction is only cut off, so players never hear of it; developers do.
 */
export function checkFit(field: string, type: string, value: unknown): void {
  const range = ranges[type];
  if (!range || typeof value !== "number") return;
  const isBroken = isDevelopment && !Number.isInteger(value);
  if (isBroken || value < range[0] || value > range[1])
    throw new RangeError(`The field "${field}" is of the type ${type} and cannot hold ${value}`);
}
