/*
 * Fills a dialog from one request: the page shows "asked" until askForStars answers, then apart
 * splits the lines into the others and the player's own one, and placeOf turns each into the data
 * that PrizedPlace draws.
 */
import type { SkyWarStarView as layout } from "#assets/ui/SkyWar/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { type Prized, PrizedPlace } from "#home/cells/PrizedPlace.ts";
import { onChild } from "#kit/renders/binding.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { apart } from "./ranks.ts";
import { askForStars, type StarLine } from "./requests.ts";

/** Whom the others have cheered and given most this evening. */
export class SkyWarStarView extends windowOf<typeof layout, "own">("SkyWar/SkyWarStarView", "DIALOG") {
  own = onChild(PrizedPlace);

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = PrizedPlace;
  }

  override onLoad(): void {
    this.list.data = [];
    this.pages.state = "asked";
    askForStars((lines) => {
      // The answer may come after the dialog has left the stage.
      if (!this.stage) return;
      const [others, own] = apart(lines);
      this.list.data = others.map((line) => placeOf(line));
      this.own.data = own ? placeOf(own, true) : null;
      this.pages.state = others.length ? "some" : "none";
    });
  }
}
register("SkyWarStarView", SkyWarStarView);

/** The first ones get what the first places of the fights get. */
function placeOf({ score, ...player }: StarLine, isOwn = false): Prized {
  // Ranks start at 1, so rank 1 takes entry 0 and rank 3 takes entry 2. A rank beyond the end of
  // the table finds no drop and gets an empty prize list.
  const drop = (CommonConfig.getData(Enumcommon.ID_190106) as number[])[player.Rank - 1];
  const prize = drop ? ItemMgr.getItemDataListByDrop(drop) : [];
  return { player, value: `人气 ${overLength(score)}`, prize, isOwn };
}
