import { endlessTower } from "#assets/tables/endlessTower.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import type { CardStateData, HPEndlessTowerFightRet } from "#schema/EndlessTowerOpr_proto.ts";
import { type Bonuses, bonusesIn } from "#services/attributes/bonuses.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { fight } from "#server/battle/battles.ts";
import type { Wounds } from "#server/battle/Fight.ts";
import { weaponSlot } from "#server/battle/Fighter.ts";
import { sideOfIds, sideOfMonsters } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";

/** How many floors are fought between two buffs. */
const floorsOfBatch = 5;

/**
 * The effects of the buffs in `endlessTowerBuff` during fights. The missing one heals at once and has no effect in
 * fights.
 */
const effects = new Map<number, Bonuses>([
  [101, bonusesIn("201_2_100")],
  [102, bonusesIn("213_2_100")],
  [103, bonusesIn("214_2_100")],
  [104, bonusesIn("204_2_100")],
  [201, bonusesIn("203_2_100")],
  [202, bonusesIn("225_2_100")],
  [203, bonusesIn("216_2_100")],
  [204, bonusesIn("212_2_50")],
  [301, bonusesIn("219_2_100")],
]);
const healing = { buff: 302, share: 0.1 };

/** The result without fights: before the first ones, and when no hero is left. The run is then over. */
const noFights = (): HPEndlessTowerFightRet => ({ towerId: 0, battleInfo: [], isOver: 1 });

/** In seconds: the estimated time that a client needs to show an action, and the start and end of a fight. */
const seconds = { action: 1, around: 3 };

/** The run of a lineup up the tower. The heroes keep their wounds. A buff lasts until the next one is chosen. */
export class EndlessRun {
  /** The last fights, in the form of the message. */
  batch = noFights();
  /** The offered buffs. Empty while the player is still watching the last fights. */
  offer: number[] = [];
  /** The present buff, or 0. */
  buff = 0;
  /** Whether the server chooses the buffs. */
  isAuto = false;
  /** In seconds: how long the client needs to show the last fights. */
  secondsToSee = 0;
  private seenAt = 0;
  /** The heroes by their ids. */
  private readonly states = new Map<string, CardStateData>();

  constructor(
    private readonly player: Player,
    /** The seven ids of the lineup. */
    private readonly lineup: readonly string[],
    /** The next floor. */
    public floor: number,
  ) {}

  get isOver(): boolean {
    return this.batch.isOver === 1;
  }

  /** Whether the run is over and the client has had enough time to show its end. */
  get isPast(): boolean {
    return this.isOver && now() >= this.seenAt;
  }

  /** The floors that were won in the last fights. */
  get passed(): { floor: number; infos: string }[] {
    return this.batch.battleInfo.flatMap(({ fbId, infos }) =>
      fbId! < this.floor ? { floor: fbId!, infos } : [],
    );
  }

  get heroes(): CardStateData[] {
    return [...this.states.values()];
  }

  // Fights

  /** Fights the next floors with the new buff. Only floors above the player's best one have rewards. */
  climb(best: number): void {
    this.batch = noFights();
    const battleInfo: HPEndlessTowerFightRet["battleInfo"] = [];
    const last = this.floor <= best ? best : this.floor + floorsOfBatch - 1;
    let [isOver, time] = [false, 0];
    while (!isOver && this.floor <= last) {
      const { floor, buff } = this;
      const { isWon, report, info } = this.fightFloor(floor > best);
      battleInfo.push({ ...info, fbId: floor, skillIds: buff ? [buff] : [] });
      time += seconds.around + seconds.action * report.eventArr.filter(([kind]) => kind === "line").length;
      if (isWon) this.floor++;
      isOver = !isWon || this.floor > endlessTower.rows.length;
    }
    this.batch = { towerId: this.floor, battleInfo, isOver: Number(isOver) };
    this.secondsToSee = Math.ceil(time);
    this.seenAt = now() + this.secondsToSee;
  }

  private fightFloor(isNew: boolean) {
    const { player, lineup, states } = this;
    const { unit, passAward } = endlessTower.rows[this.floor - 1]!;
    const left = Object.fromEntries([...states].map(([id, { hp }]) => [id, hp]));
    const own = sideOfIds(player, lineup, FightTypeEnum.VACANT, left);
    const {
      isWon,
      report,
      left: lives,
      battleInfo: info,
    } = fight(player, FightTypeEnum.VACANT, sideOfMonsters(unit), isNew ? passAward : undefined, { own });
    this.note(report, lives[0]);
    return { isWon, report, info };
  }

  private note({ roleArr1 }: BattleReport, lives: Wounds): void {
    for (const { pos, heroID: cardId, level: lv, starID = 0, hpMax } of roleArr1) {
      if (pos === weaponSlot) continue;
      const star = getStarConfigByStarId(starID)?.star ?? 0;
      this.states.set(this.lineup[pos]!, { cardId, lv, star, hp: lives[pos] ?? 0, hpMax, pos });
    }
  }

  // Buffs

  /** Offers one buff of each kind. The offer stays the same until one is chosen. */
  makeOffer(): void {
    if (this.offer.length) return;
    const { randSkill1, randSkill2, randSkill3 } = endlessTower.rows[this.floor - 1]!;
    this.offer = [randSkill1, randSkill2, randSkill3].map((buffs) => oneOf(buffs.split("_").map(Number)));
  }

  choose(buff: number): void {
    this.buff = buff;
    this.offer = [];
    if (buff !== healing.buff) return;
    for (const state of this.states.values())
      if (state.hp > 0) state.hp = Math.min(state.hpMax, state.hp + Math.floor(healing.share * state.hpMax));
  }

  chooseAny(): void {
    this.makeOffer();
    this.choose(oneOf(this.offer));
  }

  get bonuses(): Bonuses {
    return effects.get(this.buff) ?? [];
  }
}

const oneOf = <Item>(items: readonly Item[]): Item => items[Math.floor(Math.random() * items.length)]!;
