/*
 * Holds two windows that read their rows from tables and show only those of the first stage. One
 * lets the player pick a hero, filtered by camp: a tap sends the pick to the server, and the
 * window closes once the answer is there. The other lists the results of a draw with their rates
 * and has no further actions. Both name heroes through `nameOf`, which gives an empty name for an
 * unknown id.
 */
import type {
  Activity404HeroView as picks,
  Activity404RewardView as odds,
  WishHeroCell,
  WishOddsCell,
} from "#assets/ui/ActivityGroup/wishHero.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CampFilter } from "#heroes/bag/CampFilter.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { net } from "#net/net.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/**
 * Shared by both windows, so the heroes to pick and the listed chances belong to the same stage.
 */
const isFirstStage = ({ stageId }: { stageId: number }) => stageId === 1;
const nameOf = (hero: number) => getConfigByDefId(hero)?.name ?? "";

/**
 * The frame's button state is 1 for the present wish and 0 for the others. It compares ids of
 * table rows, as `chooseId` is not a hero id.
 */
const PickCell = plainCell<typeof WishHeroCell>()(({ id, cardId }: TableRow<"activity404Pick">) => ({
  ...framed(ShowItemBaseRender, { type: ShowItemType.ItemType_3, itemID: cardId, count: 1 }),
  "frame@button": id === MyData.Activity404info?.chooseId ? 1 : 0,
  nameTxt: nameOf(cardId),
}));

/** Lets the player choose his wish. */
export class Activity404HeroView extends windowOf<typeof picks>(
  "ActivityGroup/Activity404HeroView",
  "DIALOG",
) {
  /**
   * Filtered by stage once for each window; `showCamp` then narrows this list without changing it,
   * so switching back to another camp loses nothing.
   */
  private readonly heroes = (JsonTableMgr.getList(ConfigType.activity404Pick) ?? []).filter(isFirstStage);

  override onLoad(): void {
    this.heroList.itemRenderer = PickCell;
    const filter = new CampFilter(this.campList, (camp) => this.showCamp(camp));
    // The filter belongs to this opening of the window, as `onLoad` creates it, and has to go when
    // that is over.
    this.whenOver(() => filter.dispose());
    this.onDisplayEvent(this.heroList, "itemTap", this.onHero);
    // Camp 0 means all camps, so the window starts with the full list.
    this.showCamp(0);
  }

  private showCamp(camp: number): void {
    // For camp 3 only heroes whose config says 3 remain; a hero without a config appears only
    // under 0.
    this.heroList.data = this.heroes.filter(({ cardId }) => !camp || getConfigByDefId(cardId)?.camp === camp);
  }

  private onHero({ data }: EngineEvent<ItemTap>): void {
    const { id } = data.data as TableRow<"activity404Pick">;
    // The server expects the id of the table row, not the hero's `cardId`. The event and the
    // closing wait for the answer, so the page behind is told only after the wish was sent and
    // answered.
    net.SetActivity404UpHero(id, () => {
      EventMgr.dispatch("REFRESHCHOSEHEROS");
      this.close();
    });
  }
}
register("Activity404HeroView", Activity404HeroView);

/**
 * An award is read as a single entry, whose item id also serves as the hero id for the name. The
 * rate is already in percent: 2.5 becomes "2.5%".
 */
const Activity404RewardlistItem = plainCell<typeof WishOddsCell>()(
  ({ awards, rate }: TableRow<"activity404Draw">) => ({
    ...framed(ShowItemRender, readEntry(awards)),
    nameTxt: nameOf(readEntry(awards).itemID),
    title: `${rate}%`,
  }),
);

/** Lists all possible results of a draw with their chances. */
export class Activity404RewardView extends windowOf<typeof odds>(
  "ActivityGroup/Activity404RewardView",
  "DIALOG",
) {
  override onLoad(): void {
    this.list.itemRenderer = Activity404RewardlistItem;
    // A missing table gives an empty list.
    this.list.data = (JsonTableMgr.getList(ConfigType.activity404Draw) ?? []).filter(isFirstStage);
  }
}
register("Activity404RewardView", Activity404RewardView);
