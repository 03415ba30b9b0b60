import { frames } from "#engine/frames.ts";
import { loadLater } from "#engine/resources/missing.ts";
import type { Sound, SoundChannel } from "#engine/sound/Sound.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";

/** An effect that takes longer than this to load, in milliseconds, is left out: its moment has passed. */
const patience = 1000;

/** One play of a sound, which may have to be loaded first. */
export class SoundClip {
  private channel: SoundChannel | null = null;
  private ended = false;

  /**
   * Plays the sound `loop` times, or without end for 0. `onComplete` is called when the sound has ended or cannot be
   * played. Music that cannot be loaded begins later.
   */
  constructor(
    readonly loop: number,
    private _volume: number,
    private readonly onComplete: (clip: SoundClip) => void,
  ) {}

  load(url: string): void {
    const asked = frames.now;
    const onLoaded = (sound: Sound | undefined) => {
      if (this.ended) return;
      if (!sound && this.loop === 0) return loadLater(url, this, () => this.ended || this.load(url));
      const isLate = this.loop > 0 && frames.now - asked > patience;
      this.play(isLate ? undefined : sound);
    };
    void ResMgr.getResAsync<Sound>(url, onLoaded, this, "sound");
  }

  play(sound: Sound | undefined): void {
    if (sound) this.channel = sound.play(this.loop, this._volume, () => this.complete());
    else this.complete();
  }

  private complete(): void {
    this.stop();
    this.onComplete(this);
  }

  stop(): void {
    this.ended = true;
    this.channel?.stop();
    this.channel = null;
  }

  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = value;
    if (this.channel) this.channel.volume = value;
  }
}
