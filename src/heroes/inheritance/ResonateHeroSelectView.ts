/*
 * Fills a list with the heroes passed in as window data, marks the first one and hands the
 * confirmed choice back through onConfirm. The dialog sends no request itself: the opener decides
 * what happens with the card id and the cell id. The row class draws one candidate and copes with
 * rows that have no data.
 */
import type { ResonateHeroSelectView as layout } from "#assets/ui/ResonatingCrystal/InheritanceRoomMainView.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

type Candidate = NewCardData & { showAdd?: boolean };

interface Choice {
  cardArr: readonly Candidate[];
  cellId: number;
  onConfirm?(choice: { cardId: string; cellId: number }): void;
}

/** Lets the player choose a hero for a cell. */
export class ResonateHeroSelectView extends windowOf<typeof layout>(
  "ResonatingCrystal/ResonateHeroSelectView",
  "DIALOG",
) {
  override onLoad(): void {
    this.addClickListener(this.confirmBtn, this.on_Sure);
    this.list.itemRenderer = ResonateHeroSelectItemRender;
    this.list.data = (this.data as Choice).cardArr;
    this.list.selectedIndex = 0;
  }

  private on_Sure(): void {
    const { cardArr, cellId, onConfirm } = this.data as Choice;
    const hero = cardArr[this.list.selectedIndex];
    // With an empty cardArr, index 0 finds nothing. The player then gets a message and the dialog
    // stays open.
    if (!hero) return TipsViewSystem.show(lang(850));
    onConfirm?.({ cardId: hero.id, cellId });
    this.close();
  }
}
register("ResonateHeroSelectView", ResonateHeroSelectView);

class ResonateHeroSelectItemRender extends GListItemRender<Candidate | null | undefined> {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data, ui, frame } = this;
    frame.data = data;
    if (!data) return;
    // The two controllers count in opposite ways: a locked hero selects page 0 of "lock", while
    // showAdd selects page 1 of "jiahao".
    ui.getController("lock")!.selectedIndex = data.lock ? 0 : 1;
    ui.getController("jiahao")!.selectedIndex = data.showAdd ? 1 : 0;
  }
}
register("ResonateHeroSelectItemRender", ResonateHeroSelectItemRender);
