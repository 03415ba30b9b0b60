/*
 * Shows one reward cell on an animated background with the number of its round, both filled by a
 * single `setData` call.
 */
import { MediaKind, MDIGraphRender } from "#home/widgets/MDIGraphRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { onChild } from "#kit/renders/binding.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";

/** The great reward of the boss that all servers fight. */
export class CrossBossBigRewardItem extends FairyRender {
  item = onChild(ShowItemRender);
  bgMc = onChild(MDIGraphRender);
  declare roundText: TextField;

  setData(reward: ShownItem | null | undefined, round: number): void {
    // Without a reward the cell keeps the data it had, while the round number still changes.
    if (reward) this.item.data = reward;
    this.roundText.text = String(round);
    this.bgMc.load("ui_tbbg", MediaKind.skeleton);
  }
}
