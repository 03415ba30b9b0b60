import type { BattleReport } from "#declarations/BattleReport.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import type { Values } from "#schema/message.ts";
import type { RewardMap } from "#services/items/rewards.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** A button below a result. It closes the window and then does its own part. */
export interface FightSettlementButtonData {
  title: string;
  /** The look: the number of a page of the button. */
  type: number;
  /** Seconds after which the button presses itself. */
  time?: number;
  /** The text that counts them. */
  timeLang?: number;
  onClick?(): void;
  /** The window, as soon as that shows the button. */
  context?: GameWindow;
}

/** The rewards as the server states them. */
export interface RewardRecord {
  ShowItems?: readonly Values<RewardItem>[];
}

/** Rewards in a list, as fights that run by themselves give them. */
type RewardList = readonly { type: number; id: number; num: number }[];

/** The numbers of a duel. Each mode has its own meaning for them. */
interface DuelInfo {
  userScore?: number | string;
  userID?: number;
  enemyScore?: number | string;
  enemyUserID?: number;
}

/** What every window shows that tells the result of a fight. */
export interface FightSettlementParams {
  /** The class name of the window, for whoever opens it. */
  window?: string;
  /** Stands in for the name of the fight. */
  title?: string;
  isWin: boolean;
  report: BattleReport;
  dropMap?: RewardMap | RewardList | RewardRecord | null;
  /** A `FightTypeEnum`. */
  type: number;
  info?: DuelInfo | null;
  /** Seconds; 0 leaves the window open. */
  autoCloseTime?: number;
  /** The node of the blood dungeon that was cleared. */
  params?: { dupCid: number; stars: readonly number[] } | null;
  buttons?: FightSettlementButtonData[];
}
