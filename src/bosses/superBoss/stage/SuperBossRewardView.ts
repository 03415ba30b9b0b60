/*
 * Lists star rewards with the progress towards each one and lets the player claim those that are
 * reached. A claim only sends a request. The update event then invalidates the window, which asks
 * SuperBossData for the list again, so a cell never changes its own state after a tap.
 */
import type { StarReward, SuperBossRewardView as layout } from "#assets/ui/SuperBoss/honours.ts";
import type { SuperBossStarRewardRow } from "#assets/tables/superBossStarReward.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { SuperBossServices } from "../SuperBossServices.ts";

const reached = 0x00aa0f;
const missing = 0xff3737;

class SuperRewardItem extends cellOf<typeof StarReward, SuperBossStarRewardRow | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    // The reward is looked up at the time of the tap, so a cell that was given another row claims
    // the right one. An empty cell sends nothing.
    this.getBtn.on("touchTap", () => this.data && SuperBossServices.ins().getReward(this.data.id), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, drop } = this.data;
    // The total may be stored as a text, so it is turned into a number. A player without a record
    // has 0 stars.
    const total = Number(MyData.user.json.superBossMapInfo?.totalStar ?? 0);
    // The id of a row is also the number of stars it needs. With 7 stars in total, the row with id
    // 10 shows (7/10) in red and its button is disabled, while exactly 10 stars are enough.
    const isReached = total >= id;
    this.rewardList.data = ItemMgr.getItemDataListByDrop(drop);
    this.starTxt.text = `*${id}`;
    this.conditionTxt.text = `(${total}/${id})`;
    this.conditionTxt.color = isReached ? reached : missing;
    this.getBtn.enabled = isReached;
    this.pages.state = isReached ? "reached" : "waits";
  }
}

/** Lists the rewards for the stars of all stages that were not taken. */
export class SuperBossRewardView extends windowOf<typeof layout>("SuperBoss/SuperBossRewardView", "DIALOG") {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = SuperRewardItem;
  }

  override onLoad(): void {
    // The event also covers changes to the total of stars, which every visible row depends on.
    this.on(GameEvent.SUPER_BOSS_UPDATE, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    // Asks for the list at each redraw, and switches to the page for an empty window when nothing
    // is left.
    const rewards = SuperBossData.getRewardList();
    this.rewardList.data = rewards;
    this.pages.empty = rewards.length ? "no" : "yes";
  }
}
register(WindowType.SuperBossRewardView, SuperBossRewardView);
