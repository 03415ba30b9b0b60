/*
 * Shows the waiting heroes and passes the player's decision on to the functions in
 * unlimitedDraw.ts. The opener hands over the ids of the rows and whether the activity is over;
 * the load turns the rows into heroes with their stars. The rest after many draws comes from
 * UnlimitDrawService and appears as a countdown on the button for drawing on.
 */
import type {
  NewHeroCell,
  SummonThreeHundredView as layout,
} from "#assets/ui/SummonIngView/SummonThreeHundredView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { onDrawOn, onTake } from "../result/unlimitedDraw.ts";
import { heroesOf, UnlimitDrawService } from "./UnlimitDrawService.ts";

const drawOn = "继续抽";

interface Waiting {
  /** 0 while the activity is running, 1 when it is over. */
  type: number;
  /** The ids of rows in the table `draw`. */
  ids: readonly number[];
}

interface WaitingHero {
  heroID: number;
  defId: number;
  star: number;
}

/** Marks heroes that the player does not own. */
const HeroNewItemRender = plainCell<typeof NewHeroCell>()((hero: WaitingHero) => ({
  ...framed(CardItemRender2, hero),
  "new.visible": !NewCardService.instance.cardIsActiveByHeroID(hero.heroID),
}));

/** Shows the ten heroes of the unlimited draw that the player can take or refuse. */
export class SummonThreeHundredView extends windowOf<typeof layout>(
  "SummonIngView/SummonThreeHundredView",
  "DIALOG",
) {
  private heroes: WaitingHero[] = [];

  override onLoad(): void {
    const { type, ids } = this.data as Waiting;
    // The id of the award serves as both ids of the hero. The stars are needed by onTake, which
    // asks a different question if a hero has 5 or more; a hero without a config counts as 0.
    this.heroes = heroesOf(ids).map(({ itemID }) => ({
      heroID: itemID,
      defId: itemID,
      star: getConfigByDefId(itemID)?.initStar ?? 0,
    }));
    // Selects the page for a running activity or for one that is over.
    this.ui.getController("type").selectedIndex = type;
    this.list.itemRenderer = HeroNewItemRender;
    this.list.data = this.heroes;
    this.remainCount.text = lang(784, UnlimitDrawService.instance.drawNum ?? 0);
    this.showRest();
    this.addClickListener(this.remainBtn, this.onDrawOn);
    this.addClickListener(this.awardBtn, () => onTake(this.heroes));
    this.addClickListener(this.btnOk, () => this.close());
    this.onDisplayEvent(this.list, "itemTap", this.onHero);
  }

  private restLeft(): number {
    // Zero or less means that the rest is over. A missing wait time counts as 0 and so gives a
    // negative result.
    return (UnlimitDrawService.instance.waitTime ?? 0) - MyData.serverTime;
  }

  /**
   * The title is set first, because no countdown starts without a rest. After a countdown, `onEnd`
   * puts the same title back.
   */
  private showRest(): void {
    const left = this.restLeft();
    this.remainBtn.title = drawOn;
    const onEnd = () => (this.remainBtn.title = drawOn);
    if (left > 0) countDown(this.remainBtn, { seconds: left, format: "minutes", onEnd });
  }

  private onDrawOn(): void {
    // During the rest the window stays open, and the function below just shows a notice. A rest of
    // exactly 0 counts as over in both places, so the window closes just when a draw is requested.
    if (this.restLeft() <= 0) this.close();
    // Calls the imported function, not this method.
    onDrawOn();
  }

  private onHero({ data }: EngineEvent<ItemTap>): void {
    const { defId, star } = data.data as WaitingHero;
    openScreen(WindowType.HeroManagementHeroInfo, { defId, star });
  }
}
register("SummonThreeHundredView", SummonThreeHundredView);
