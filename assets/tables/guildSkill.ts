import { table } from "#declarations/tables.ts";

/** A step of a member's research. Each level has six slots for each occupation. */
export interface GuildSkillRow {
  id: number;
  lv: number;
  type: number;
  /** 0 after the last one. */
  nextId: number;
  /** The guild's coins, then diamonds. */
  cost: string;
  /** The total bonus of the slot at this level. */
  attr: string;
  desc1: string;
  /** The attribute's name. */
  desc2: string;
  pic: number;
  resetId: number;
}

/** The price for resetting the research. It depends on the number of earlier resets. */
export interface GuildSkillResetRow {
  id: number;
  cost: string;
  /** The part that the player gets back. */
  resetRes: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildSkill: GuildSkillRow;
    guildSkillReset: GuildSkillResetRow;
  }
}

const levels = 40;
const slots = 6;
const [coins, diamonds] = [1042, 1002];

/**
 * A slot: its attribute, the increase with each level, and its picture. The increase is in thousandths; for speed, it
 * is a plain value.
 */
const skills = {
  life: [202, "生命", 5, 1],
  attack: [201, "攻击", 5, 2],
  crit: [213, "暴击率", 5, 3],
  critDamage: [214, "暴伤", 10, 4],
  speed: [204, "速度", 4, 5],
  damage: [217, "增伤", 5, 6],
  control: [215, "控制", 5, 7],
  uncontrolled: [216, "抗控", 5, 8],
  uncrit: [225, "抗暴", 5, 9],
  protection: [218, "免伤", 5, 10],
  healing: [219, "治疗", 5, 11],
  dodge: [212, "闪避", 5, 12],
  hit: [211, "命中", 5, 13],
} as const;
type Skill = keyof typeof skills;

const occupations: readonly [name: string, skills: readonly Skill[]][] = [
  ["输出", ["life", "attack", "crit", "critDamage", "speed", "damage"]],
  ["控制", ["life", "attack", "control", "uncrit", "speed", "protection"]],
  ["支援", ["life", "attack", "uncontrolled", "uncrit", "speed", "healing"]],
  ["刺杀", ["life", "attack", "crit", "dodge", "speed", "damage"]],
  ["爆破", ["life", "attack", "hit", "critDamage", "speed", "damage"]],
];

/** The total price of all levels in the first slot. */
const allOfSlot = 31_880;
/** The total price up to a level, in steps of 5. The price of a single level rises from 10 to 2,070. */
function paidUpTo(level: number): number {
  if (level === levels) return allOfSlot;
  const sum = -3.467 * level + 12.483 * ((level * (level + 1)) / 2);
  const squares = (level * (level + 1) * (2 * level + 1)) / 6;
  return 5 * Math.round((sum + 0.98381 * squares) / 5);
}

/** The factor for the price of later slots. `diamondsPerCoin` is the number of diamonds for each coin. */
const shares = [1, 1.2, 1.4, 1.6, 1.8, 2];
const diamondsPerCoin = [600, 700, 600, 600, 600, 600];

const prices = Array.from({ length: levels * slots }, (_, index) => {
  const [level, slot] = [Math.floor(index / slots) + 1, index % slots];
  const price = Math.round((paidUpTo(level) - paidUpTo(level - 1)) * shares[slot]!);
  return [price, price * diamondsPerCoin[slot]!] as const;
});
const goods = ([first, second]: readonly [number, number]) =>
  `10000_${coins}_${first},10000_${diamonds}_${second}`;

function stepsOf([name, own]: (typeof occupations)[number], index: number): GuildSkillRow[] {
  const type = index + 1;
  const base = 10_000 * type;
  const idOf = (step: number) => base + 10 * (Math.floor(step / slots) + 1) + (step % slots) + 1;
  const none = { id: base + 1, lv: 0, cost: "0", attr: "0", desc2: "", pic: 0, resetId: 0 };
  const steps = prices.map((price, step): GuildSkillRow => {
    const lv = Math.floor(step / slots) + 1;
    const [attribute, desc2, gain, pic] = skills[own[step % slots]!];
    return {
      id: idOf(step),
      lv,
      type,
      desc1: name,
      desc2,
      pic,
      resetId: step + 1,
      nextId: step + 1 < prices.length ? idOf(step + 1) : 0,
      cost: goods(price),
      attr: `${attribute}_${attribute === skills.speed[0] ? 1 : 2}_${gain * lv}`,
    };
  });
  return [{ ...none, type, nextId: idOf(0), desc1: name }, ...steps];
}

export const guildSkill = table("guildSkill", ["id"], occupations.flatMap(stepsOf));

const paid: [number, number] = [0, 0];
export const guildSkillReset = table(
  "guildSkillReset",
  ["id"],
  prices.map(([first, second], index) => {
    paid[0] += first;
    paid[1] += second;
    return { id: index + 1, cost: "0,100,200,300,400,500", resetRes: goods(paid) };
  }),
);
