/*
 * Keeps the player's stages, stars and action points in superBossMapInfo and tells the client
 * about changes. Stage records are made on first use, and totalStar is raised together with them.
 * Points are not counted by a steady clock: regain works out from nextAddTime how many are due,
 * and awaitPoint sets a timer for online players. renew brings the daily counts and the points up
 * to date, so it has to run before code relies on either.
 */
import { superBossLevel, type SuperBossLevelRow } from "#assets/tables/superBossLevel.ts";
import type { MapInfo, StageRecord } from "#bosses/superBoss/records.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { constant } from "#server/services/constants.ts";
import { tell } from "#server/services/money.ts";

/** The player's progress against the super boss: the stages, the stars and the action points. */

const {
  UPDATE_SUPERBOSS_ACTIONPOWER,
  UPDATE_SUPERBOSS_STAGE,
  UPDATE_SUPERBOSS_TOTAL_STAR,
  UPDATE_SUPERBOSS_map_INFO,
} = Const_proto.UpdatePlayerAttrType;

export const progressOf = ({ json }: Player): MapInfo => json.superBossMapInfo;

/**
 * Even a mere look creates an empty record in the player's json, first by map and then by stage.
 */
export function recordOf(player: Player, { ID, nap }: SuperBossLevelRow): StageRecord {
  const stagesOfMap = (progressOf(player).mapInfo[nap] ??= {});
  return (stagesOfMap[ID] ??= { star: 0, challengeCount: 0, resetCount: 0 });
}

export const tellStage = (player: Player, row: SuperBossLevelRow) =>
  tell(player, UPDATE_SUPERBOSS_STAGE, JSON.stringify({ [row.ID]: recordOf(player, row) }));
export const tellProgress = (player: Player) =>
  tell(player, UPDATE_SUPERBOSS_map_INFO, JSON.stringify(progressOf(player)));

export function addStars(player: Player, record: StageRecord, count: number): void {
  const progress = progressOf(player);
  record.star += count;
  // Number makes this an addition even if the total is text, where "12" + 3 would give "123".
  progress.totalStar = Number(progress.totalStar) + count;
  tell(player, UPDATE_SUPERBOSS_TOTAL_STAR, progress.totalStar);
}

/** Marks the first stages as won. */
export function winStages(player: Player, count: number, star: () => number): void {
  const progress = progressOf(player);
  for (const row of superBossLevel.rows.slice(0, count)) {
    const record = recordOf(player, row);
    const before = record.star;
    // A worse result never lowers a record, and the total grows only by the difference: from 2 to
    // 3 stars adds 1, while a new result of 1 adds nothing.
    record.star = Math.max(before, star());
    progress.totalStar = Number(progress.totalStar) + record.star - before;
  }
  tellProgress(player);
}

/** Attacks, resets and purchases are counted per day. */
const today = perDay(() => ({ isBegun: false }));

function beginDay(player: Player): void {
  const day = today(player);
  // Both renew and the change of day come here. Without this check, each entry would clear the
  // counts of the same day again.
  if (day.isBegun) return;
  day.isBegun = true;
  const progress = progressOf(player);
  progress.buyPower = 0;
  for (const records of Object.values(progress.mapInfo))
    for (const record of Object.values(records)) Object.assign(record, { challengeCount: 0, resetCount: 0 });
}
onNewDay((player) => {
  beginDay(player);
  tellProgress(player);
});

// Action points

const mostPower = constant(Enumcommon.ID_3104);
const secondsPerPoint = constant(Enumcommon.ID_3103);

/** Adds the points that the player has got since the last time. */
function regain(player: Player): void {
  const progress = progressOf(player);
  // Steps on from the old time instead of from now, so that part of a wait isn't lost. With 600
  // seconds per point, a next time of 1000 and the clock at 2300, three points are added and the
  // next is due at 2800.
  while (progress.actionPower < mostPower && progress.nextAddTime <= now()) {
    progress.actionPower++;
    progress.nextAddTime += secondsPerPoint;
  }
}

function tellPower(player: Player): void {
  const { actionPower, nextAddTime, buyPower } = progressOf(player);
  tell(player, UPDATE_SUPERBOSS_ACTIONPOWER, JSON.stringify({ actionPower, nextAddTime, buyPower }));
}

/** Takes points, or adds bought ones. */
export function changePower(player: Player, by: number): void {
  const progress = progressOf(player);
  // Must be read before the change. While the points are full, nextAddTime stands still and may be
  // long past, so without a restart regain would add many points at once.
  const wasFull = progress.actionPower >= mostPower;
  progress.actionPower += by;
  if (wasFull) progress.nextAddTime = now() + secondsPerPoint;
  tellPower(player);
  awaitPoint(player);
}

/**
 * Players with a running timer. It keeps every change of points from starting another one.
 */
const waiting = new WeakSet<Player>();

/** Sends each new point to online players. */
function awaitPoint(player: Player): void {
  const { actionPower, nextAddTime } = progressOf(player);
  if (waiting.has(player) || !player.session || actionPower >= mostPower) return;
  waiting.add(player);
  at(nextAddTime, () => {
    // Must come before awaitPoint, which would otherwise return at once and end the chain.
    waiting.delete(player);
    regain(player);
    tellPower(player);
    awaitPoint(player);
  });
}

/** Adds new points and starts a new day if necessary. */
export function renew(player: Player): void {
  beginDay(player);
  regain(player);
}
onEnter(renew, Moment.server);
// The chain of timers ends when the player is offline or the points are full, so entering starts
// it again.
onEnter(awaitPoint);
