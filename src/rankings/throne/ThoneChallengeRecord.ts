/*
 * Lists past fights for thrones on two sides, attack and defence. The opener passes both lists,
 * and the page of the controller `side` selects the one to show. A change of side only invalidates
 * the window, and `commitProperties` then fills the list again. Each row gets its side along with
 * the record, because the record itself doesn't supply it to the cell.
 */
import type {
  ThoneChallengeRecord as layout,
  ThoneChallengeRecordItem as rowLayout,
} from "#assets/ui/Throne/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { RecordInfo } from "#schema/SealKing_proto.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type Fighter, ThroneHeroItemRender } from "./ThroneHeroItemRender.ts";

type Side = "attack" | "defence";

/** A fight for a throne, with the opponent and the result. */
class ThoneChallengeRecordItem extends cellOf<typeof rowLayout, (RecordInfo & { side: Side }) | null>() {
  protected override createChildren(): void {
    this.herolist.itemRenderer = ThroneHeroItemRender;
  }

  protected override dataChanged(): void {
    // A cell may have no data. It then keeps its former content.
    if (!this.data) return;
    const { side, name, time, lineUp, winOrFail } = this.data;
    this.pages.result = winOrFail ? "won" : "lost";
    this.pages.side = side;
    this.nameTxt.text = name;
    this.timeTxt.text = time;
    this.herolist.data = lineUp.map(({ cardId: defId, cardStar: star, cardLv: level }): Fighter => {
      return { defId, star, level };
    });
  }
}

/** Lists the player's fights for thrones: challenges by the player and by others. */
export class ThoneChallengeRecord extends windowOf<typeof layout>("Throne/ThoneChallengeRecord", "DIALOG", {
  keepsFoot: true,
}) {
  private records: Readonly<Record<Side, readonly RecordInfo[]>> = { attack: [], defence: [] };

  override setWinData(attack: readonly RecordInfo[] = [], defence: readonly RecordInfo[] = []): void {
    // The keys are the page names of the controller, so `commitProperties` can use the page as the
    // key. A list that is undefined becomes empty.
    this.records = { attack, defence };
  }

  override onInit(): void {
    super.onInit();
    this.recordList.itemRenderer = ThoneChallengeRecordItem;
    this.ui!.getController("side")!.on("changed", () => this.invalidateProperties(), this);
  }

  protected override commitProperties(): void {
    const { side } = this.pages;
    const records = this.records[side];
    this.pages.list = records.length ? "shown" : "empty";
    // Each record is copied, so the side is not written into the shared throne record.
    this.recordList.data = records.map((record) => ({ ...record, side }));
  }
}
register("ThoneChallengeRecord", ThoneChallengeRecord);
