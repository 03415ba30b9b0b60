import type { Weapon } from "#assets/art/heroLook.ts";
import type { MovieName } from "./movies.ts";

/**
 * The targets of a skill. If nobody stands in the front row, the back row counts as the front row, and the other way
 * round.
 */
export type SkillTarget =
  | "first" // the first one in the front row
  | "front" // the front row
  | "back" // the back row
  | "weakest" // the one with the least health
  | "random" // random ones, chosen anew each time
  | "all"
  | "friends" // the own side
  | "hurt"; // the one on the own side who has lost most health

/** The effects that a skill can have on its targets: the kind of buff and its name. */
const statuses = {
  bleeding: [40, "流血"],
  burning: [41, "灼烧"],
  silence: [44, "沉默"],
  paralysis: [45, "麻痹"],
  stun: [46, "眩晕"],
  freezing: [47, "冰冻"],
  poison: [68, "中毒"],
} as const;
type Status = keyof typeof statuses;

export interface SkillPlan {
  name: string;
  movie: MovieName;
  target: SkillTarget;
  /** The number of targets, for "random". */
  count?: number;
  /** Damage to each target, in thousandths of the attack. */
  hurt?: number;
  /** Healing of each target, in thousandths of the attack. */
  cure?: number;
  /** The effect on a target, the number of rounds, and its chance in percent. */
  status?: [status: Status, rounds: number, chance: number];
  /** The energy that every fighter on the own side gains. */
  energy?: number;
}

/** The plain attacks of the weapons. */
export const attacks: Record<Weapon, SkillPlan> = {
  rifle: { name: "点射", movie: "shot", target: "first", hurt: 1000 },
  pistol: { name: "速射", movie: "shot", target: "first", hurt: 1000 },
  bow: { name: "引弓", movie: "arrow", target: "first", hurt: 1000 },
  staff: { name: "奥能弹", movie: "orb", target: "first", hurt: 1000 },
  sword: { name: "挥斩", movie: "blade", target: "first", hurt: 1000 },
  axe: { name: "劈砍", movie: "blade", target: "first", hurt: 1000 },
  spear: { name: "突刺", movie: "blade", target: "first", hurt: 1000 },
  shield: { name: "盾击", movie: "blade", target: "first", hurt: 1000 },
};

/** The skills that cost energy. These are the values of the first level. */
export const actives = {
  burst: { name: "火力压制", movie: "bullets", target: "random", count: 3, hurt: 1550 },
  snipe: { name: "穿云狙击", movie: "snipe", target: "weakest", hurt: 2900 },
  grenade: { name: "震撼弹", movie: "grenade", target: "front", hurt: 1450, status: ["stun", 1, 30] },
  rockets: { name: "火箭齐射", movie: "rockets", target: "all", hurt: 930, status: ["burning", 2, 30] },
  medkit: { name: "战地急救", movie: "heal", target: "friends", cure: 1050 },
  command: { name: "万炮齐鸣", movie: "blast", target: "all", hurt: 1050, status: ["stun", 1, 25] },

  cleave: { name: "裂地斩", movie: "sweep", target: "front", hurt: 1850 },
  whirl: { name: "风暴回旋", movie: "whirl", target: "all", hurt: 1000, status: ["bleeding", 2, 30] },
  duel: { name: "决斗一击", movie: "strike", target: "first", hurt: 3100 },
  ambush: { name: "影袭", movie: "combo", target: "weakest", hurt: 2800 },
  bash: { name: "铁壁冲撞", movie: "sweep", target: "front", hurt: 1250, status: ["stun", 1, 50] },
  frost: { name: "寒霜剑舞", movie: "combo", target: "back", hurt: 1000, status: ["freezing", 1, 35] },
  warcry: { name: "不屈战歌", movie: "heal", target: "friends", cure: 1050 },
  tide: { name: "怒海狂涛", movie: "quake", target: "all", hurt: 1100, status: ["bleeding", 2, 40] },

  pierce: { name: "贯日长枪", movie: "combo", target: "back", hurt: 1350 },
  charge: { name: "雷霆突进", movie: "strike", target: "weakest", hurt: 2700 },
  orbs: { name: "奥能飞弹", movie: "orbs", target: "random", count: 3, hurt: 1550 },
  thunder: { name: "雷霆审判", movie: "lightning", target: "all", hurt: 1030, status: ["paralysis", 1, 20] },
  hymn: { name: "生命赞歌", movie: "heal", target: "friends", cure: 1150 },
  blessing: { name: "圣光祝福", movie: "heal", target: "hurt", cure: 3750 },
  seal: {
    name: "封言咒印",
    movie: "seal",
    target: "random",
    count: 3,
    hurt: 1100,
    status: ["silence", 2, 50],
  },
  verdict: { name: "玫瑰裁决", movie: "seal", target: "all", hurt: 650, status: ["silence", 1, 25] },

  rain: { name: "流星箭雨", movie: "arrows", target: "back", hurt: 1250 },
  venom: {
    name: "淬毒连矢",
    movie: "arrows",
    target: "random",
    count: 3,
    hurt: 1300,
    status: ["poison", 2, 60],
  },
  hawk: { name: "鹰眼一矢", movie: "arrows", target: "weakest", hurt: 2900 },
  ice: { name: "极寒领域", movie: "ice", target: "all", hurt: 750, status: ["freezing", 1, 15] },

  stomp: { name: "蛮荒践踏", movie: "quake", target: "front", hurt: 1300, status: ["stun", 1, 50] },
  totem: { name: "先祖图腾", movie: "heal", target: "friends", cure: 1150 },
  quake: { name: "大地震怒", movie: "quake", target: "all", hurt: 1100, status: ["stun", 1, 25] },

  pulse: { name: "电磁脉冲", movie: "lightning", target: "back", hurt: 950, status: ["paralysis", 1, 40] },
  drones: { name: "无人机群", movie: "drones", target: "random", count: 4, hurt: 1200 },
  nanobots: { name: "纳米修复", movie: "heal", target: "hurt", cure: 3650 },
  orbit: { name: "轨道光炮", movie: "blast", target: "all", hurt: 1000, status: ["burning", 2, 40] },
  phantom: { name: "超限七斩", movie: "combo", target: "weakest", hurt: 3500 },
} satisfies Record<string, SkillPlan>;
export type ActiveSkill = keyof typeof actives;

const whom: Record<SkillTarget, string> = {
  first: "前方一名敌人",
  front: "前排敌人",
  back: "后排敌人",
  weakest: "生命最低的敌人",
  random: "随机${0}名敌人",
  all: "全体敌人",
  friends: "全体队友",
  hurt: "伤势最重的队友",
};

/** Returns the buff of a skill: its kind, its number of rounds, and its chance in thousandths. */
export function buffOf({ status }: SkillPlan): [type: number, rounds: number, chance: number] | undefined {
  return status && [statuses[status[0]][0], status[1], status[2] * 10];
}

/** Writes the description of a skill for players. */
export function describe({ target, count, hurt, cure, status, energy }: SkillPlan): string {
  const them = whom[target].replace("${0}", String(count));
  const deed = hurt ? `对${them}造成攻击力${hurt / 10}%的伤害` : `为${them}恢复攻击力${cure! / 10}%的生命`;
  if (energy) return `${deed}，并使全体队友获得${energy}点能量`;
  if (!status) return deed;
  const [name, rounds, chance] = status;
  return `${deed}，并有${chance}%概率使其${statuses[name][1]}${rounds}回合`;
}
