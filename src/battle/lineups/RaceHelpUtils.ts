import type { LineupRow } from "#assets/tables/lineup.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const camps = [1, 2, 3, 4, 5, 6] as const;

/** How many heroes there are, or have to be, of each camp. */
export type CampCounts = Record<number, number>;

/** A level of a bonus. */
export interface BonusLevel {
  isActive: boolean;
  id: number;
  level: number;
  attrs: string;
  desc: string;
  raceMap: CampCounts;
}

/** A bonus with its levels by their ids. */
export interface BonusGroup {
  isActive: boolean;
  type: number;
  name: string;
  icon: string;
  raceChilds: Record<number, BonusLevel>;
}

/** Which bonuses a lineup earns by the camps of its heroes. The server applies them; here they are only shown. */
export const RaceHelpUtils = {
  /** All bonuses by their types, as nobody has earned them. */
  parseLineupConfig(): Record<number, BonusGroup> {
    const groups: Record<number, BonusGroup> = {};
    for (const row of JsonTableMgr.getList(ConfigType.lineup) ?? []) {
      const { id, type, name, icon, level, attr, text } = row;
      groups[type] ??= { isActive: false, type, name, icon: `${icon}_png`, raceChilds: {} };
      groups[type].raceChilds[id] = {
        ...{ isActive: false, id, level },
        ...{ attrs: attr, desc: text, raceMap: needsOf(row) },
      };
    }
    return groups;
  },

  getRaceMapByHeroIds(heroes: readonly (number | undefined)[]): CampCounts {
    const counts: CampCounts = Object.fromEntries(camps.map((camp) => [camp, 0]));
    for (const hero of heroes) {
      const camp = hero && getConfigByDefId(hero)?.camp;
      if (camp) counts[camp] = (counts[camp] ?? 0) + 1;
    }
    return counts;
  },

  /** Whether there are enough heroes of every camp. */
  raceCompare(needed: CampCounts, present: CampCounts): boolean {
    return camps.every((camp) => (present[camp] ?? 0) >= needed[camp]);
  },

  /** All bonuses, with those marked that the heroes earn: of each the highest level. */
  getRaceObjs(heroes: readonly (number | undefined)[]): Record<number, BonusGroup> {
    const groups = this.parseLineupConfig();
    const present = this.getRaceMapByHeroIds(heroes);
    for (const group of Object.values(groups)) {
      const earned = Object.values(group.raceChilds).findLast(({ raceMap }) =>
        this.raceCompare(raceMap, present),
      );
      if (earned) group.isActive = earned.isActive = true;
    }
    return groups;
  },
};

/** How many heroes of each camp a row takes. */
export const needsOf = (row: LineupRow): CampCounts =>
  Object.fromEntries(camps.map((camp) => [camp, row[`race${camp}`]]));
