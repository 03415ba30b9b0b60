/*
 * Shows the player's lineup against an opponent's and starts the attack at one of three
 * difficulties. The lineups arrive as the window's data and go to the board; each change of the
 * board marks the window for an update, in which both strengths are worked out from the heroes on
 * it. A changed lineup of the player is loaded again and takes the same path. An attack sends the
 * request and closes the window.
 */
import type { GuildFightReadyView as layout } from "#assets/ui/Guild/GuildFightReadyView.ts";
import { askOnce, stayUntilFight } from "#battle/fights/asking.ts";
import { driver } from "#battle/fights/challenge.ts";
import { enemyPowerText } from "#battle/lineups/lineupPower.ts";
import type { SlotMap } from "#battle/lineups/records.ts";
import { SlotBoard } from "#battle/lineups/SlotBoard.ts";
import { Strength } from "#battle/lineups/Strength.ts";
import { FightReadyTeamType, type FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { airOver } from "#declarations/lands.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { GuildFightPlayerInfo } from "#schema/Guild_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { guildRule } from "../guildRules.ts";
import { GuildService } from "../GuildService.ts";
import { GuildLeague } from "./GuildLeague.ts";
import { starPage } from "./PlayerFightInfoRender.ts";

const { HERO, ENEMY } = FightReadyTeamType;

/** The lineups of the player and of an opponent from the other guild. */
export interface MatchLineups {
  /**
   * Replaced on this same object when the player edits the lineup, so the window's data stay
   * current.
   */
  heroMap: SlotMap;
  heroName: string;
  enemyMap: SlotMap;
  enemyPower: number;
  enemyName: string;
  showHp: boolean;
  showEn: boolean;
  /**
   * Decides the scene and music, which of the player's lineups is loaded, and the kind of fight
   * that is asked for.
   */
  fightType: FightTypeEnum;
  obj: GuildFightPlayerInfo;
}

/** Shows both lineups before an attack in the league and lets the player choose the difficulty. */
export class GuildFightReadyView extends windowOf<typeof layout, "board" | "strength">(
  "Guild/GuildFightReadyView",
  "FULL",
  { packages: ["FightReady"], fadein: undefined, fadeout: stayUntilFight },
) {
  board = onChild(SlotBoard);
  strength = onChild(Strength);

  private get lineups(): MatchLineups {
    return this.data;
  }

  private get attacksLeft(): number {
    // Counts as 0 until the data of a match have been received, and an attack is then refused.
    return GuildLeague.fightData?.fightNum ?? 0;
  }

  override onInit(): void {
    super.onInit();
    this.board.isFixed = true;
    // The strengths are not computed here but in `commitProperties`, which this call brings about.
    this.board.on("changed", () => this.invalidateProperties(), this);
    this.rewardList.itemRenderer = ShowItemRender;
  }

  override onLoad(): void {
    const { heroName, enemyName, enemyMap, fightType, obj } = this.lineups;
    const { bg, music } = driver().getBattleSceneConfig(fightType);
    this.option.screen_bgm = music;
    this.bg.url = bg;
    this.air.url = airOver(bg);
    this.on(GameEvent.UPDATELINEINFO, this.onNewLineup);
    // The position in the array gives the difficulty: `btnTZ1` attacks with 1, `btnTZ2` with 2 and
    // `btnTZ3` with 3.
    for (const [index, button] of [this.btnTZ1, this.btnTZ2, this.btnTZ3].entries())
      this.addClickListener(button, () => this.attack(index + 1));
    this.addClickListener(this.btnBZ, () => driver().gonghuizhanDefense());
    this.addClickListener(this.btnReturn2, () => this.close());

    this.ownTxt.text = heroName;
    this.enemyTxt.text = enemyName;
    this.pages.star = starPage(obj.star);
    this.timesTxt.text = `剩余挑战次数:${this.attacksLeft}`;
    // The rule holds several drops separated by "|", of which only the first is shown: "a|b|c"
    // gives "a".
    this.rewardList.data = readDropText(guildRule(34).split("|")[0]);
    // Dropped before the sides are filled, since the window can be loaded again for another
    // opponent.
    this.strength.forget();
    this.board.showSide(HERO, this.lineups.heroMap);
    this.board.showSide(ENEMY, enemyMap);
  }

  private onNewLineup(): void {
    // Only the player's side is read and drawn again; the opponent's stays as it was handed over.
    this.lineups.heroMap = driver().loadFightPos(this.lineups.fightType);
    this.board.showSide(HERO, this.lineups.heroMap);
  }

  protected override commitProperties(): void {
    // An update can be due while the window has no data, and the opponent's power could not be
    // read then.
    if (!this.data) return;
    // The result keeps the order of the sides, so the first entry is the player's and the second
    // the opponent's.
    const [own, enemies] = [HERO, ENEMY].map((side) => this.board.heroesOf(side));
    this.strength.showOwn(own!, Common.parseBattle);
    this.strength.showEnemy(enemies!, enemyPowerText(this.lineups.enemyPower, enemies!));
  }

  private attack(difficulty: number): void {
    // With no attacks left only a notice appears, and the window stays open.
    if (this.attacksLeft <= 0) return TipsViewSystem.show(lang(72));
    const { fightType, obj } = this.lineups;
    // The window closes right after asking and does not wait for the reply.
    askOnce(fightType, () => GuildService.instance.sendGetGuildFightStr(obj.playerId, difficulty));
    this.close();
  }

  override onDestroy(): void {
    // Empties the board when the window is destroyed, as the board is filled on every load.
    this.board.clear();
  }
}
register("GuildFightReadyView", GuildFightReadyView);
