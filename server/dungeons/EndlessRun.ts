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

/** What the buffs of `endlessTowerBuff` do in fights. The one that is left out heals at once. */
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

/** Before the first fights, and where none can be fought: whoever has no heroes left has come to the end. */
const noFights = (): HPEndlessTowerFightRet => ({ towerId: 0, battleInfo: [], isOver: 1 });

/** About as long as a client shows an action, and the beginning and end of a fight. */
const seconds = { action: 1, around: 3 };

/** One lineup on its way up. Its wounds stay, and each buff holds until the next one. */
export class EndlessRun {
  /** The last fights, as they travel. */
  batch = noFights();
  /** The buffs of which one is to be chosen. None while the player still sees the last fights. */
  offer: number[] = [];
  /** The buff that holds, 0 for none. */
  buff = 0;
  /** Buffs are chosen without the player. */
  isAuto = false;
  /** How long the last fights take to be seen. */
  secondsToSee = 0;
  private seenAt = 0;
  /** The heroes by their ids. */
  private readonly states = new Map<string, CardStateData>();

  constructor(
    private readonly player: Player,
    /** The seven ids of the lineup. */
    private readonly lineup: readonly string[],
    /** The floor that comes next. */
    public floor: number,
  ) {}

  get isOver(): boolean {
    return this.batch.isOver === 1;
  }

  /** Over, and long enough to have been seen to the end. */
  get isPast(): boolean {
    return this.isOver && now() >= this.seenAt;
  }

  /** The floors that the last fights have won. */
  get passed(): { floor: number; infos: string }[] {
    return this.batch.battleInfo.flatMap(({ fbId, infos }) =>
      fbId! < this.floor ? { floor: fbId!, infos } : [],
    );
  }

  get heroes(): CardStateData[] {
    return [...this.states.values()];
  }

  // Fights

  /** Fights the next floors. Those above the player's best one pay, and begin with a new buff. */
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

  /** One of each kind. The same ones stay until one is chosen. */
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
