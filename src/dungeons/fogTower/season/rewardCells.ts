import type {
  FogTowerProgressItem as stepLayout,
  FogTowerRewardShowItem as giftLayout,
  FogTowerSeasonRewardItem as rowLayout,
} from "#assets/ui/FogTower/season.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { RightConst } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { Vip } from "#services/lookups/Vip.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";

type Level = TableRow<"shadiaolv">;

/** Whether a reward can't be reached yet, can be claimed or was claimed. */
enum State {
  ahead,
  ready,
  claimed,
}

const isReached = ({ exp }: Level) => exp <= (ownMaze()?.score ?? 0);

/** The states of a level's normal and advanced reward. */
function statesOf(level: Level): [normal: State, advanced: State] {
  const [isNormalTaken, isAdvancedTaken] = [1, 2].map(
    (kind) => FogTowerData.getFogTowerRewardState(`${level.lv},${kind}`) > 0,
  );
  const ready = isReached(level) ? State.ready : State.ahead;
  const hasPass = Vip.getRightEnable(RightConst.SHA_DIAO);
  return [
    isNormalTaken ? State.claimed : ready,
    !hasPass ? State.ahead : isAdvancedTaken ? State.claimed : ready,
  ];
}

/** A reward of a level. */
export const FogTowerRewardShowItem = plainCell<typeof giftLayout>()(
  ({ data, state }: { data: ShownItem; state: number }) => ({
    ":item": ShowItemRender,
    item: data,
    "@state": state,
  }),
);

/** A level with its rewards, and the button to claim them or to buy the pass. */
export class FogTowerSeasonRewardItem extends cellOf<typeof rowLayout, Level | null, "rewardItem">() {
  rewardItem = onChild(FogTowerRewardShowItem);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = FogTowerRewardShowItem;
    this.getBtn.on("touchTap", this.claim, this);
    this.buyBtn.on("touchTap", () => openScreen(WindowType.FogTowerBuyView), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { drop1, drop2 } = this.data;
    const [normal, advanced] = statesOf(this.data);
    this.rewardItem.data = { data: ItemMgr.getItemDataListByDrop(drop1)[0]!, state: normal };
    this.rewardList.data = FogTowerData.getRewardsList(ItemMgr.getItemDataListByDrop(drop2), advanced);
    this.pages.state =
      normal === State.ready
        ? "normal"
        : advanced === State.ready
          ? "advanced"
          : advanced === State.claimed
            ? "claimed"
            : Vip.getRightEnable(RightConst.SHA_DIAO)
              ? "ahead"
              : "locked";
    // The pass is only offered at levels that the player has reached, where it has a reward at once.
    this.buyBtn.visible = isReached(this.data);
    this.aheadTxt.visible = !isReached(this.data);
  }

  /** Claims all rewards of all levels. */
  private claim(): void {
    const rewards = FogTowerData.getAllReward();
    if (rewards) FogTowerServices.ins().mazeOpt(FogTowerType.REWARD_SCORE, rewards, 0);
  }
}

/** A level on the progress bar beside the rewards. */
export const FogTowerProgressItem = plainCell<typeof stepLayout>()((level: Level) => ({
  proTxt: `${level.lv}级`,
  "@state": isReached(level) ? 0 : 1,
  "progress.max": 10,
  "progress.value": isReached(level) ? 10 : 0,
}));
