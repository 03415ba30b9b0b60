import { ActivityService } from "#activities/ActivityService.ts";
import type { Triple } from "#activities/theme/ActivityThemeData.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ActivityType } from "#declarations/activities.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export interface Achievement {
  id: number;
  /** The damage of one challenge. */
  score: number;
  prize: Triple[];
}

interface RankBand {
  rank: [from: number, to: number];
  prize: Triple[];
}

interface Rules {
  gift: Achievement[];
  rank: RankBand[];
  common: {
    /** The monster groups. The last one contains the boss. */
    monster: number[];
    /** The damage from which each drop is given. */
    hurt: number[];
    viadrop: number[];
  };
}

interface ThemeBossProgress {
  data?: { challengeCount?: number; oneMaxHurt?: number };
  /** The rewards of the achievements that can be claimed. An empty `dropMap` means that it was claimed. */
  gift?: ({ dropMap?: object } | null)[];
}

const { THEME_BOSS } = ActivityType;
const bossLook = 3;
const [achievementDot, challengeDot] = ["V_THMEM_311_ACHIEVE", "V_THMEM_311_TIMES"];

/** The boss of the present theme: its rules from the server, and the player's progress. */
export class ThemeBossData {
  private static get activity() {
    return ActivityService.instance.getActivityById(THEME_BOSS);
  }

  static get progress(): ThemeBossProgress | null {
    return ActivityService.instance.getDynamicActivityServerDataById(THEME_BOSS) as ThemeBossProgress | null;
  }

  static get challengesLeft(): number {
    const perDay = CommonConfig.getData(Enumcommon.ID_90402) ?? 3;
    return perDay - (this.progress?.data?.challengeCount ?? 0);
  }

  static getConfData<Key extends keyof Rules>(key: Key): Rules[Key] | undefined {
    return this.activity?.conf?.[key];
  }
  static getAchieveCfgs = () => ThemeBossData.getConfData("gift");
  static getRankCfgs = () => ThemeBossData.getConfData("rank");
  static getComCfgs = () => ThemeBossData.getConfData("common");

  static getBossInfo(): { monsterID: number; pos: number } | null {
    const group = JsonTableMgr.getByKey(ConfigType.monsterGroup, this.getComCfgs()?.monster?.at(-1) ?? 0);
    const pos = group?.monsterId.findIndex(
      (id) => JsonTableMgr.getByKey(ConfigType.monster, id)?.look === bossLook,
    );
    return group && pos !== undefined && pos >= 0 ? { monsterID: group.monsterId[pos]!, pos } : null;
  }

  /** The reward for a place. Places after the last range get the reward of the last range. */
  static getRankCfg(place: number): RankBand | undefined {
    const bands = this.getRankCfgs();
    return bands?.find(({ rank: [from, to] }) => from <= place && place <= to) ?? bands?.at(-1);
  }

  // Red dots

  static checkAchieveAward(id: number): boolean {
    return Object.keys(this.progress?.gift?.[id - 1]?.dropMap ?? {}).length > 0;
  }

  static checkAchieveRed(): void {
    if (!this.activity) return this.closeThemeBossRed();
    const best = this.progress?.data?.oneMaxHurt ?? 0;
    const waits = this.getAchieveCfgs()?.some(({ id, score }) => best >= score && this.checkAchieveAward(id));
    RedMgr.updateValue(achievementDot, best > 0 && Boolean(waits));
  }

  static checkTimesRed(): void {
    if (!this.activity) return this.closeThemeBossRed();
    RedMgr.updateValue(challengeDot, this.challengesLeft > 0);
  }

  static closeThemeBossRed(): void {
    for (const dot of [achievementDot, challengeDot]) RedMgr.updateValue(dot, false);
  }
}
register("ThemeBossData", ThemeBossData);
declare module "#declarations/classes.ts" {
  interface Classes {
    ThemeBossData: typeof ThemeBossData;
  }
}
