import { register } from "#declarations/classes.ts";
import * as cells from "./rules/cells.ts";
import * as mines from "./rules/mines.ts";
import * as news from "./rules/news.ts";
import * as redDots from "./rules/redDots.ts";
import * as season from "./rules/season.ts";

/** The server's data about the player's maze in the fog tower, and what can be computed from it. */
export class FogTowerData {
  /** The picture of the puzzle on each cell. It is kept until the floor changes. */
  static puzzleInfos: Record<string, number> = {};
  /** The number of levels that a season has. */
  static maxLen = 0;

  static rounds = cells.rounds;
  static getEnable = cells.getEnable;
  static getEventInfo = cells.getEventInfo;
  static getEventDoType = cells.getEventDoType;
  static checkRoundIsOpen = cells.checkRoundIsOpen;
  static getBossInfo = cells.getBossInfo;

  static getCollectInfo = mines.getCollectInfo;
  static updateCollect = mines.updateCollect;
  static getCollectList = mines.getCollectList;
  static getCollectTime = mines.getCollectTime;
  static getRewards = mines.getRewards;
  static getLogList = mines.getLogList;

  static getNextLv = season.getNextLv;
  static getNextScore = season.getNextScore;
  static getAllReward = season.getAllReward;
  static getFogTowerRewardState = season.getFogTowerRewardState;
  static getRewardsList = season.getRewardsList;
  static getTaskList = season.getTaskList;

  static updateEvent = news.updateEvent;
  static updateMazeHoE = news.updateMazeHoE;
  static updateScore = news.updateScore;
  static updateReward = news.updateReward;
  static updateLog = news.updateLog;
  static updateAnswer = news.updateAnswer;
  static updateTask = news.updateTask;

  static checkRed = redDots.checkRed;
  static checkMapRed = redDots.checkMapRed;
  static checkRewardRed = redDots.checkRewardRed;
  static checkSeasonRed = redDots.checkSeasonRed;
  static checkBookRed = redDots.checkBookRed;
}
register("FogTowerData", FogTowerData);
declare module "#declarations/classes.ts" {
  interface Classes {
    FogTowerData: typeof FogTowerData;
  }
}
