import { loadLater } from "#engine/resources/missing.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** The UI packages of windows that show a result: gains, fights and draws. */
const results = ["GainitemView", "FightSettlement", "SummonIngView"];
/** In milliseconds: the home city loads its own pictures first. */
const delay = 3000;

/**
 * Loads the windows with results before they are needed. A window that takes too long to load is given up, and the
 * player cannot open a result again.
 */
export function loadResults(): void {
  TimerManager.ins().doTimer(delay, 1, () => results.forEach(load));
}

function load(name: string): void {
  ResMgr.loadGroup(name).catch(() => loadLater(name, {}, () => load(name)));
}
