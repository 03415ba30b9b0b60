import type { ContractHeroItem } from "#assets/ui/ResonatingCrystal/HeroContractMainView.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { HeroManagementService } from "../management/HeroManagementService.ts";

/** The kinds of fight whose lineup contains the hero. Such a hero can't get a contract. */
export const lineupsOf = (id: string) => HeroManagementService.instance.getHeroBattleCampInfo(id);

/** A hero that can get a contract. If it already has one, it is shown in its other form. */
export class HeroConstractSelectItemRender extends cellOf<
  typeof ContractHeroItem,
  NewCardData | null,
  "frame"
>() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data } = this;
    this.frame.data = data && { ...data, constractType: 2 };
    this.pages.lock = "free";
    this.pages.isFight = data && lineupsOf(data.id).length ? "yes" : "no";
  }
}
register("HeroConstractSelectItemRender", HeroConstractSelectItemRender as never);
