/*
 * Redraws the whole season page from the level table, the player's score and the pass right. Maze
 * updates, recharge results and a new day all lead to upRewards, which also runs once at loading.
 * Two lists show the same rows side by side, and the reward list drives the scrolling of the
 * progress list.
 */
import type { FogTowerSeasonRewardPage as layout } from "#assets/ui/FogTower/season.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RightConst } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { viewOf } from "#shell/windows/fromLayout.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { ownMaze } from "../records.ts";
import { passPrice } from "./pass.ts";
import { FogTowerProgressItem, FogTowerSeasonRewardItem } from "./rewardCells.ts";

const green = "#00DC46";

/** The days left in the week, which ends on Sunday. */
function daysLeft(): number {
  // The server time is in seconds, while Date needs milliseconds. getDay gives 0 for Sunday, which
  // becomes 7: Sunday yields 0 days left, Monday 7 - 1 = 6.
  const weekday = new Date(1000 * MyData.serverTime).getDay();
  return 7 - (weekday || 7);
}

/** The page with the levels of the season and their rewards. */
export class FogTowerSeasonRewardPage extends viewOf<typeof layout>("FogTower/FogTowerSeasonRewardPage") {
  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = FogTowerSeasonRewardItem;
    this.proList.itemRenderer = FogTowerProgressItem;
    // Both lists scroll together.
    this.rewardList.on(
      "scroll",
      () => (this.proList.scrollPane!.posY = this.rewardList.scrollPane!.posY),
      this,
    );
  }

  override onLoad(): void {
    this.addClickListener(this.lockBtn, () => openScreen(WindowType.FogTowerBuyView));
    this.on(GameEvent.MAZE_UPDATE, () => {
      // The red dot is brought up to date as well, since a new score or a claim can change what is
      // left to collect.
      FogTowerData.checkSeasonRed();
      this.upRewards();
    });
    this.on(GameEvent.rechargeDataResult, this.upRewards);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.upRewards);
    this.upRewards();
  }

  private upRewards(): void {
    const rows = JsonTableMgr.getList(ConfigType.shadiaolv) ?? [];
    FogTowerData.maxLen = rows.length;
    // Both lists get the same array, so equal indexes mean the same level and the shared scroll
    // position keeps the rows aligned.
    this.rewardList.data = this.proList.data = rows;
    this.resetTxt.text = `重置天数：[color=${green}]${daysLeft()}天[/color]`;
    const level = FogTowerData.getNextLv();
    this.lvTxt.text = String(level);
    this.itemTxt.text = `[color=${green}]${ownMaze()?.score ?? 0}[/color]/${FogTowerData.getNextScore(level)}`;
    const hasPass = Vip.getRightEnable(RightConst.SHA_DIAO);
    // The notice and the lock button exclude each other: with the pass the notice shows, without
    // it the button that opens the purchase dialog.
    this.tipsTxt.visible = hasPass;
    this.lockBtn.visible = !hasPass;
    this.lockBtn.title = lang(2840, passPrice());
    // The result is turned into a list index by subtracting one: 5 scrolls to index 4. Null and 0
    // would both give -1, so they are raised to 0, the first row.
    this.rewardList.scrollToItem(Math.max(0, (FogTowerData.getAllReward(true) ?? 0) - 1), true, true);
  }
}
register("FogTowerSeasonRewardPage", FogTowerSeasonRewardPage);
