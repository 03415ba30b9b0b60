import { register } from "#declarations/classes.ts";

const WORD = 4294967296;

/** The two 32-bit words of a 64-bit value. The Protocol Buffers runtime accepts any such object. */
export interface Words {
  low: number;
  high: number;
}

/**
 * A whole number of 64 bits, for amounts that may exceed 2^32. In calculations, comparisons, sorting and JSON it
 * behaves like a number. A zero is an object, too, and therefore truthy: test `Number(value)`.
 *
 * Amounts are unsigned. The 64-bit fields of messages are signed; their sign is in the high word.
 */
export class Uint64 implements Words {
  static readonly MaxLowUint = WORD;

  readonly low: number;
  readonly high: number;
  /** Only read by the Protocol Buffers runtime. */
  readonly unsigned = false;

  constructor(low = 0, high = 0) {
    this.low = low;
    this.high = high;
  }

  /** Creates the value from a whole number, or from the two words of another 64-bit value, signed or not. */
  static Create(source: number | Words): Uint64 {
    if (typeof source !== "number") return new Uint64(source.low >>> 0, source.high >>> 0);
    return new Uint64(source % WORD, Math.floor(source / WORD));
  }

  static parseUInt64(text: string, radix = 10): Uint64 {
    let low = 0;
    let high = 0;
    for (const character of text) {
      const digit = parseInt(character, radix);
      if (Number.isNaN(digit)) throw new Error(`"${text}" is not an unsigned whole number`);
      const sum = low * radix + digit;
      high = high * radix + Math.floor(sum / WORD);
      low = sum % WORD;
    }
    return new Uint64(low, high);
  }

  static addUInt64(a: Uint64, b: Uint64): Uint64 {
    const low = a.low + b.low;
    return low < WORD ? new Uint64(low, a.high + b.high) : new Uint64(low - WORD, a.high + b.high + 1);
  }

  static subUInt64(a: Uint64, b: Uint64): Uint64 {
    const low = a.low - b.low;
    return low >= 0 ? new Uint64(low, a.high - b.high) : new Uint64(low + WORD, a.high - b.high - 1);
  }

  static compare64To64(a: Uint64, b: Uint64): -1 | 0 | 1 {
    const difference = a.high - b.high || a.low - b.low;
    return difference > 0 ? 1 : difference < 0 ? -1 : 0;
  }

  static compare64To32(a: Uint64, b: number): -1 | 0 | 1 {
    return Uint64.compare64To64(a, Uint64.Create(b));
  }

  static equals(a: Uint64, b: Uint64): boolean {
    return Uint64.compare64To64(a, b) === 0;
  }

  static div64To64(a: Uint64, b: Uint64): number {
    return a.valueOf() / b.valueOf();
  }

  /** Exact up to 2^53. */
  valueOf(): number {
    return this.high * WORD + this.low;
  }

  toString(radix = 10): string {
    return ((BigInt(this.high) << 32n) + BigInt(this.low)).toString(radix);
  }

  toJSON(): number {
    return this.valueOf();
  }
}

register("Uint64", Uint64);
declare module "#declarations/classes.ts" {
  interface Classes {
    Uint64: typeof Uint64;
  }
}
