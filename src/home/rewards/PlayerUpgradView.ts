/*
 * Fills the window for a level-up from the table of player levels. It compares the level announced
 * last with the current one, sums the rewards of the levels in between and looks for the next
 * level that opens something.
 */
import type { PlayerUpgradView as layout } from "#assets/ui/GainitemView/GainitemView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { isPastLessons } from "../navigation/tutorial.ts";
import { onChild } from "#kit/renders/binding.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { playTitle } from "./titles.ts";

const rowsOfLevels = () => JsonTableMgr.getList(ConfigType.playerLv) ?? [];

/** Shows a new level: what it has unlocked, and what will come next. */
export class PlayerUpgradView extends windowOf<typeof layout, "mcGraph" | "item">(
  "GainitemView/PlayerUpgradView",
  "DIALOG",
  { sound: "player_up" },
) {
  mcGraph = onChild(DBGraphRender);
  item = onChild(ShowItemRender);

  override onLoad(): void {
    const { level } = MyData.user;
    // Without a remembered level, both values are equal and the reward count is 0.
    const before = MyData.oldLv || level;
    // The level must be announced only once.
    MyData.oldLv = level;
    // Comes after the level is stored, so a window that closes at once still counts as an
    // announcement.
    if (isPastLessons()) return this.close();
    playTitle(this.mcGraph, "等级", "提升");
    this.oldLv.text = String(before);
    this.curLv.text = String(level);
    // Several levels can be gained at once: from 9 to 11, the rows 10 and 11 are summed, and 9 is
    // left out.
    const reached = rowsOfLevels().filter((row) => row.level > before && row.level <= level);
    const count = reached.reduce((sum, { zs }) => sum + zs, 0);
    this.item.data = { itemID: MoneyType.BIND_DIAMON, type: 1, count };
    this.showNext(level);
    this.closeOnTap();
  }

  private showNext(level: number): void {
    // Takes the first match in table order, so the rows have to be sorted by ascending level.
    const next = rowsOfLevels().find((row) => row.level > level && row.guideOpen);
    this.pages.type = next ? "next" : "last";
    if (!next) return;
    const module = JsonTableMgr.getByKey(ConfigType.open, next.guideOpen);
    this.dec.text = next.des;
    this.way.url = `${next.openIcon}_png`;
    if (module) this.openName.text = module.text;
    this.openLv.setVar("count", next.level);
  }
}

register("PlayerUpgradView", PlayerUpgradView);
