/*
 * Pushes the server's data, the player's own data and a closing message when a player enters, each
 * at its own moment, and keeps the settings that the client sends.
 */
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { answer, Moment, onEnter } from "./core/answers.ts";
import { dateText, now } from "./core/time.ts";
import { heroesOf } from "./heroes.ts";
import { bestPower } from "./power.ts";

/**
 * Computed once when the module loads, so all players get the same date until the server restarts.
 */
const opened = dateText(now());

onEnter((player) => {
  player.push(HP_proto.code.PUSH_SERVER_INFO, {
    serverName: "trial",
    beginDate: opened,
    joinDate: dateText(player.info.genTime),
    serverTime: now(),
    worldLevel: 1,
  });
}, Moment.server);

onEnter((player) => {
  const { info, json, jsonExt } = player;
  // Must come before the push, which copies info with the new time.
  info.loginTime = now();
  // The fresh value goes only into the message. This handler doesn't change info.combat.
  const combat = Uint64.Create(bestPower(heroesOf(player).byId.values()));
  player.push(HP_proto.code.PLAYER_INFO_SYNC_S, {
    PlayerInfos: { ...info, combat, json: JSON.stringify(json), jsonExt: JSON.stringify(jsonExt) },
  });
}, Moment.player);

onEnter((player) => {
  player.push(HP_proto.code.ASSEMBLE_FINISH_S, { PlayerId: player.info.PlayerId });
}, Moment.last);

answer(HP_proto.code.SET_SETTING_C, ({ json }, { key, value }) => {
  // Spreading undefined adds nothing, so the first setting needs no special case.
  json.clientSetting = { ...json.clientSetting, [key]: value };
});
