import { MyData } from "#shell/start/MyData.ts";
import { SkyWarService } from "./SkyWarService.ts";

/** Troops and morale: what they are called, and where the player's record and the rules tell of them. */
const reserves = {
  troops: { name: "兵力", returned: "lastRecoverTroopsTime", period: "CD_TROOPS", most: "MAX_TROOPS" },
  energy: { name: "士气", returned: "lastRecoverEnergtTime", period: "CD_ENERGY", most: "MAX_ENERGY" },
} as const;

export type ReserveKind = keyof typeof reserves;

/** They come back one by one, without a word from the server: what has come back meanwhile is counted here. */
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
