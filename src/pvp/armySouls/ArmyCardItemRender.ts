/*
 * Draws one army soul as a card and opens its level-up window on a tap. The row found for the
 * soul's level decides the look: with a row the card is active and shines, without one it is gray
 * and asleep.
 */
import type { SoulCard as layout } from "#assets/ui/ArmySoul/cells.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { ArmyData } from "./ArmyData.ts";
import { SoulRender } from "./SoulRender.ts";
import { levelOf, rowAt } from "./souls.ts";

const middle = [90, 125] as const;
const firstCap = 10;

/** A soul of the player, with its level and its bonus. */
export class ArmyCardItemRender extends fromLayout<typeof layout, SoulRender>(SoulRender) {
  protected override createChildren(): void {
    this.ui.on("touchTap", () => this.data && openScreen(WindowType.ArmySoulLvUpView, this.data.code), this);
  }

  protected override dataChanged(): void {
    const soul = this.data;
    // A cell without a soul must not keep the light of the one it showed before.
    if (!soul) return this.removeLight();
    this.draw(soul);
    const level = levelOf(soul.code);
    const row = rowAt(soul, level);
    this.pages.state = row ? "active" : "asleep";
    this.ui.grayed = !row;
    this.nameTxt.text = soul.name;
    this.powerTxt.text = String(row?.grade ?? 0);
    const bar = this.lvBar as unknown as ProgressBar;
    // Without a row there is no level_max, so the bar gets 10 as its maximum and no title. With
    // one, level 3 of 20 reads "Lv.3/20".
    bar.max = row?.level_max ?? firstCap;
    bar.value = level;
    bar.title = row ? `Lv.${level}/${row.level_max}` : "";
    this.imgRed.visible = ArmyData.getRedTips(soul.code);
    if (row) this.shine(soul, middle, this.ui.children.length, 0.9);
    else this.removeLight();
  }
}
