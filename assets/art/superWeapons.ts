import { campColors } from "./colors.ts";
import type { Sign } from "./signs.ts";

/** The sign and colour of each super weapon. The order is that of the weapons. */
export const weaponLooks: readonly { sign: Sign; color: string }[] = (
  ["bomb", "rocket", "beast", "satellite", "core"] as const
).map((sign, index) => ({ sign, color: campColors[index + 1]! }));
