import { ClientSettingType } from "#declarations/player.ts";
import { day, midnight } from "#declarations/days.ts";
import { open } from "#assets/tables/open.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";
import { dateText, now } from "#server/core/time.ts";
import { heroesOf, onHeroes } from "#server/heroes/heroes.ts";
import { tell } from "./money.ts";
import { bestPower } from "./power.ts";
import { did, onProgress } from "#server/tasks/deeds.ts";

/** Counts the days on which the player has logged in. */
function countDay(player: Player): void {
  if (player.info.loginTime >= midnight(now())) return;
  player.info.loginTime = now();
  player.info.loginDays++;
  did(player, "logins");
}
onEnter(countDay, Moment.server);
onNewDay(countDay);

onProgress("playerLevel", ({ info }) => info.level);

/** The opening of the server. It was so long ago that all modules with a required server day are open. */
export const opened = midnight(now()) - day * Math.max(...open.rows.map(({ time }) => time - 1));

/** The level of a world is the average of this many of the highest levels. */
const leaders = 50;

export function worldLevel(): number {
  const levels = residents()
    .map(({ info }) => info.level)
    .sort((a, b) => b - a)
    .slice(0, leaders);
  return Math.round(levels.reduce((sum, level) => sum + level, 0) / Math.max(1, levels.length));
}

onEnter((player) => {
  player.push(HP_proto.code.PUSH_SERVER_INFO, {
    serverName: "trial",
    beginDate: dateText(opened),
    joinDate: dateText(player.info.genTime),
    serverTime: now(),
    worldLevel: worldLevel(),
  });
}, Moment.server);

const powerNow = (player: Player) => Uint64.Create(bestPower(player, heroesOf(player).byId.values()));

onEnter((player) => {
  const { info, json, jsonExt } = player;
  info.loginTime = now();
  info.combat = powerNow(player);
  player.push(HP_proto.code.PLAYER_INFO_SYNC_S, {
    PlayerInfos: { ...info, json: JSON.stringify(json), jsonExt: JSON.stringify(jsonExt) },
  });
}, Moment.player);

onEnter((player) => {
  player.push(HP_proto.code.ASSEMBLE_FINISH_S, { PlayerId: player.info.PlayerId });
}, Moment.end);

/** Sends the main data of the player's record to the client. */
export function tellPlayer(player: Player): void {
  const { info, json } = player;
  const { name, head, cardMaxCount, buyCardGridNum, guildName, guildID } = info;
  const power = Number(info.combat);
  const values = [name, head, cardMaxCount, buyCardGridNum, guildName, power, power];
  tell(
    player,
    Const_proto.UpdatePlayerAttrType.UPDATE_PLAYER_DATA,
    JSON.stringify([...values, json.modifNicknameCount, guildID]),
  );
}

/** Updates the player's fight power. Has to be called after every change that affects his heroes. */
export function countPower(player: Player): void {
  const before = Number(player.info.combat);
  player.info.combat = powerNow(player);
  if (Number(player.info.combat) !== before) tellPlayer(player);
}
onHeroes(countPower);

/** Long enough for a lineup of each kind of fight, and for the list of all finished steps of the tutorial. */
const longest = { key: 40, value: 2000 };
const mostKeys = 200;
/**
 * The limit for all settings together, in bytes. The client gets all of them at each login and whenever a lineup
 * changes.
 */
const mostBytes = 50_000;

/** Adds a value that the client stores here under a key of its own. */
function withKept<Value extends string | number>(kept: Record<string, Value>, key: string, value: Value) {
  const isNew = !Object.hasOwn(kept, key);
  if (key.length > longest.key || String(value).length > longest.value) refuse(ReturnCode.failed);
  if (isNew && Object.keys(kept).length >= mostKeys) refuse(ReturnCode.failed);
  const all = { ...kept, [key]: value };
  if (Buffer.byteLength(JSON.stringify(all)) > mostBytes) refuse(ReturnCode.failed);
  return all;
}

answer(HP_proto.code.SET_SETTING_C, (player, { key, value }) => {
  const { json } = player;
  json.clientSetting = withKept(json.clientSetting ?? {}, key, value);
  // Lets screens that show this lineup update it.
  if (key.startsWith(`${ClientSettingType.FIGHT_LINEUP}_`))
    tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SETTING_VALUE, JSON.stringify(json.clientSetting));
});

/** How often a window has already opened by itself. */
answer(HP_proto.code.SET_WINDOWS_DATA, (player, { windowsType, windowsNum }) => {
  player.json.windowsNumData = withKept(player.json.windowsNumData ?? {}, String(windowsType), windowsNum);
  const counts = JSON.stringify(player.json.windowsNumData);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_WINDOWS_DATA, counts);
});
