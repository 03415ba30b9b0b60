import type { BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import type { Drop } from "#net/requests/rewards.ts";
import type { LineupSlot, SlotMap } from "../lineups/records.ts";

export interface SceneConfig {
  bg: string;
  /** The background music; empty for none. */
  music: string;
}

/** A fight that is started, with the data for the battle screen and for its result. */
export interface FightStartInfo {
  type: FightTypeEnum;
  report: BattleReport;
  /** The reward, from the reply to the mode's request. */
  drop: Drop | object | null;
  /** Additional data for the result in this mode, such as scores or spent energy. */
  info?: object | null;
  params?: unknown;
  /** Shown instead of the power in the report. */
  enemyPower?: number;
  sceenConfig?: SceneConfig;
  /** Whether the fight begins without a battle screen. */
  background?: boolean;
  bossInfo?: BossInfo | null;
  /** The number of this wave, and the total number. */
  curCount?: number;
  allCount?: number;
  /** Whether another wave follows. */
  isEndMove?: boolean;
  /** The buffs that the player can choose before the wave with the super boss. */
  buff?: unknown[] | null;
  /** The damage to the theme boss in earlier waves. */
  lastHurt?: number;
  isKingBonus?: boolean;
  /** The place for comments on a wave of the super boss. */
  pointId?: number;
}

/** A boss among the enemies: its row of `monster`, and its slot. */
export interface BossInfo {
  monsterID: number;
  pos: number;
}

export interface EnemySide {
  enemyMap: SlotMap;
  enemyPower: number;
}

export type { LineupSlot, SlotMap };
