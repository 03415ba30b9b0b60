/**
 * A fight as the game server has calculated it: the units of both sides and everything that happens, in order. The
 * client only replays it.
 */
export interface BattleReport {
  /** The units of both sides at the start. Side 1 belongs to the player who started the fight. */
  roleArr1: ReportUnit[];
  roleArr2: ReportUnit[];
  eventArr: BattleEvent[];
  winTeamID: number;
  team1?: ReportTeam;
  team2?: ReportTeam;
  /** The health of side 1 after the fight. */
  endHp?: { pos: number; hp: number }[];
  /** What each unit did, by its slot. */
  hurtMap1?: Record<string, number>;
  hurtMap2?: Record<string, number>;
  addHpMap1?: Record<string, number>;
  addHpMap2?: Record<string, number>;
  soul1?: ReportSouls;
  soul2?: ReportSouls;
  /** Only set for previews of a fight. */
  preView?: BattlePreview;
  rounds?: number;
}

/** The player or the group of monsters on one side. */
export interface ReportTeam {
  nickname: string;
  head: number;
  level: number;
  battlePower: number;
  picframeID?: number;
}

export interface ReportUnit {
  /** A row of `card`. God weapons have ids from 1,000,000 on. */
  heroID: number;
  skinID?: number;
  /** A row of `cardStar`. Without it, the first one of the card is used. */
  starID?: number;
  /** 0 to 5 for heroes and monsters, 6 for the god weapon. */
  pos: number;
  level: number;
  /** Used instead of the level if it is not 0. */
  resonancelevel?: number;
  /** The camp. */
  race: number;
  hp: number;
  hpMax: number;
  /** Energy; 100 is full. */
  power: number;
  /** A row of `monsterLook`; only monsters have one. */
  look?: number;
  atkSkillID?: number;
  skillID?: number;
}

/** The army souls of one side, and the `code` of the chosen one. */
export interface ReportSouls {
  souls?: unknown[] | Record<string, unknown>;
  soul?: number;
}

export interface BattlePreview {
  /** A `FightTypeEnum`. */
  type: number;
  /** The names above the units of side 1, by slot. */
  nameArr?: string[] | Record<string, string>;
  weaknesRace?: number;
  careerWeakness?: number;
}

/** What an action does to one target. `BattleHurtDataType` names the places; missing ones count as 0. */
export type HurtEntry = number[];

/** The place of the damage that the target reflects. It follows the places of `BattleHurtDataType`. */
export const reflectedPlace = 8;

type Unit = [side: number, pos: number];

/** One event of the fight. Unknown kinds are skipped. */
export type BattleEvent =
  /** An attack or the active skill, by the named side. */
  | [
      kind: "atk" | "skill",
      skillID: number,
      side: number,
      pos: number,
      targetSide: number,
      hurtList: HurtEntry[],
    ]
  | [kind: "buffAddHP", ...unit: Unit, shown: number, delta: number]
  | [kind: "buffSubHP", ...unit: Unit, delta: number, buffType: number, shown?: number]
  | [kind: "addBuff" | "removeBuff", ...unit: Unit, buffID: number]
  | [kind: "cleanAllBuff" | "buffDisappearShield", ...unit: Unit]
  | [kind: "buffAddShield" | "addPower" | "godWeaponPower", ...unit: Unit, value: number]
  | [kind: "reborn", ...unit: Unit, hp: number]
  | [kind: "round", round: number]
  | [kind: "role1HP" | "role2HP", units: { heroID?: number; pos: number; hp: number; power?: number }[]]
  | [kind: "bubble", ...unit: Unit, text: string, duration?: number]
  | [kind: "changeSkin", unused: unknown, ...unit: Unit, unused: unknown, skinID: number]
  /** Opens a step of the tutorial and pauses the replay. */
  | [kind: "halfchat", guide: number]
  | [kind: "pauseBattle" | "startBattle" | "line"]
  | [kind: "win", side?: number];
