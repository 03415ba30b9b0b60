import type { ContractHeroItem } from "#assets/ui/ResonatingCrystal/HeroContractMainView.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { HeroManagementService } from "../management/HeroManagementService.ts";

/** The kinds of fight in whose lineup a hero stands: such a one cannot be bound. */
export const lineupsOf = (id: string) => HeroManagementService.instance.getHeroBattleCampInfo(id);

export interface HeroConstractSelectItemRender extends Omit<Children<typeof ContractHeroItem>, "frame"> {}

/** A hero that can be bound; under a contract it is shown in the lent form. */
export class HeroConstractSelectItemRender extends GListItemRender<NewCardData | null> {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data } = this;
    this.frame.data = data && { ...data, constractType: 2 };
    this.ui.getController("lock")!.page = "free";
    this.ui.getController("isFight")!.page = data && lineupsOf(data.id).length ? "yes" : "no";
  }
}
register("HeroConstractSelectItemRender", HeroConstractSelectItemRender as never);
