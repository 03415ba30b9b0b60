import type { SoulRewardRow as layout } from "#assets/ui/ArmySoul/cells.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { ArmyServices } from "./ArmyServices.ts";
import { ownSouls, soulNumbered } from "./souls.ts";

interface Entry {
  code: number;
  reward_state: number;
}

const waiting = 1;
const taken = 0;

/** The reward for holding a seat for the first time. */
export class SoulRewardItem extends cellOf<typeof layout, Entry | null, "reward">() {
  reward = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.btnGet.on("touchTap", this.take, this);
  }

  private get isWaiting(): boolean {
    return Boolean(this.data) && ownSouls().soulsReward[this.data!.code] === waiting;
  }

  protected override dataChanged(): void {
    const soul = this.data && soulNumbered(this.data.code);
    if (!soul) return;
    const { isWaiting } = this;
    this.reward.data = ItemMgr.getItemDataListByDropID(soul.drop)[0];
    this.nameTxt.text = soul.name;
    this.lineTxt.text = lang(15013, `[color=${isWaiting ? "#00AA0F" : "#FF3737"}]${soul.name}[/color]`);
    this.btnGet.enabled = this.btnRed.visible = isWaiting;
    this.pages.state = this.data!.reward_state === taken ? "taken" : "open";
  }

  private take(): void {
    if (this.isWaiting) ArmyServices.ins.getSoulReward(this.data!.code);
  }
}
