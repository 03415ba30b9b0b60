/*
 * Compares a hero before and after a change of level and reports the player's answer to the
 * opener. The type in the window data decides which level field is read on each side, which text
 * appears and which page of the layout is used. Both buttons end in the same method, which calls
 * the matching callback, if there is one, and then closes the window.
 */
import type { ResonatingCrystalTipsView as layout } from "#assets/ui/ResonatingCrystal/InheritanceRoomMainView.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ResonatingCrystalServices } from "./ResonatingCrystalServices.ts";

interface Change {
  /** 1 before a hero leaves its cell, 0 after it was put into one. */
  type: 0 | 1;
  oldCard: NewCardData;
  newCard: NewCardData;
  cardId?: string;
  cellId?: number;
  onConfirm?(choice: object): void;
  onCancel?(): void;
}

type Wrapped = "oldHeroItem" | "newHeroItem";
/** Shows how the level of a hero changes when it is put into a cell or leaves it. */
export class ResonatingCrystalTipsView extends windowOf<typeof layout, Wrapped>(
  "ResonatingCrystal/ResonatingCrystalTipsView",
  "DIALOG",
) {
  oldHeroItem = onChild(CardItemRender2);
  newHeroItem = onChild(CardItemRender2);

  override onLoad(): void {
    const { type, oldCard, newCard } = this.data as Change;
    this.ui.getController("type").selectedIndex = type;
    this.oldHeroItem.data = oldCard;
    this.newHeroItem.data = newCard;
    // The shared level is in resonancelevel. For a hero with level 40 and a shared level of 120,
    // type 0 shows 40 and then 120, type 1 shows 120 and then 40.
    this.oldLevelTxt.text = lang(846, type ? oldCard.resonancelevel : oldCard.level);
    this.newLevelTxt.text = lang(846, type ? newCard.level : newCard.resonancelevel);
    this.tipsTxt.text = lang(type ? 840 : 838);
    this.timeTxt.text = lang(841, coolDown());
    // The main page opens this window as long as the mark names a hero in a cell, so the mark is
    // used up here.
    if (!type) ResonatingCrystalServices.insatnce.updateMark = "";
    this.addClickListener(this.btnConfirm, () => this.answer("onConfirm"));
    this.addClickListener(this.btnCancel, () => this.answer("onCancel"));
  }

  private answer(name: "onConfirm" | "onCancel"): void {
    const { cardId, cellId } = this.data as Change;
    (this.data as Change)[name]?.({ cardId, cellId });
    this.close();
  }
}
register("ResonatingCrystalTipsView", ResonatingCrystalTipsView);

function coolDown(): string {
  // timeCd holds hours, minutes and seconds: [1, 30, 0] becomes 5400 seconds.
  const [hours, minutes, seconds] = CommonConfig.getData(Enumcommon.ID_60001).timeCd;
  return DateFormats.getFormatBySecond(3600 * hours + 60 * minutes + seconds, 18);
}
