import type { BattleEvent, BattleReport, ReportSouls, ReportUnit } from "#declarations/BattleReport.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** Rows of `skillBuff` for effects that a side has during the whole fight. */
const [ofWeapon, ofSouls, ofSoulCamp] = [1001, 1002, 1003];
const weaponSlot = 6;

/** Adds an effect to some units of a side before the fight begins. God weapons are never affected. */
function append(
  report: BattleReport,
  buff: number,
  wanted: (side: number, unit: ReportUnit) => boolean,
): void {
  for (const [side, units] of [
    [1, report.roleArr1],
    [2, report.roleArr2],
  ] as const) {
    for (const unit of units) {
      if (unit.pos === weaponSlot || !wanted(side, unit)) continue;
      report.eventArr.unshift(["addBuff", side, unit.pos, buff] satisfies BattleEvent);
    }
  }
}

const soulsOf = (report: BattleReport, side: number): ReportSouls | undefined =>
  side === 1 ? report.soul1 : report.soul2;

/** The god weapon of a side strengthens all of its heroes. */
export function appendWeaponBuff(report: BattleReport): void {
  const hasWeapon = [report.roleArr1, report.roleArr2].map((units) =>
    units.some(({ pos }) => pos === weaponSlot),
  );
  append(report, ofWeapon, (side) => hasWeapon[side - 1]!);
}

export function appendSoulsBuff(report: BattleReport): void {
  append(report, ofSouls, (side) => Object.keys(soulsOf(report, side)?.souls ?? {}).length > 0);
}

/** The chosen army soul supports some camps. */
export function appendSoulBuff(report: BattleReport): void {
  append(report, ofSoulCamp, (side, { race }) => campsOf(soulsOf(report, side)?.soul).includes(race));
}

function campsOf(code: number | undefined): number[] {
  const row = code ? JsonTableMgr.get(ConfigType.armysoul)?.getTypeList("code", code)?.[0] : undefined;
  return (row?.race as number[] | undefined) ?? [];
}
