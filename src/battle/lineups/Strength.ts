import type { Strength as layout } from "#assets/ui/FightReady/choice.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { List } from "#kit/List.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FightUtils, type RaceGroup } from "../fights/FightUtils.ts";
import { powerOf } from "./lineupPower.ts";
import { currentEffect, effectsOf } from "./RaceHelpUtils.ts";
import type { LineupCard } from "./records.ts";

/** The place to which the icons of new bonuses fly. */
const toBonuses = 2;
const pause = 250;

type Heroes = readonly LineupCard[];
const idsOf = (heroes: Heroes) => heroes.map(({ defId = 0 }) => defId);

interface Worth {
  bonuses: readonly RaceGroup[];
  power: number;
}

/** The power of both sides of a lineup, and the bonuses for their camps. Gains are shown to the player. */
export class Strength extends renderOf<typeof layout>() {
  private heroes: [own: Heroes, enemy: Heroes] = [[], []];
  /**
   * The present value of the player's side, and the last one that was shown to the player; undefined if the next one
   * is not to be announced as a gain.
   */
  private worth: Worth = { bonuses: [], power: 0 };
  private told: Worth | null = null;

  protected override createChildren(): void {
    for (const [side, list] of [this.listRace1, this.listRace2].entries()) {
      list.itemRenderer = GListLabelRender;
      list.on("touchTap", () => this.explain(side), this);
    }
  }

  private explain(side: number): void {
    FairyGUI.open([WindowType.RaceHelpView, idsOf(this.heroes[side])]);
  }

  /** The next value is not announced as a gain. */
  forget(): void {
    this.told = null;
  }

  showOwn(heroes: Heroes, write: (power: number) => string = String): void {
    this.heroes[0] = heroes;
    this.worth = {
      bonuses: showBonuses(this.listRace1, this.noBonus1, heroes),
      power: powerOf(heroes),
    };
    this.labelFight1.text = write(this.worth.power);
    // Three effects leave no room for the label.
    this.effect.text = effectsOf(idsOf(heroes)) || currentEffect([]);
    this.told ??= this.worth;
    // If several heroes are added in quick succession, their gains are shown together.
    TimerManager.ins().doTimer(pause, 1, this.tellGains, this);
  }

  private tellGains(): void {
    const { told, worth } = this;
    if (!told || !this.ui.stage) return;
    this.told = worth;
    const isGain = ({ type, level }: RaceGroup) =>
      !told.bonuses.some((old) => old.type === type && old.level >= level);
    const gains = worth.bonuses.filter(isGain).map(({ icon }) => icon);
    if (gains.length) TipsViewSystem.flyImg(gains, toBonuses);
    if (worth.power !== told.power) TipsViewSystem.power(worth.power, told.power);
  }

  /** Lineups for later fights have no enemy. */
  showEnemy(heroes: Heroes, power: string): void {
    this.heroes[1] = heroes;
    this.pages.enemy = heroes.length ? "yes" : "no";
    showBonuses(this.listRace2, this.noBonus2, heroes);
    this.labelFight2.text = power;
  }
}

function showBonuses(list: List, none: DisplayObject, heroes: Heroes): RaceGroup[] {
  const bonuses = FightUtils.getRaceGroupByHeroIds(idsOf(heroes));
  list.data = bonuses.map(({ id, icon }) => ({ icon, title: String(FightUtils.getNumberByCampID(id)) }));
  none.visible = heroes.length > 0 && !bonuses.length;
  return bonuses;
}
