/*
 * Shows the war to clients as an activity, with its phase, times and contestants. It is sent when
 * a player enters and after each change of the phase. Between two wars the record is an empty
 * text.
 */
import { NetConst } from "#net/older/NetConst.ts";
import { onEnter } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { onPhaseChanged, periodAt } from "./calendar.ts";
import { contestants } from "./contributions.ts";

/** The war in the form of an activity: its phase, and the guilds that take part. */

const activity = 601;

function recordOfWar(): string {
  const period = periodAt();
  if (!period) return "";
  const { phase: cronjob, began: createTime, ends: endTime } = period;
  const conf = { cronjob, createTime, battleRound: 1, unions: [...contestants].map(({ id }) => id) };
  const record = { id: activity, conf: JSON.stringify(conf), beginTime: createTime, endTime, rankData: null };
  return JSON.stringify(record);
}

const announce = (player: Player) =>
  player.push(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST, { jsonActivity: { [activity]: recordOfWar() } });

onEnter(announce);
// These listeners run after the functions for the start of a phase, so guilds that qualify at that
// moment are already listed.
onPhaseChanged(() => everybody().forEach(announce));
