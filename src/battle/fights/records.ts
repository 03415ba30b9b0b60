import type { BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import type { Drop } from "#net/requests/rewards.ts";
import type { LineupSlot, SlotMap } from "../lineups/records.ts";

export interface SceneConfig {
  bg: string;
  /** Empty for none. */
  music: string;
}

/** A fight that begins: what the battle screen opens with, and what its result is told from. */
export interface FightStartInfo {
  type: FightTypeEnum;
  report: BattleReport;
  /** What it has earned, as the mode's request tells it. */
  drop: Drop | object | null;
  /** What the result of this mode shows beside: scores, energy spent. */
  info?: object | null;
  params?: unknown;
  /** Shown instead of the power in the report. */
  enemyPower?: number;
  sceenConfig?: SceneConfig;
  /** Nobody watches it begin. */
  background?: boolean;
  bossInfo?: BossInfo | null;
  /** The number of this wave, and of all. */
  curCount?: number;
  allCount?: number;
  /** Another wave follows. */
  isEndMove?: boolean;
  /** What is offered before the wave with the super boss. */
  buff?: unknown[] | null;
  /** What the waves before this one did to the theme boss. */
  lastHurt?: number;
  isKingBonus?: boolean;
  /** Where the comments on a wave of the super boss belong. */
  pointId?: number;
}

/** A boss among the enemies, by its row of `monster` and its slot. */
export interface BossInfo {
  monsterID: number;
  pos: number;
}

export interface EnemySide {
  enemyMap: SlotMap;
  enemyPower: number;
}

export type { LineupSlot, SlotMap };
