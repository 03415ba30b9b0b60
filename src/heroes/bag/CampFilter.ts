import type { CampTab } from "#assets/ui/common/heroCards.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import type { ItemTap, List } from "#kit/List.ts";
import { R } from "#shell/ui/R.ts";

interface CampEntry {
  selected: 0 | 1;
  camp: number;
}

const CampListItemRender = plainCell<typeof CampTab>()(({ selected, camp }: CampEntry) => ({
  "@button": selected,
  "icon.url": R.getCardRaceBigIconURL(camp),
}));

/** The row of camps above a list of heroes. The player can choose one of them, or none unless `always` is set. */
export class CampFilter {
  /** The chosen camp, 0 for all. */
  camp = 0;
  always = false;
  private readonly entries: ArrayCollection<CampEntry>;

  constructor(
    private readonly list: List,
    private readonly onChange: (camp: number) => void,
    camps: readonly number[] = [1, 2, 3, 4, 5, 6],
  ) {
    this.entries = new ArrayCollection(camps.map((camp) => ({ selected: 0, camp })));
    list.itemRenderer = CampListItemRender;
    list.data = this.entries;
    list.on("itemTap", this.onTap, this);
  }

  private onTap({ data }: { data: ItemTap }): void {
    ignoreSecondTap(data.cell);
    const tapped = data.index + 1;
    if (tapped === this.camp && this.always) return;
    this.select(tapped === this.camp ? 0 : tapped);
    this.onChange(this.camp);
  }

  /** Chooses a camp without calling `onChange`. */
  select(camp: number): void {
    for (const other of new Set([this.camp, camp])) {
      if (other) this.entries.replaceItemAt({ selected: other === camp ? 1 : 0, camp: other }, other - 1);
    }
    this.camp = camp;
  }

  dispose(): void {
    this.list.off("itemTap", this.onTap, this);
  }

  /** Shows red dots on camps. The keys are the numbers of the camps. */
  mark(camps: Readonly<Record<number, unknown>>): void {
    for (let camp = 1; camp <= 6; camp++) {
      const dot = this.list.cellAt(camp - 1)?.child("imgRed");
      if (dot) dot.visible = Boolean(camps[camp]);
    }
  }
}
