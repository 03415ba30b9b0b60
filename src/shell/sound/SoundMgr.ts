import { Sound } from "#engine/sound/Sound.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { SoundClip } from "./SoundClip.ts";
import { SoundStack } from "./SoundStack.ts";

/** The game's music and sound effects. */
export class SoundMgr {
  static readonly inst = new SoundMgr();

  readonly musicStack = new SoundStack();
  readonly soundStack = new SoundStack();
  /** Milliseconds to fade the old music out, and again to fade the new music in. */
  musicFadeDt = 100;
  private _musicVolume = 0.5;
  private _soundVolume = 0.5;
  private curMusicUrl = "";

  private constructor() {
    this.volume = 0.5;
  }

  set openMusic(on: boolean) {
    this.musicStack.mute = !on;
    this.rest();
  }
  set openSound(on: boolean) {
    this.soundStack.mute = !on;
    this.rest();
  }

  private rest(): void {
    const { musicStack, soundStack, _musicVolume, _soundVolume } = this;
    Sound.asleep = (musicStack.mute || !_musicVolume) && (soundStack.mute || !_soundVolume);
  }

  set volume(value: number) {
    this.musicVolume = value;
    this.soundVolume = value;
  }

  get musicVolume(): number {
    return this._musicVolume;
  }
  set musicVolume(value: number) {
    this._musicVolume = value;
    this.musicStack.volume = value;
    this.rest();
  }

  get soundVolume(): number {
    return this._soundVolume;
  }
  set soundVolume(value: number) {
    this._soundVolume = value;
    this.soundStack.volume = value;
    this.rest();
  }

  /** Plays a sound effect once, by resource name or address. */
  playSound(url: string): SoundClip {
    return this.soundStack.playURL(url);
  }

  /** Fades to other music. Asking for the current music again changes nothing. */
  fadeMusic(url: string): void {
    if (url === this.curMusicUrl) return;
    this.curMusicUrl = url;
    const { musicStack, musicFadeDt } = this;
    stopTweens(musicStack);
    tween<SoundStack>(musicStack)
      .to({ volume: 0 }, musicFadeDt)
      .call(() => {
        musicStack.stopAll();
        musicStack.playURL(url, 0);
        tween<SoundStack>(musicStack).to({ volume: this._musicVolume }, musicFadeDt);
      });
  }

  /** Changes the music at once. `scale` applies until the volume is changed. */
  playMusic(url: string, scale = 1): void {
    this.stopMusic();
    this.musicStack.playURL(url, 0, scale);
  }

  stopMusic(): void {
    this.musicStack.stopAll();
  }

  stopAllSound(): void {
    this.soundStack.stopAll();
  }
}
