import type { NewCardData } from "#declarations/NewCardData.ts";
import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { GameWindowPage } from "#shell/windows/GameWindowPage.ts";
import type { HeroPageArgs } from "./detailRecords.ts";
import { showResources } from "./resources.ts";

/** The base of the pages in the windows of heroes. The window gives a page its hero anew whenever that has changed. */
export abstract class HeroPage extends GameWindowPage {
  constructor(view: string) {
    super("HeroCultivate", view);
  }

  protected get args(): HeroPageArgs | null {
    return this.data;
  }
  protected get heroId(): string {
    return this.args?.id ?? "";
  }
  /** The hero if it is the player's. */
  protected get own(): NewCardData | undefined {
    return NewCardService.instance.getCardDataById(this.heroId);
  }

  /** What the player has of these things stands at the top. */
  protected showResources(items: readonly number[]): void {
    if (this.args) showResources(this.args.window, items);
  }
}

/** The base of such a page, with the children and pages of its layout. */
export function heroPageOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, HeroPage, Own> {
  return fromLayout<L, HeroPage, Own>(HeroPage, () => [address.split("/")[1]]);
}
