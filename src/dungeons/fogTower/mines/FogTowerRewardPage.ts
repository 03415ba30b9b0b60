/*
 * Shows the player's mines, their yields and the season's statistics in three lists. Everything is
 * read from the shared fog tower data and drawn again as a whole, once on loading and then on each
 * event that can change it, including the one a mine's cell dispatches after its yield is taken.
 */
import type { FogTowerRewardPage as layout } from "#assets/ui/FogTower/mines.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { viewOf } from "#shell/windows/fromLayout.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { ownMaze } from "../records.ts";
import { FogTowerCollectItem } from "./FogTowerCollectItem.ts";
import { FogTowerResourceItem } from "./FogTowerResourceItem.ts";

/** The page with the player's mines and the statistics of the season. */
export class FogTowerRewardPage extends viewOf<typeof layout>("FogTower/FogTowerRewardPage") {
  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = FogTowerCollectItem;
    this.itemList.itemRenderer = ShowItemRender;
    this.resourceList.itemRenderer = FogTowerResourceItem;
  }

  override onLoad(): void {
    const { MAZE_COLLECT_UP, MAZE_LOG_UPDATE, MAZE_UPDATE, CLIENT_NEW_DAY_UPDATE } = GameEvent;
    // One handler serves all four events, so the lists can't show different states of the data.
    for (const event of [MAZE_COLLECT_UP, MAZE_LOG_UPDATE, MAZE_UPDATE, CLIENT_NEW_DAY_UPDATE])
      this.on(event, this.showAll);
    this.showAll();
  }

  private showAll(): void {
    const mines = FogTowerData.getCollectList();
    this.rewardList.data = mines;
    this.emptyImg.visible = !mines.length;
    FogTowerData.checkRewardRed();
    // Without a maze, the yields are worked out from an empty map of drops.
    const yields = FogTowerData.getRewards(ownMaze()?.dropMap ?? {});
    this.itemList.data = yields;
    this.emptyImg2.visible = !yields.length;
    // This must come last, because `getRewards` above counts the boxes.
    this.resourceList.data = FogTowerData.getLogList();
  }
}
register("FogTowerRewardPage", FogTowerRewardPage);
