import { GuildPoints, ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TaskType } from "#schema/Const_proto.ts";
import type { Deed } from "../taskType.ts";

/** A task that returns every day or every week. */
export interface ListedTask {
  deed: Deed;
  /** The text, if it is different from the text of the deed. */
  name?: string;
  aim: number;
  /** The points for the chests, if its list has any. */
  points?: number;
  /**
   * The reward. If it consists of things that players earn while idling, it is a function, because it grows with the
   * player's stage.
   */
  reward: string | ((growth: number) => string);
}

const growing = (goods: string, count: number) => (growth: number) => `${goods}_${count * growth}`;
const diamonds = (count: number) => growing(`10000_${MoneyType.GOLD}`, count);
const experience = (count: number) => growing(`10000_${MoneyType.CARD_EXP}`, count);
const alloys = (count: number) => growing("30000_20021", count);
const activity = (count: number) => `${ShowItemType.ItemType_8}_${GuildPoints.activity}_${count}`;

/**
 * The first id and the tasks of each list. Most tasks take a minute and are things that players do anyway. 100 points
 * open all chests, so nobody needs all tasks.
 */
export const lists: Partial<Record<TaskType, readonly [first: number, tasks: readonly ListedTask[]]>> = {
  [TaskType.PLAYER_DAILY]: [
    101,
    [
      { deed: "logins", name: "登录游戏", aim: 1, points: 10, reward: diamonds(10_000) },
      { deed: "income", aim: 2, points: 15, reward: experience(10_000) },
      { deed: "stageFights", aim: 3, points: 15, reward: experience(10_000) },
      { deed: "levelUps", aim: 5, points: 10, reward: diamonds(10_000) },
      { deed: "draws", aim: 1, points: 10, reward: "30000_20004_1" },
      { deed: "highDraws", aim: 1, points: 10, reward: "10000_1001_10" },
      { deed: "shop51", aim: 1, points: 10, reward: diamonds(10_000) },
      { deed: "quickExploration", aim: 1, points: 10, reward: experience(10_000) },
      { deed: "forged", aim: 1, points: 10, reward: diamonds(10_000) },
      { deed: "friendGifts", aim: 3, points: 10, reward: "10000_1019_10" },
      { deed: "weaponLevels", aim: 1, points: 10, reward: alloys(5) },
      { deed: "tavernTasks", aim: 1, points: 10, reward: "30000_20012_1" },
    ],
  ],
  [TaskType.PLAYER_WEEK]: [
    201,
    [
      { deed: "logins", aim: 5, points: 15, reward: "10000_1001_50" },
      { deed: "income", aim: 12, points: 10, reward: experience(50_000) },
      { deed: "stageFights", aim: 30, points: 15, reward: experience(50_000) },
      { deed: "levelUps", aim: 50, points: 10, reward: diamonds(50_000) },
      { deed: "draws", aim: 10, points: 10, reward: "30000_20004_3" },
      { deed: "highDraws", aim: 5, points: 10, reward: "10000_1001_50" },
      { deed: "shop51", aim: 7, points: 10, reward: diamonds(50_000) },
      { deed: "quickExploration", aim: 7, points: 10, reward: experience(50_000) },
      { deed: "forged", aim: 10, points: 10, reward: diamonds(50_000) },
      { deed: "starUps", aim: 1, points: 10, reward: "10000_1001_50" },
    ],
  ],
  // A player who does all of these gets about 300 points of activity per day.
  [TaskType.GUILD_DAILY]: [
    301,
    [
      { deed: "logins", name: "登录游戏", aim: 1, reward: activity(20) },
      { deed: "donations", aim: 1, reward: activity(50) },
      { deed: "guildBosses", aim: 2, reward: activity(40) },
      { deed: "arenaFights", aim: 2, reward: activity(30) },
      { deed: "income", aim: 2, reward: activity(25) },
      { deed: "stageFights", aim: 3, reward: activity(25) },
      { deed: "levelUps", aim: 5, reward: activity(20) },
      { deed: "friendGifts", aim: 3, reward: activity(20) },
      { deed: "shop5", aim: 1, reward: activity(20) },
    ],
  ],
  [TaskType.GUILD_WEEK]: [
    401,
    [
      { deed: "donations", aim: 5, reward: activity(100) },
      { deed: "guildBosses", aim: 10, reward: activity(100) },
      { deed: "arenaFights", aim: 10, reward: activity(100) },
      { deed: "guildWars", aim: 2, reward: activity(50) },
    ],
  ],
};
