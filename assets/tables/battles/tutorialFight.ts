import type { BattleEvent, BattleReport, HurtEntry, ReportUnit } from "#declarations/BattleReport.ts";

/*
 * The first fight of a new player: three heroes against the beast of the abyss. Three times it halts for a step of the
 * tutorial, which lets it go on. It is written by hand, so that it goes the same way for everybody.
 */

/** The heroes by their slots, and their blows. */
const [shield, axe, rifle] = [0, 1, 2];
const [shieldBlow, axeBlow, shot] = [1071, 1051, 1001];
const [charge, cleave, burst] = [2101, 2061, 2001];
const [beast, claw, quake] = [1, 1051, 2281];
const skinOfRifle = 1;

const level = 100;
const hero = (heroID: number, pos: number, hp: number): ReportUnit => ({
  heroID,
  pos,
  hp,
  hpMax: hp,
  skinID: 0,
  starID: heroID * 100 + 5,
  level,
  race: Math.floor(heroID / 10_000),
  power: 50,
});

const strike = (skill: number, pos: number, hurt: number, isCrit = 0): BattleEvent => [
  ...(["atk", skill, 1, pos, 2] as const),
  [[beast, hurt, isCrit]],
];
const great = (skill: number, pos: number, hurt: number): BattleEvent => [
  ...(["skill", skill, 1, pos, 2] as const),
  [[beast, hurt, 1]],
];
const rage = (kind: "atk" | "skill", skill: number, ...hurts: HurtEntry[]): BattleEvent => [
  ...([kind, skill, 2, beast, 1] as const),
  hurts,
];
const lesson = (step: number): BattleEvent[] => [["pauseBattle"], ["halfchat", step]];

const beastCard = 99_999;
const beastLife = 300_000;

export const tutorialFight: BattleReport = {
  roleArr1: [hero(10_506, shield, 60_000), hero(20_509, axe, 45_000), hero(10_510, rifle, 38_000)],
  roleArr2: [
    {
      heroID: beastCard,
      pos: beast,
      hp: beastLife,
      hpMax: beastLife,
      power: 50,
      level: 150,
      race: 6,
      look: 3,
    },
  ],
  eventArr: [
    ["round", 1],
    ["bubble", 2, beast, "渺小的人类，也敢踏入深渊？", 2000],
    strike(shot, rifle, 14_200),
    strike(axeBlow, axe, 16_800),
    strike(shieldBlow, shield, 7600),
    rage("atk", claw, [shield, 21_000]),
    ["line"],
    ...lesson(703),
    great(burst, rifle, 52_000),
    ["round", 2],
    great(cleave, axe, 48_500),
    rage("skill", quake, [shield, 18_500], [axe, 24_000], [rifle, 22_600]),
    ["line"],
    ...lesson(705),
    great(charge, shield, 31_000),
    ["bubble", 1, rifle, "还没完，看我的！", 2000],
    ["changeSkin", 0, 1, rifle, 0, skinOfRifle],
    ["round", 3],
    strike(axeBlow, axe, 17_900, 1),
    ["addPower", 1, rifle, 100],
    ...lesson(707),
    great(burst, rifle, 112_000),
    ["win", 1],
  ],
  winTeamID: 1,
  team1: { nickname: "先锋小队", head: 10_510, level: 100, battlePower: 98_000 },
  team2: { nickname: "深渊魔像", head: beastCard, level: 150, battlePower: 256_000 },
  hurtMap1: { [shield]: 38_600, [axe]: 83_200, [rifle]: 178_200 },
  hurtMap2: { [beast]: 86_100 },
  addHpMap1: {},
  addHpMap2: {},
  rounds: 3,
};

/** The reward, by kind and id. It is the money with which a new player begins. */
export const tutorialReward = { 10_000: { 1001: 2000, 1002: 50_000 } };
