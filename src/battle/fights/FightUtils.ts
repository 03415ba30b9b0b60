import type { LineupRow } from "#assets/tables/lineup.ts";
import type { FormationRow } from "#assets/tables/formation.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { LineupSlot } from "../lineups/records.ts";

const camps = [1, 2, 3, 4, 5, 6] as const;
type CampCounts = Readonly<Record<number, number>>;

/** A bonus for a lineup with certain camps. */
export interface RaceGroup {
  type: number;
  /** The row of `lineup`. */
  id: number;
  level: number;
  icon: string;
}

const asks = (row: LineupRow, camp: (typeof camps)[number]) => Number(row[`race${camp}`]);

function countCamps(heroes: Iterable<number | undefined>): CampCounts {
  const counts: Record<number, number> = {};
  for (const hero of heroes) {
    const camp = hero && getConfigByDefId(hero)?.camp;
    if (camp) counts[camp] = (counts[camp] ?? 0) + 1;
  }
  return counts;
}

/** The bonuses of lineups, and the lineups that the player can change. */
export const FightUtils = {
  /** The same for the slots of the lineup screen. */
  getRaceGroupByPosMap(
    slots: Readonly<Record<string, { card?: LineupSlot | null } | undefined>>,
  ): RaceGroup[] {
    const heroes = Object.values(slots).map((slot) => slot?.card?.card?.defId);
    return this.getRaceGroup(countCamps(heroes));
  },

  getRaceGroupByHeroIds(heroes: readonly number[]): RaceGroup[] {
    return this.getRaceGroup(countCamps(heroes));
  },

  /** For each bonus, the highest level that these numbers of heroes reach. */
  getRaceGroup(counts: CampCounts): RaceGroup[] {
    const best = new Map<number, LineupRow>();
    for (const row of JsonTableMgr.getList(ConfigType.lineup) ?? []) {
      const isMet = camps.every((camp) => (counts[camp] ?? 0) >= asks(row, camp));
      if (isMet && row.level > (best.get(row.type)?.level ?? 0)) best.set(row.type, row);
    }
    return [...best.values()]
      .sort((a, b) => a.type - b.type)
      .map(({ type, id, level, icon }) => ({ type, id, level, icon: `${icon}_png` }));
  },

  /** The lineups that the player can change outside of fights. */
  getTeamList(): FormationRow[] {
    const rows = JsonTableMgr.getList(ConfigType.formation) ?? [];
    return rows.filter(({ open }) => OpenService.instance.checkOpen(open));
  },

  /** How many heroes are needed for a bonus. */
  getNumberByCampID(id: number): number {
    const row = JsonTableMgr.getByKey(ConfigType.lineup, id);
    return row ? camps.reduce((sum, camp) => sum + asks(row, camp), 0) : 0;
  },
};
