import { MyData } from "#shell/start/MyData.ts";

const [stagesOfDifficulty, stagesOfMap] = [80, 10];
const lastDifficulty = 4;

const difficultyOf = (stage: number) => Math.floor((stage - 1) / stagesOfDifficulty);
const mapOf = (stage: number) => Math.floor(((stage - 1) % stagesOfDifficulty) / stagesOfMap);

/** Divides the stages into maps of ten, and the maps into difficulties. */
export class WorldMapData {
  private static shared?: WorldMapData;
  static get inst(): WorldMapData {
    return (this.shared ??= new WorldMapData());
  }

  GetMaxdifficulty(): number {
    return difficultyOf(MyData.user.barrierID);
  }

  /** The number of the map within its difficulty. */
  GetMaxMap(): number {
    return mapOf(MyData.user.barrierID);
  }

  GetNowMaxMap(): number {
    return mapOf(MyData.user.getResBarrierID);
  }
  GetguajidiandMap(): number {
    return this.GetNowMaxMap();
  }

  Getguajidiandifficulty(): number {
    return Math.min(lastDifficulty, difficultyOf(MyData.user.getResBarrierID));
  }
}
