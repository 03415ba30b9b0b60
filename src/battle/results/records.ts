import type { BattleReport } from "#declarations/BattleReport.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import type { Values } from "#schema/message.ts";
import type { RewardMap } from "#services/items/rewards.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** A button below a result. It closes the window and then runs its own callback. */
export interface FightSettlementButtonData {
  title: string;
  /** The page of the button, which determines its look. */
  type: number;
  /** After this many seconds the button presses itself. */
  time?: number;
  /** The text with the countdown. */
  timeLang?: number;
  onClick?(): void;
  /** The window. It is set when the window shows the button. */
  context?: GameWindow;
}

/** The rewards as the server sends them. */
export interface RewardRecord {
  ShowItems?: readonly Values<RewardItem>[];
}

/** Rewards as a list, from fights that run without the player. */
type RewardList = readonly { type: number; id: number; num: number }[];

/** The numbers in the result of a duel. Their meaning depends on the mode. */
interface DuelInfo {
  userScore?: number | string;
  userID?: number;
  enemyScore?: number | string;
  enemyUserID?: number;
}

/** The data for all windows that show the result of a fight. */
export interface FightSettlementParams {
  /** The class name of the window, for whoever opens it. */
  window?: string;
  /** Replaces the name of the type of fight. */
  title?: string;
  isWin: boolean;
  report: BattleReport;
  dropMap?: RewardMap | RewardList | RewardRecord | null;
  /** A `FightTypeEnum`. */
  type: number;
  info?: DuelInfo | null;
  /** After this many seconds the window closes; with 0 it stays open. */
  autoCloseTime?: number;
  /** The node of the blood dungeon that was won. */
  params?: { dupCid: number; stars: readonly number[] } | null;
  buttons?: FightSettlementButtonData[];
}
