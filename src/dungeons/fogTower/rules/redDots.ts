import { Enumcommon } from "#declarations/Enumcommon.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FogTowerConfig } from "../FogTowerConfig.ts";
import { ownFinds } from "../records.ts";
import { getCollectList } from "./mines.ts";
import { getAllReward } from "./season.ts";

export function checkRed(): void {
  checkMapRed();
  checkRewardRed();
  checkSeasonRed();
  checkBookRed();
}

/** Turned on when the player has so many free hoes that no more are added. */
export function checkMapRed(): void {
  const hoes = MyData.user?.jsonExt?.mazeHoe?.count ?? 0;
  RedMgr.updateValue("V_FOGTOWER_MAP", hoes >= CommonConfig.getData(Enumcommon.ID_15401));
}

/**
 * Turned on when a mine has finished. If others are still working, the check runs again when the next one finishes.
 */
export function checkRewardRed(): void {
  const mines = getCollectList().filter(({ rewarded }) => !rewarded);
  RedMgr.updateValue(
    "V_FOGTOWER_REWARD",
    mines.some(({ distTime }) => distTime <= 0),
  );
  const next = mines.find(({ distTime }) => distTime > 0);
  if (next) TimerManager.ins().doTimer(1000 * next.distTime, 1, checkRewardRed, checkRewardRed);
}

export function checkSeasonRed(): void {
  RedMgr.updateValue("V_FOGTOWER_SEASON", getAllReward(true, true) !== undefined);
}

/** Turned on when the bag contains an item that raises an entry of the book. */
export function checkBookRed(): void {
  for (const book of FogTowerConfig.books) {
    const canRise = FogTowerConfig.entriesOf(book).some(
      ({ id, collection, level }) =>
        BagService.instance.getItemCount(collection) > 0 && (ownFinds()[id]?.level ?? 0) < level,
    );
    RedMgr.updateValue(`V_FOGBOOK_${book}`, canRise);
  }
}
