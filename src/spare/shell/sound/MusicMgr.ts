/*
 * Passes the sound manager a fixed track for server selection or the main city, and a random one
 * for battles.
 */
import { SoundMgr } from "#shell/sound/SoundMgr.ts";

/** The music of a few places. */
export class MusicMgr {
  static readonly battleMusicArr = ["fight_1_mp3", "fight_2_mp3", "fight_3_mp3"];

  static playSelectServerMusic(): void {
    SoundMgr.inst.fadeMusic("resource/sound/denglu.mp3");
  }

  static playMainCityMusic(): void {
    SoundMgr.inst.fadeMusic("resource/sound/city.mp3");
  }

  static playBattleMusic(): void {
    const { battleMusicArr } = this;
    // The random factor stays below 1, so three tracks give the indexes 0 to 2.
    SoundMgr.inst.fadeMusic(battleMusicArr[Math.floor(Math.random() * battleMusicArr.length)]);
  }
}
