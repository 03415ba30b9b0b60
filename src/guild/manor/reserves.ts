import { MyData } from "#shell/start/MyData.ts";
import { SkyWarService } from "./SkyWarService.ts";

/** The names of troops and morale, and the fields with their values in the player's record and in the rules. */
const reserves = {
  troops: { name: "兵力", returned: "lastRecoverTroopsTime", period: "CD_TROOPS", most: "MAX_TROOPS" },
  energy: { name: "士气", returned: "lastRecoverEnergtTime", period: "CD_ENERGY", most: "MAX_ENERGY" },
} as const;

export type ReserveKind = keyof typeof reserves;

/**
 * Returns the present number of troops or morale. They recover over time without a push, so the number is computed
 * here.
 */
export function reserveOf(kind: ReserveKind) {
  const { instance } = SkyWarService;
  const { userData: record } = instance;
  const { name, returned, ...keys } = reserves[kind];
  const [period, most] = [instance[keys.period], instance[keys.most]];
  if (!record) return { name, most, count: 0, secondsToNext: 0 };
  const steps = Math.floor((MyData.serverTime - record[returned]) / period);
  if (record[kind] < most && steps > 0) {
    record[kind] = Math.min(most, record[kind] + steps);
    record[returned] += steps * period;
  }
  const count = record[kind];
  const next = Math.ceil(record[returned] + period - MyData.serverTime);
  return { name, most, count, secondsToNext: count < most ? next : 0 };
}
