/*
 * Draws one box with its progress and decides what a tap on it does. New data sets the picture and
 * the text. The tap handler reads the same data afterwards, so the picture and the action both
 * follow from one record.
 */
import type { BaoXiangItem as layout } from "#assets/ui/HeavenZone/cells.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { HeavenService } from "./HeavenService.ts";
import type { StarBox } from "./records.ts";

enum State {
  short,
  ready,
  got,
}

/**
 * A claimed box is got whatever its numbers say. Otherwise reaching max is enough: 20 of 20 is
 * ready, 19 of 20 is short.
 */
const stateOf = ({ cur, max, isGet }: StarBox) => (isGet ? State.got : cur < max ? State.short : State.ready);

/** A box for stars of a chapter or points of the summon. */
export class BaoXiangListRender extends cellOf<typeof layout, StarBox | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    const { data } = this;
    if (!data) return;
    const { id, curGroup, cur } = data;
    // Boxes with a chapter open the reward window in every state, so the claim below only concerns
    // boxes without one.
    if (curGroup) FairyGUI.open([WindowType.StarReword, curGroup, cur]);
    else if (stateOf(data) === State.ready) HeavenService.ins.getDrawBloodWeaponBox(id);
    else
      FairyGUI.open([
        WindowType.BoxTipView,
        readDropText(JsonTableMgr.getByKey(ConfigType.awardBase, id)?.awards),
      ]);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // The values of State serve as page numbers of the controller, so their order must match its
    // pages.
    this.ui.getController("state").selectedIndex = stateOf(this.data);
    this.proTxt.text = `${this.data.cur}/${this.data.max}`;
  }
}
