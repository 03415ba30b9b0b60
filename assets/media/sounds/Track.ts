/** Samples per second. It is enough for soft sounds and keeps the files small. */
export const rate = 16_000;

/** The sound of an instrument. The arguments are the time since the start of the note in seconds, and the pitch. */
export type Voice = (time: number, pitch: number) => number;

const table = Float32Array.from({ length: 4097 }, (_, index) => Math.sin((2 * Math.PI * index) / 4096));

/** A sine wave. One unit of `turns` is a whole wave. */
export const sine = (turns: number): number => table[((turns - Math.floor(turns)) * 4096) | 0];

let state = 1;
/** Noise that is the same in each build. */
export const noise = (): number => {
  state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
  return state / 0x3fffffff - 1;
};

/** A sound that is made note by note. In a loop, sounds that last beyond the end continue at the beginning. */
export class Track {
  private readonly samples: Float32Array;

  constructor(
    readonly seconds: number,
    private readonly loops = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * rate));
  }

  /** Adds a note: its start and length in seconds, its pitch and its volume. */
  add(voice: Voice, start: number, seconds: number, pitch: number, volume = 1): this {
    const first = Math.round(start * rate);
    const count = Math.round(seconds * rate);
    const { length } = this.samples;
    for (let index = 0; index < count; index++) {
      const at = first + index;
      if (at >= length && !this.loops) break;
      // Fades at the end, because a note would otherwise end with a click.
      const fade = Math.min(1, (count - index) / 160);
      this.samples[at % length] += voice(index / rate, pitch) * volume * fade;
    }
    return this;
  }

  /** Adds a later and softer repetition, like the echo of a room. */
  echo(delay: number, share: number): this {
    const distance = Math.round(delay * rate);
    const { samples } = this;
    for (let round = this.loops ? 2 : 1; round > 0; round--) {
      for (let index = 0; index < samples.length; index++) {
        const before = index - distance;
        if (before < 0 && !this.loops) continue;
        const source = samples[(before + samples.length) % samples.length];
        samples[index] = samples[index] * (1 - share * 0.35) + source * share * 0.5;
      }
    }
    return this;
  }

  /** Makes a sound file with one byte per sample (µ-law). */
  file(loudness = 0.7): Uint8Array {
    const loudest = this.samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0.001);
    const bytes = new Uint8Array(44 + this.samples.length);
    const view = new DataView(bytes.buffer);
    const text = (at: number, value: string) => bytes.set(new TextEncoder().encode(value), at);
    text(0, "RIFF");
    view.setUint32(4, bytes.length - 8, true);
    text(8, "WAVEfmt ");
    view.setUint32(16, 16, true);
    view.setUint16(20, 7, true);
    view.setUint16(22, 1, true);
    view.setUint32(24, rate, true);
    view.setUint32(28, rate, true);
    view.setUint16(32, 1, true);
    view.setUint16(34, 8, true);
    text(36, "data");
    view.setUint32(40, this.samples.length, true);
    const { length } = this.samples;
    for (const [index, value] of this.samples.entries()) {
      // An echo may last until the end, so the whole sound fades there.
      const fade = this.loops ? 1 : Math.min(1, (length - 1 - index) / 400);
      bytes[44 + index] = toLaw((value / loudest) * loudness * fade);
    }
    return bytes;
  }
}

function toLaw(value: number): number {
  const size = Math.min(32_635, Math.round(Math.abs(value) * 32_767)) + 132;
  const exponent = 31 - Math.clz32(size) - 7;
  const mantissa = (size >> (exponent + 3)) & 15;
  return ~((value < 0 ? 128 : 0) | (exponent << 4) | mantissa) & 255;
}
