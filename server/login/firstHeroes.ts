/*
 * Runs an activity in which a new player earns three heroes by tasks and a fourth by taking those
 * three. The player's record holds a sign for each finished task and a reward mark for each hero
 * taken. Signs are updated on entering and after answers; the player then takes heroes one at a
 * time, and whatever is still due when the time ends is sent.
 */
import { activityCreateRoleHero } from "#assets/tables/activityCreateRoleHero.ts";
import { ShowItemType } from "#declarations/items.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { runActivity, sendActivities } from "#server/activities/activities.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { afterEach, answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { justBefore, now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { needRoom } from "#server/heroes/heroes.ts";
import { tell } from "#server/services/money.ts";
import "#server/services/player.ts";
import { chaptersOf } from "#server/world/world.ts";

/** The heroes that a new player can earn in the first days. */

const plan = activityCreateRoleHero.rows[0]!;
const activity = 9;
const last = 4;
/**
 * The order is that of the reward numbers, which start at 1, so reward 4 is at index 3.
 */
const heroes = [plan.heroID1, plan.heroID2, plan.heroID3, plan.heroID];

type Signs = Record<`${"sign" | "reward"}${number}`, number>;
/**
 * Stores the empty object on first use, so that callers can write into what they get.
 */
const signsOf = ({ json }: Player): Signs => (json.getHeroActivity ??= {});

const endOf = ({ info }: Player) => info.genTime + plan.time;
/**
 * Ends early once the last hero is taken.
 */
const isRunning = (player: Player) => endOf(player) > now() && !signsOf(player)[`reward${last}`];
runActivity(activity, (player) => (isRunning(player) ? endOf(player) : undefined));

const send = (player: Player) =>
  tell(
    player,
    Const_proto.UpdatePlayerAttrType.UPDATE_GET_HERO_ACTIVITY_DATA,
    JSON.stringify(signsOf(player)),
  );

/** Stores the tasks that are done by now. Returns whether there are new ones. */
function note(player: Player): boolean {
  const signs = signsOf(player);
  const done = [
    chaptersOf(player).ingFbId > plan.con1,
    player.info.loginDays >= plan.con2,
    Boolean(player.json.monthCard?.bigCardBeginDate),
  ];
  // With the first and third task done and only sign1 stored, this gives [3]. Stored signs are
  // never removed here, so a task stays done even if its condition no longer holds.
  const fresh = done.flatMap((isDone, index) => (isDone && !signs[`sign${index + 1}`] ? index + 1 : []));
  for (const task of fresh) signs[`sign${task}`] = 1;
  return fresh.length > 0;
}

onEnter(note, Moment.server);
const planned = new WeakSet<Player>();
onEnter((player) => {
  // Townspeople enter without a session and need no timer. The set keeps a player who enters
  // several times from getting several.
  if (!player.session || planned.has(player)) return;
  planned.add(player);
  justBefore(endOf(player), () => sendRest(player));
});
afterEach((player) => {
  if (player.hasRole && note(player)) send(player);
});

/** The last hero can be taken after the others. */
function isDue(player: Player, reward: number): boolean {
  const signs = signsOf(player);
  // The last hero depends on the rewards taken, not on the signs: finished tasks alone are not
  // enough.
  const isEarned = reward === last ? signs.reward1 && signs.reward2 && signs.reward3 : signs[`sign${reward}`];
  return Boolean(isEarned) && !signs[`reward${reward}`];
}

/** Taken one after the other, because the last one may become available after the third. */
function sendRest(player: Player): void {
  // The monthly card may have been paid for after the game was closed.
  note(player);
  const left: string[] = [];
  for (const [index, hero] of heroes.entries()) {
    if (!isDue(player, index + 1)) continue;
    // Has to be marked inside the loop. If rewards 1 and 2 are taken and task 3 is done, marking
    // reward 3 makes the last hero due in the next round, and both are sent.
    signsOf(player)[`reward${index + 1}`] = 1;
    left.push(goodsOf(hero));
  }
  sendLeft(player, "英雄招募", left.join());
  send(player);
}
const goodsOf = (hero: number) => `${ShowItemType.ItemType_3}_${hero}_1`;

answer(NetConst.GW_CLIENT_HERO_ACTIVITY_REWARD, (player, { m_nType: reward }) => {
  const signs = signsOf(player);
  // Numbers outside 1 to 4 find no hero and are refused.
  const hero = heroes[reward - 1] ?? refuse(ReturnCode.failed);
  if (!isRunning(player) || !isDue(player, reward)) refuse(ReturnCode.failed);
  // Checked before the reward is marked, so a player without room can still take the hero later.
  needRoom(player, 1);
  signs[`reward${reward}`] = 1;
  send(player);
  // The last reward has just ended the activity, so the player's list of activities has changed.
  if (reward === last) sendActivities(player);
  show(player, give(player, goodsOf(hero)));
});
