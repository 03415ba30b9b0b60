import { onEnter } from "./answers.ts";
import type { Player } from "./Player.ts";

const entered = new Set<Player>();
onEnter((player) => void entered.add(player));

/** The players who are in the game now. */
export function everybody(): Player[] {
  for (const player of entered) if (!player.session) entered.delete(player);
  return [...entered];
}
