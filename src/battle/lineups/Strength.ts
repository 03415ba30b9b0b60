import type { Strength as layout } from "#assets/ui/FightReady/choice.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import type { List } from "#kit/List.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FightUtils, type RaceGroup } from "../fights/FightUtils.ts";
import { powerOf } from "./lineupPower.ts";
import { currentEffect } from "./RaceHelpUtils.ts";
import type { LineupCard } from "./records.ts";

/** Where the icons of new bonuses fly. */
const toBonuses = 2;

type Heroes = readonly LineupCard[];
const idsOf = (heroes: Heroes) => heroes.map(({ defId = 0 }) => defId);

interface Worth {
  bonuses: readonly RaceGroup[];
  power: number;
}

export interface Strength extends Children<typeof layout> {}

/** The power of a lineup's sides and the bonuses of their camps. What the player gains is told. */
export class Strength extends FairyRender {
  private heroes: [own: Heroes, enemy: Heroes] = [[], []];
  /** What the player's side was worth before; nothing while that would be no news. */
  private before: Worth | null = null;

  protected override createChildren(): void {
    for (const [side, list] of [this.listRace1, this.listRace2].entries()) {
      list.itemRenderer = GListLabelRender;
      list.on("touchTap", () => this.explain(side), this);
    }
  }

  private explain(side: number): void {
    FairyGUI.open([WindowType.RaceHelpView, idsOf(this.heroes[side])]);
  }

  /** What is shown next is no gain. */
  forget(): void {
    this.before = null;
  }

  showOwn(heroes: Heroes, write: (power: number) => string = String): void {
    this.heroes[0] = heroes;
    const { before } = this;
    const bonuses = showBonuses(this.listRace1, this.noBonus1, heroes);
    const power = powerOf(heroes);
    this.labelFight1.text = write(power);
    this.effect.text = currentEffect(idsOf(heroes));
    this.before = { bonuses, power };
    if (before) tellGains(before, this.before);
  }

  /** Lineups that are set for later have no enemy. */
  showEnemy(heroes: Heroes, power: string): void {
    this.heroes[1] = heroes;
    (this.ui as View<typeof layout>).getController("enemy").page = heroes.length ? "yes" : "no";
    showBonuses(this.listRace2, this.noBonus2, heroes);
    this.labelFight2.text = power;
  }
}

function tellGains(before: Worth, now: Worth): void {
  const isGain = ({ type, level }: RaceGroup) =>
    !before.bonuses.some((old) => old.type === type && old.level >= level);
  const gains = now.bonuses.filter(isGain).map(({ icon }) => icon);
  if (gains.length) TipsViewSystem.flyImg(gains, toBonuses);
  if (now.power !== before.power) TipsViewSystem.power(now.power, before.power);
}

function showBonuses(list: List, none: DisplayObject, heroes: Heroes): RaceGroup[] {
  const bonuses = FightUtils.getRaceGroupByHeroIds(idsOf(heroes));
  list.data = bonuses.map(({ id, icon }) => ({ icon, title: String(FightUtils.getNumberByCampID(id)) }));
  none.visible = heroes.length > 0 && !bonuses.length;
  return bonuses;
}
