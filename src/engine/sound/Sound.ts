import { Howl, Howler } from "howler";
import { frames } from "../frames.ts";
import { hasPage } from "../node.ts";

// Otherwise the sound system would fall asleep in every silence, and the next sound would come late.
Howler.autoSuspend = false;

/** Browsers allow no sound before the first tap: until then the sound system does not run. */
let isAllowed = false;
let isAsleep = false;

/** The device may refuse, for example during a phone call. The next sound tries again. */
function run(isWanted: boolean): void {
  const { ctx } = Howler;
  (isWanted ? ctx.resume() : ctx.suspend()).catch(() => {});
}

function onSystemState(): void {
  if (Howler.ctx.state !== "running") return;
  isAllowed = true;
  // The first tap wakes the sound system even if the sound is turned off.
  if (isAsleep) run(false);
}

/** A loaded sound. Without a page, or on a device without sound, it plays nothing and ends at once. */
export class Sound {
  private constructor(private readonly howl: Howl | null) {}

  static get available(): boolean {
    return hasPage && !Howler.noAudio;
  }

  /** Lets the sound system sleep while the player wants to hear nothing, which saves power. */
  static set asleep(value: boolean) {
    if (value === isAsleep) return;
    isAsleep = value;
    if (isAllowed) run(!value);
  }

  static load(address: string): Promise<Sound> {
    if (!Sound.available) return Promise.resolve(new Sound(null));
    return new Promise((resolve, reject) => {
      const howl: Howl = new Howl({
        src: [address],
        // The browser recognizes the format itself; this only stops the library from judging by the file name.
        format: ["wav"],
        // Each channel sets its own volume. A channel that waits for the first tap would start with this one.
        volume: 0,
        onload: () => resolve(new Sound(howl)),
        onloaderror: (_id, reason) => {
          howl.unload();
          reject(new Error(`The sound "${address}" could not be loaded: ${String(reason)}`));
        },
      });
      Howler.ctx.onstatechange = onSystemState;
      onSystemState();
    });
  }

  /**
   * Plays the sound `times` times, or without end for 0. `onEnd` is called after the last time, but not if the sound
   * was stopped.
   */
  play(times = 1, volume = 1, onEnd: () => void = () => {}): SoundChannel {
    if (isAllowed && !isAsleep && Howler.ctx.state !== "running") run(true);
    return new SoundChannel(this.howl, times, volume, onEnd);
  }

  /** Stops the sound in all channels and frees its memory. */
  free(): void {
    this.howl?.unload();
  }
}

/** One play of a sound. */
export class SoundChannel {
  private id = 0;
  private stopped = false;

  constructor(
    private readonly howl: Howl | null,
    private times: number,
    private level: number,
    private readonly onEnd: () => void,
  ) {
    // Music can start later, when sound is allowed. An effect would come too late and is skipped.
    const canStart = howl && (times === 0 || (isAllowed && !isAsleep));
    if (canStart) this.start(howl);
    else if (times > 0) frames.nextFrame(this.end, this);
  }

  private start(howl: Howl): void {
    this.id = howl.play();
    howl.volume(this.level, this.id);
    if (this.times === 0) howl.loop(true, this.id);
    else howl.once("end", () => this.again(howl), this.id);
  }

  private again(howl: Howl): void {
    if (this.stopped) return;
    if (--this.times > 0) this.start(howl);
    else this.end();
  }

  private end(): void {
    if (!this.stopped) this.onEnd();
  }

  get volume(): number {
    return this.level;
  }
  set volume(value: number) {
    this.level = value;
    if (this.id && !this.stopped) this.howl!.volume(value, this.id);
  }

  stop(): void {
    if (this.stopped) return;
    this.stopped = true;
    if (this.id) this.howl!.off("end", undefined, this.id).stop(this.id);
  }
}
