/** Splits a number into its digits and how many of them stand after the point, as in its shortest decimal text. */
function split(value: number): { digits: number; decimals: number } {
  const [mantissa, exponent = "0"] = String(value).split("e");
  const decimals = (mantissa.split(".")[1] ?? "").length - Number(exponent);
  return { digits: Number(mantissa.replace(".", "")), decimals };
}

/** The exact sum of decimal numbers: 0.1 and 0.2 make 0.3. */
export function numAdd(list: readonly number[]): number {
  const scale = 10 ** Math.max(0, ...list.map((value) => split(value).decimals));
  return list.reduce((sum, value) => sum + Math.round(value * scale), 0) / scale;
}

/** The exact product. */
export function numMulti(list: readonly number[]): number {
  const parts = list.map(split);
  const digits = parts.reduce((product, part) => product * part.digits, 1);
  return digits / 10 ** parts.reduce((sum, part) => sum + part.decimals, 0);
}

/** The exact quotient. */
export function numDiv(a: number, b: number): number {
  const [above, below] = [split(a), split(b)];
  return (above.digits / below.digits) * 10 ** (below.decimals - above.decimals);
}
