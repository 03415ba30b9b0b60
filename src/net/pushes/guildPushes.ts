/*
 * Keeps the player's guild data current and tells screens about changes. A membership push sets
 * the guild's id first, and an id of 0 also triggers the clean-up in leaveGuild. Guild info and
 * red bags are stored in MyData before their events go out.
 */
import { redNewType } from "#declarations/activities.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { HPGuildMemberInfoSync } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { listen } from "./listen.ts";

export function listenToGuild(): void {
  listen(code.GUILD_MEMBER_SYNC_S, onMembership);
  listen(code.GUILD_GET_INFO_C, ({ guildInfo }) => {
    MyData.myUnionInfo = guildInfo;
    classIfLoaded("GuildData")?.inst.setSelectFlagId(guildInfo.flag);
    EventMgr.dispatch(GameEvent.unionInfoDataResult);
  });
  listen(code.GUILD_RED_BAG_DATA, ({ redBagInfo }) => {
    MyData.redBagInfo = redBagInfo;
    EventMgr.dispatch(GameEvent.UPDATEREDPACKET);
  });
  // The record is ignored because the hook in decoded.ts handles it. The original event is passed
  // on to the listeners instead.
  listen(code.GUILD_FIGHT_PUSH_PLAYER_INFO_S, (_record, event) =>
    EventMgr.dispatch(GameEvent.GUILDFIGHTPLAYERINFORET, event),
  );
}

const firstFlag = 1;

function onMembership({ guildMemberInfo }: HPGuildMemberInfoSync): void {
  MyData.user.unionID = guildMemberInfo.guildId;
  // Runs before the event, so screens that redraw find the guild's marks already removed.
  if (!guildMemberInfo.guildId) leaveGuild();
  EventMgr.dispatch(GameEvent.unionInfoDataResult);
}

/** Turns off what only members of the guild can see. */
function leaveGuild(): void {
  classIfLoaded("GuildData")?.inst.setSelectFlagId(firstFlag);
  const guilds = serviceIfLoaded("GuildService");
  // Each entry is deleted before the check that follows it, so that the check cannot find the old
  // one. The entries are removed even if GuildService is not loaded; then only the checks are
  // skipped.
  delete MyData.redInfoNew[redNewType.guild_applist];
  guilds?.checkZongBu();
  delete MyData.redInfoNew[redNewType.guild_battle];
  guilds?.checkArmyFight();
  delete MyData.redInfoNew[redNewType.guildguard];
  guilds?.checkGuardRed();
}
