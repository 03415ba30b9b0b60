import { Enumcommon } from "#declarations/Enumcommon.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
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

/** No more free hoes come. */
export function checkMapRed(): void {
  const hoes = MyData.user?.jsonExt?.mazeHoe?.count ?? 0;
  RedMgr.updateValue("V_FOGTOWER_MAP", hoes >= CommonConfig.getData(Enumcommon.ID_15401));
}

/** A mine is through. */
export function checkRewardRed(): void {
  const waits = getCollectList().some(({ rewarded, distTime }) => !rewarded && distTime <= 0);
  RedMgr.updateValue("V_FOGTOWER_REWARD", waits);
}

export function checkSeasonRed(): void {
  RedMgr.updateValue("V_FOGTOWER_SEASON", getAllReward(true, true) !== undefined);
}

/** The bag holds what an entry of the book takes. */
export function checkBookRed(): void {
  for (const book of FogTowerConfig.books) {
    const canRise = FogTowerConfig.entriesOf(book).some(
      ({ id, collection, level }) =>
        BagService.instance.getItemCount(collection) > 0 && (ownFinds()[id]?.level ?? 0) < level,
    );
    RedMgr.updateValue(`V_FOGBOOK_${book}`, canRise);
  }
}
