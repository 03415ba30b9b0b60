import type { NewCardData } from "#declarations/NewCardData.ts";
import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { GameWindowPage } from "#shell/windows/GameWindowPage.ts";
import type { HeroPageArgs } from "./detailRecords.ts";
import { showResources } from "./resources.ts";

/** The base class of the pages in the windows of heroes. The window passes the hero again after each change. */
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
  /** The hero, if the player owns it. */
  protected get own(): NewCardData | undefined {
    return NewCardService.instance.getCardDataById(this.heroId);
  }

  /** Shows at the top how many of these items the player has. */
  protected showResources(items: readonly number[]): void {
    if (this.args) showResources(this.args.window, items);
  }
}

/** Makes the base class of such a page from its layout. */
export function heroPageOf<L extends Layout, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, HeroPage, Own> {
  return fromLayout<L, HeroPage, Own>(HeroPage, () => [address.split("/")[1]]);
}
