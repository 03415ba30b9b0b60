/*
 * Builds a team in a local `HelpTeam` and sends it as help for a hold. Taps on heroes and the
 * quick button change that team first and then call `showTeam`, which redraws the places, the
 * stars and the reward tiers and marks the chosen heroes again. The camp filter changes only the
 * heroes on offer, so chosen heroes of other camps stay in the team.
 */
import type {
  GuildWarHelpView as layout,
  GuildWarScoreItem as scoreLayout,
} from "#assets/ui/GuildWar/teams.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";
import { GuildWarSelectItemRender } from "./GuildWarSelectItemRender.ts";
import { GuildWarServices } from "./GuildWarServices.ts";
import { HelpTeam } from "./HelpTeam.ts";
import { Lock, type LockedHero, starsOf } from "./warHeroes.ts";

const camps = [1, 2, 3, 4, 5, 6];
/**
 * The mode in which `getHeroListByType` also takes the first six heroes of team 0 into account.
 * Mode 1 leaves them out.
 */
const toHelp = 2;
/**
 * `camp` holds an index in `camps`, so 0 already means the first camp and can't stand for all.
 */
const allCamps = -1;

/**
 * Lets the player choose six heroes to help the hold in `curTargetInfo`. The window is opened with the number of the
 * team.
 */
export class GuildWarHelpView extends windowOf<typeof layout>("GuildWar/GuildWarHelpView", "DIALOG", {
  packages: ["FightReady"],
}) {
  override destoryType = 1;
  private team = new HelpTeam();
  private camp = allCamps;
  private heroes: LockedHero[] = [];

  private get row(): TableRow<"legionWarStronghold"> {
    // Without an open hold, the row of hold 1 is used. The table must have a row for the id.
    return strongholdOf(GuildWarData.curTargetInfo?.id ?? 1)!;
  }

  override onInit(): void {
    super.onInit();
    this.upList.itemRenderer = this.heroList.itemRenderer = GuildWarSelectItemRender;
    this.scoreList.itemRenderer = GuildWarScoreItem;
    this.campList.itemRenderer = GListLabelRender;
    this.campList.data = camps.map((camp) => ({ icon: R.getCardRaceIconURL(camp) }));
    this.campList.on("itemTap", this.onCamp, this);
    this.heroList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.onHero(data.data), this);
    this.upList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.remove(data.data.id), this);
    this.btnQuick.on("touchTap", this.fill, this);
    this.btnOk.on("touchTap", this.send, this);
  }

  override onLoad(): void {
    // A new team for each opening, so that the choice from the last one does not come back.
    this.team = new HelpTeam();
    this.camp = allCamps;
    this.campList.clearSelection();
    this.showHeroes();
    this.showTeam();
  }

  override onHide(): void {
    this.heroes = [];
    this.heroList.data = [];
  }

  // What is shown

  private showHeroes(): void {
    // Turns the index into the number of a camp, with 0 for all: index 2 gives camp 3.
    const camp = this.camp === allCamps ? 0 : camps[this.camp]!;
    this.heroes = GuildWarData.getHeroListByType(camp, toHelp);
    this.heroList.data = this.heroes;
    this.showChoice();
  }

  /**
   * The marks belong to places in the list, not to heroes, so they are set anew whenever the list
   * or the team changes.
   */
  private showChoice(): void {
    this.heroList.clearSelection();
    for (const [index, { id }] of this.heroes.entries())
      if (this.team.has(id)) this.heroList.addSelection(index);
  }

  private showTeam(): void {
    const { ids, stars } = this.team;
    // The chosen heroes are looked up among all camps, because `heroes` may be filtered and lack
    // some of them.
    const all = GuildWarData.getHeroListByType(0, toHelp);
    const chosen = ids.map((id) => all.find((hero) => hero.id === id));
    // The list keeps its full length. With four heroes chosen out of six, the last two entries are
    // `{ showAdd: 1 }`.
    this.upList.data = Array.from({ length: HelpTeam.size }, (_, index) => chosen[index] ?? { showAdd: 1 });
    this.starTxt.text = String(stars);
    const { alcorStar, alcorEarnings } = this.row;
    // The last tier whose limit is strictly below the team's stars. With limits 0, 10 and 20, a
    // team with 20 stars gets index 1 and one with 21 gets index 2. An empty team with 0 stars
    // gets -1, so no tier is marked.
    const reached = alcorStar.findLastIndex((least) => least < stars);
    this.scoreList.data = alcorEarnings.map((earnings, index) => ({
      star: alcorStar[index],
      earnings,
      isReached: index === reached,
    }));
    this.showChoice();
  }

  // The choice

  /** A second tap on the same camp shows all heroes again. */
  private onCamp({ data: { index } }: EngineEvent<ItemTap>): void {
    this.camp = this.camp === index ? allCamps : index;
    this.campList.clearSelection();
    if (this.camp !== allCamps) this.campList.addSelection(index);
    this.showHeroes();
  }

  private onHero({ id, lock }: LockedHero): void {
    if (lock) TipsViewSystem.show(lang(lock === Lock.holds ? 4115 : 4116));
    else if (this.team.has(id)) return this.remove(id);
    else if (this.team.isFull) TipsViewSystem.show(lang(2301));
    else this.team.add(id, starsOf([id]));
    // The list has already marked the hero, even if it could not be added.
    this.showTeam();
  }

  private remove(id: string | undefined): void {
    // An empty place has no id. Tapping it only redraws the team.
    if (id) this.team.remove(id);
    this.showTeam();
  }

  private fill(): void {
    // Takes the heroes in the order of the list, and only those of the selected camp. What happens
    // with a full team or a hero already chosen is left to `add`.
    for (const { id, lock } of this.heroes) if (!lock) this.team.add(id, starsOf([id]));
    this.showTeam();
  }

  private send(): void {
    if (!this.team.isFull) return TipsViewSystem.show(lang(4148));
    // Read only now, so the request names the owner known at the moment of sending.
    const { curTargetInfo: hold } = GuildWarData;
    if (hold)
      GuildWarServices.ins.helpTeam(hold.id, hold.owner.player.playerID, this.data, this.team.ids, () =>
        TipsViewSystem.show(lang(4119)),
      );
    // The hold has lost its owner while the player was choosing.
    else TipsViewSystem.show(lang(4138));
    // Does not wait for the answer. The message about success comes later, from the callback.
    this.close();
  }
}

interface Tier {
  star: number;
  earnings: TableRow<"legionWarStronghold">["mainEarnings"];
  isReached: boolean;
}

/** What a team with a number of stars earns, and in which time. */
class GuildWarScoreItem extends cellOf<typeof scoreLayout, Tier | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { star, earnings, isReached } = this.data;
    // The second entry is not shown. A period of 600 with a count of 5 gives "5/10", followed by
    // the unit.
    const [period, , count] = earnings;
    this.starTxt.text = `${star}星`;
    this.scoreTxt.text = `${count}/${period / 60}${lang(4131)}`;
    this.pages.reached = isReached ? "yes" : "no";
  }
}

register("GuildWarHelpView", GuildWarHelpView);
