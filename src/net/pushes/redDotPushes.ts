/*
 * Keeps MyData.redInfoNew, the set of dots that are on, and passes changes to RedMgr under the
 * keys it knows. The server sends either the whole list or one dot. Dots missing from a list are
 * turned off through the handler for single dots, so both ways share the same clean-up.
 */
import { redNewType as Red } from "#declarations/activities.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import type { PushRedInfoNew, redDataInfo } from "#schema/Player_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { listen } from "./listen.ts";

export function listenToRedDots(): void {
  listen(code.RED_DATA_INFO, onRedDataInfo);
  listen(code.PUSH_RED_INFO_NEW, onPushRedInfoNew);
}

/** Red dots of activities. The list of all dots can turn them on only while the activity is running. */
const activities: { readonly [type: number]: number | undefined } = {
  [Red.activity101]: 101,
  [Red.activity102]: 102,
  [Red.activity106]: 106,
  [Red.activity108]: 108,
  [Red.activity202]: 202,
  [Red.activity311]: 311,
  [Red.activity312]: 312,
  [Red.activity315]: 315,
};

/** All other dots, with the key that each of them sets. */
const keys: { readonly [type: number]: string | undefined } = {
  [Red.fightValueDianZan]: "V_RANKWORSHIP",
  [Red.armyFightDianZan]: "V_ARMYFIGHT_DIANZAN",
  [Red.championFightDianZan]: "V_CHAMPIONFIGHT_DIANZAN",
  [Red.gold_free]: "M_BUY_MONEY",
  [Red.guildguard]: "V_GUILD_GUARD",
  [Red.Expedition]: "V_PRIVILEGE",
  [Red.activity211]: "M_ACTIVE_211",
  [Red.activity212]: "V_ACTIVE_212",
  [Red.activity316]: "V_ACTIVE_316",
  [Red.activity402]: "V_ACTIVE_402_1",
  [Red.activity403]: "V_ACTIVE_403_1",
  [Red.activity404]: "V_ACTIVE_404_1",
};

/** The list of all dots that are on. The others go out. */
function onRedDataInfo({ redIds }: redDataInfo): void {
  // The keys are copied before the loop, which deletes entries. They are strings and must become
  // numbers, or includes would find none of them.
  const known = Object.keys(MyData.redInfoNew).map(Number);
  for (const redType of known) if (!redIds.includes(redType)) onPushRedInfoNew({ redType, redState: 0 });
  for (const type of redIds) {
    MyData.redInfoNew[type] = 1;
    const activity = activities[type];
    // With activity 102 running, its dot sets V_ACTIVE_102. If it is not running, keys has no
    // entry for that type either, so nothing is lit, though the dot stays remembered.
    const key = activity && activity in MyData.limitActivity ? `V_ACTIVE_${activity}` : keys[type];
    if (key) classIfLoaded("RedMgr")?.updateValue(key, true);
  }
}

/** Turns a single dot on or off. */
function onPushRedInfoNew({ redType, redState }: PushRedInfoNew): void {
  // Only 1 means on; any other state turns the dot off.
  const isLit = redState === 1;
  if (isLit) MyData.redInfoNew[redType] = 1;
  else delete MyData.redInfoNew[redType];
  // The guild checks come after redInfoNew was changed, so they can already see the new state.
  if (redType === Red.guild_applist) serviceIfLoaded("GuildService")?.checkZongBu();
  if (redType === Red.guild_battle) serviceIfLoaded("GuildService")?.checkArmyFight();
  const activity = activities[redType];
  // Here it does not matter whether the activity is running, so a dot can also be put out after
  // its activity has ended.
  const key = activity ? `V_ACTIVE_${activity}` : keys[redType];
  if (key) classIfLoaded("RedMgr")?.updateValue(key, isLit);
  EventMgr.dispatch(GameEvent.NEWREDINFOUPDATE);
}
