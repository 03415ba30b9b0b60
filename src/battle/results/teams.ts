import type { BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { FightReadyPosType } from "#declarations/battle.ts";

type Sums = Readonly<Record<string, number>>;

/** What a hero has done in the fight, and the total of its side. */
export interface TeamRow {
  value: number;
  max: number;
  mvp: boolean;
  card?: ReportUnit & { defId: number };
}

export const sumOf = (sums: Sums = {}) => Object.values(sums).reduce((sum, value) => sum + value, 0);

/** The slot with the largest value. If there are several, the first. */
const largest = (entries: readonly (readonly [slot: number, value: number])[]) =>
  entries.reduce((most, entry) => (entry[1] > most[1] ? entry : most), entries[0]!)?.[0];

const entriesOf = (sums: Sums = {}) =>
  Object.entries(sums).map(([slot, value]): [number, number] => [Number(slot), value]);

/** The hero of side 1 with the most damage, the amount, and its share of the total in percent. */
export function bestOf({ roleArr1, hurtMap1 }: BattleReport): {
  unit?: ReportUnit;
  hurt: number;
  share: number;
} {
  const best = largest(entriesOf(hurtMap1));
  const found = roleArr1.find(({ pos }) => pos === best);
  const hurt = hurtMap1?.[found ? best! : 0] ?? 0;
  const total = sumOf(hurtMap1);
  return {
    unit: found ?? roleArr1[0],
    hurt,
    share: hurt && total ? Math.floor((hurt / total) * 100) : 0,
  };
}

/** The heroes of a side by slot, without the super weapon. */
export function rowsOf(units: readonly ReportUnit[], sums: Sums | undefined, marksBest: boolean): TeamRow[] {
  const entries = entriesOf(sums).filter(([slot]) => slot !== FightReadyPosType.POS6);
  const max = entries.reduce((sum, [, value]) => sum + value, 0);
  const best = marksBest ? largest(entries) : undefined;
  return entries.map(([slot, value]) => {
    const unit = units.find(({ pos }) => pos === slot);
    const card = unit && { ...unit, defId: unit.heroID };
    return { value, max, card, mvp: slot === best && value > 0 && card !== undefined };
  });
}
