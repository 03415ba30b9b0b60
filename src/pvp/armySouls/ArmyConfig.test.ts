/*
 * Checks which seats ArmyConfig.getSoulList gives to souls of different quality.
 */
import { expect, test } from "vitest";
import { useTables } from "#services/heroes/useTables.ts";
import { ArmyConfig } from "./ArmyConfig.ts";

test.each([
  ["its middle seat is the highest soul's", [5, 6, 2], [null, 2, null, 1, 3]],
  ["of two the later one sits there, the other nowhere", [6, 4, 6], [null, 3, null, 2]],
  ["without one it stays free", [3, 2], [null, null, null, 1, 2]],
])("The first row of the hall has three seats: %s", (_, qualities, seats) => {
  // Codes count from 1: qualities 6, 4, 6 become codes 1, 2, 3, so 3 takes the middle seat and 1
  // gets none.
  const rows = qualities.map((quality, index) => ({ code: index + 1, quality }));
  useTables({ name: "armysoul", keys: ["code"], rows });
  expect(ArmyConfig.getSoulList().map((soul) => soul && soul.code)).toEqual(seats);
});
