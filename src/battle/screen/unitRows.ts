import type { ReportUnit } from "#declarations/BattleReport.ts";
import { FightReadyPosType } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { Hero } from "../replay/units/Hero.ts";

/** A lasting effect on a fighter, in readable form. */
export interface BuffEntry {
  id: number;
  count: number;
  title: string;
  icon: string;
  skillName: string;
  desc: string;
  /** The remaining rounds. It is negative if the effect has lasted longer than usual. */
  leftturn: number;
}

export interface UnitRow extends Pick<
  ReportUnit,
  "heroID" | "hp" | "hpMax" | "level" | "pos" | "power" | "race"
> {
  defId: number;
  buffer: BuffEntry[];
}

/** The fighters of a side at the beginning, without the god weapon. */
export const rowsOf = (units: readonly ReportUnit[]): UnitRow[] =>
  units
    .filter(({ pos }) => pos !== FightReadyPosType.POS6)
    .map(({ heroID, hp, hpMax, level, pos, power, race }) => ({
      heroID,
      defId: heroID,
      hp,
      hpMax,
      level,
      pos,
      power,
      race,
      buffer: [],
    }));

/** The effects on a fighter in a round. */
export function buffsOf(hero: Pick<Hero, "buffArr" | "buffRoundMap">, round: number): BuffEntry[] {
  return hero.buffArr.flatMap(([id, count]) => {
    const buff = JsonTableMgr.getByKey(ConfigType.skillBuff, id);
    const type = buff && JsonTableMgr.getByKey(ConfigType.skillBuffType, buff.type);
    if (!buff || !type?.icon) return [];
    const { icon, name: skillName, text: desc } = type;
    const leftturn = buff.turn - (round - (hero.buffRoundMap[id] ?? round));
    return [{ id, count, title: String(count), icon, skillName, desc, leftturn }];
  });
}
