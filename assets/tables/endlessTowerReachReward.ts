import { table } from "#declarations/tables.ts";

/** The reward for reaching a floor of the endless tower. */
export interface EndlessTowerReachRewardRow {
  id: number;
  floor: number;
  items: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    endlessTowerReachReward: EndlessTowerReachRewardRow;
  }
}

const [rewards, spacing] = [180, 5];

/**
 * Parts of the ship, which are material for super weapons. In addition, there is a contract every 25 floors and a
 * better one every 100 floors.
 */
function itemsAt(floor: number): string {
  const worth = 1 + Math.floor(floor / 100);
  const bars = `10000_1001_${20 + 10 * worth}`;
  if (floor % 100 === 0) return `${bars},30000_20007_${worth}`;
  if (floor % 25 === 0) return `${bars},30000_20005_${worth}`;
  return floor % 10 ? `${bars},30000_2077_${50 * worth}` : `${bars},30000_2078_${2 * worth}`;
}

export const endlessTowerReachReward = table(
  "endlessTowerReachReward",
  ["id"],
  Array.from({ length: rewards }, (_, index) => {
    const floor = spacing * (index + 1);
    return { id: index + 1, floor, items: itemsAt(floor) };
  }),
);
