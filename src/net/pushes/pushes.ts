import { keepDecoded } from "./decoded.ts";
import { handOverDecoded } from "./handedOver.ts";
import { listenToPlayer } from "./playerPushes.ts";

/** Begins to follow what the server sends. Called once, before any service is there. */
export function regDataUpdateEvent(): void {
  keepDecoded();
  handOverDecoded();
  listenToPlayer();
}
