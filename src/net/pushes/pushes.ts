import { updateValue } from "./attributes/updateValue.ts";
import { listenToChat } from "./chatPushes.ts";
import { keepDecoded } from "./decoded.ts";
import { listenToGuild } from "./guildPushes.ts";
import { handOverDecoded } from "./handedOver.ts";
import { listenToOffers } from "./offerPushes.ts";
import { listenToOlderPushes } from "./olderPushes.ts";
import { listenToPlayer } from "./playerPushes.ts";
import { listenToRedDots } from "./redDotPushes.ts";
import { listenToTasks } from "./taskPushes.ts";

/** Begins to follow what the server sends. Called once, before any service is there. */
export function regDataUpdateEvent(): void {
  keepDecoded();
  handOverDecoded();
  listenToPlayer();
  updateValue.regUserJsonValueEvent();
  listenToChat();
  listenToRedDots();
  listenToGuild();
  listenToTasks();
  listenToOffers();
  listenToOlderPushes();
}
