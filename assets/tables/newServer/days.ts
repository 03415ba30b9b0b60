import type { Deed } from "../taskType.ts";

type Aims = Partial<Record<Deed, number>>;

/** A day of an event. */
export interface Day {
  name: string;
  /** The states that the player has to reach. */
  targets: Aims;
  /** The deeds that the player has to do. They count from the beginning of the event. */
  tasks: Aims;
}

const day = (name: string, targets: Aims, tasks: Aims): Day => ({ name, targets, tasks });

/** A sensible player can reach these numbers in his first week without hurry (`tools/playAWeek.ts`). */
export const firstWeek: readonly Day[] = [
  day("招募集结", { playerLevel: 10, stage: 30, heroLevel: 30 }, { draws: 20, highDraws: 10, levelUps: 50 }),
  day(
    "探索先锋",
    { playerLevel: 20, stage: 60, heroLevel: 50 },
    { stageFights: 60, income: 8, quickExploration: 5 },
  ),
  day(
    "整装待发",
    { playerLevel: 28, equipment: 20, heroLevel: 60 },
    { forged: 5, tavernTasks: 5, dailyCopies: 10 },
  ),
  day(
    "试炼勇士",
    { playerLevel: 33, stage: 90, towerFloor: 50 },
    { starWars: 10, weaponLevels: 3, quickExploration: 10 },
  ),
  day(
    "竞技新星",
    { playerLevel: 38, stage: 105, heroLevel: 80 },
    { arenaFights: 10, arenaWins: 5, tavernTasks: 12 },
  ),
  day(
    "军团之力",
    { playerLevel: 42, stage: 115, towerFloor: 75 },
    { donations: 3, guildBosses: 4, friendGifts: 10 },
  ),
  day(
    "巅峰时刻",
    { playerLevel: 45, stage: 125, heroLevel: 100 },
    { draws: 100, dailyCopies: 40, starWars: 30 },
  ),
];

/** The same for the second week. */
export const secondWeek: readonly Day[] = [
  day(
    "再度启程",
    { playerLevel: 48, stage: 130, towerFloor: 90 },
    { stageFights: 10, income: 8, quickExploration: 3 },
  ),
  day(
    "情报专家",
    { playerLevel: 51, stage: 135, equipment: 30 },
    { tavernTasks: 8, friendGifts: 6, dailyCopies: 12 },
  ),
  day(
    "星海征途",
    { playerLevel: 54, stage: 140, spaceFloors: 5 },
    { starWars: 12, weaponLevels: 10, quickExploration: 8 },
  ),
  day(
    "以武会友",
    { playerLevel: 56, stage: 145, towerFloor: 100 },
    { arenaFights: 12, arenaWins: 6, shop6: 1 },
  ),
  day(
    "并肩作战",
    { playerLevel: 58, stage: 148, spaceFloors: 7 },
    { donations: 4, guildBosses: 8, shop5: 1 },
  ),
  day(
    "招兵买马",
    { playerLevel: 60, stage: 152, towerFloor: 110 },
    { draws: 30, highDraws: 10, levelUps: 40 },
  ),
  day(
    "王者归来",
    { playerLevel: 62, stage: 156, towerFloor: 118 },
    { dailyCopies: 50, tavernTasks: 35, arenaFights: 25 },
  ),
];
