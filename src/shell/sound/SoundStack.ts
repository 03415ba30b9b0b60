import type { Sound } from "#engine/sound/Sound.ts";
import { SoundClip } from "./SoundClip.ts";

/** Sounds that share a volume and are muted together. */
export class SoundStack {
  /** The sounds that are playing or being loaded. */
  readonly clips = new Set<SoundClip>();
  private _volume = 1;
  private _mute = false;

  /**
   * Plays a sound by name or address; with 0 `times` it repeats without end. `scale` applies until the volume is
   * changed.
   */
  playURL(url: string, times = 1, scale = 1): SoundClip {
    const clip = this.start(times, scale);
    clip.load(url);
    return clip;
  }

  playSound(sound: Sound, times = 1, scale = 1): SoundClip {
    const clip = this.start(times, scale);
    clip.play(sound);
    return clip;
  }

  private start(times: number, scale: number): SoundClip {
    const clip = new SoundClip(times, this._mute ? 0 : this._volume * scale, (ended) =>
      this.clips.delete(ended),
    );
    this.clips.add(clip);
    return clip;
  }

  stopAll(): void {
    for (const clip of this.clips) clip.stop();
    this.clips.clear();
  }

  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = value;
    for (const clip of this.clips) clip.volume = this._mute ? 0 : value;
  }

  get mute(): boolean {
    return this._mute;
  }
  set mute(value: boolean) {
    if (value === this._mute) return;
    this._mute = value;
    this.volume = this._volume;
  }
}
