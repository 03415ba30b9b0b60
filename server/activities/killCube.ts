/*
 * Turns the gold bars a player spends during a run into shots, and each shot into a random reward
 * still left in the round. Spending arrives through `onSpent`, which adds it to the total and
 * credits shots and daily rewards. The two request handlers use these credits up, and `sendRest`
 * mails whatever is still unused when the run is settled. They all work on the same per-run state.
 * The spending hook and both handlers end with `send`, so that `player.json` and the client follow
 * each change.
 */
import { MoneyType } from "#declarations/MoneyType.ts";
import { serverDay, day } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Const_proto } from "#schema/schema.ts";
import { answer, Moment, notBefore, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { contentsOf, give, show } from "#server/services/goods.ts";
import { onSpent, tell } from "#server/services/money.ts";
import { opened } from "#server/services/player.ts";
import { activityRun } from "./calendar.ts";
import { dynamicActivity } from "./dynamicActivity.ts";
import { sendLeft } from "./leftRewards.ts";

/** Nine cubes to shoot at. The player gets shots for spending gold bars. Each shot wins one of the round's rewards. */

const activity = 212;
const cubes = 9;

type Prize = [type: number, itemID: number, count: number];
const bars = (count: number): Prize => [10_000, MoneyType.DIADOM, count];
const item = (id: number, count: number): Prize => [30_000, id, count];

/** The first round is the smallest. After the last round, players repeat it. */
const rounds: Prize[][] = [
  [
    item(20_005, 1),
    item(20_004, 5),
    item(2077, 60),
    item(20_021, 60),
    bars(60),
    item(20_031, 10),
    item(20_022, 15),
    item(20_004, 3),
    item(20_012, 2),
    item(20_021, 40),
  ],
  [
    item(20_005, 3),
    item(20_013, 2),
    item(2078, 10),
    item(20_022, 40),
    bars(120),
    item(20_031, 25),
    item(20_005, 1),
    item(20_021, 150),
    item(20_012, 5),
    item(20_023, 500),
  ],
  [
    item(20_009, 2),
    item(20_005, 5),
    item(2079, 12),
    item(20_023, 2000),
    bars(300),
    item(20_045, 2),
    item(20_013, 3),
    item(20_031, 60),
    item(20_005, 2),
    item(20_022, 100),
  ],
];
/** The total that must be spent for each shot. Shots in later rounds cost more. */
const costs = [80, 200, 500];
/**
 * Each round starts where nine shots of all earlier rounds end. The first runs from 80 to 720, the
 * second from 720 + 200 = 920 to 2520, and the third from 3020 to 7020.
 */
const scores = costs.flatMap((cost, round) =>
  Array.from(
    { length: cubes },
    (_, index) => cost * (index + 1) + cubes * costs.slice(0, round).reduce((a, b) => a + b, 0),
  ),
);

const conf = {
  common: { daily_cost: 200, daily_drop: 212_001, open_time: 2 },
  gift: rounds.map((prizes) => prizes.map((prize) => ({ prize: [prize] }))),
  times: scores.map((score) => ({ score })),
};

const run = activityRun(activity, { settle: sendRest });
dynamicActivity(activity, { run, conf, start: () => ({}) });

/**
 * Both records serve as sets. `killedCubes` is keyed by cube, 1 to 9, and `gotAwards` by the
 * reward's place in the round, 1 to 10.
 */
const stateOf = run.perRun(() => ({
  killedCubes: {} as Record<number, 1>,
  gotAwards: {} as Record<number, 1>,
  round: 1,
  count: 0,
  dailyRewardCount: 0,
  accumulateCostGold: 0,
}));
const spentToday = perDay(() => ({ dailyCostGold: 0 }));
const blockOf = (player: Player) => ({ ...stateOf(player), ...spentToday(player) });

function send(player: Player): void {
  player.json.killCube = blockOf(player);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_KILL_CUBE, JSON.stringify(player.json.killCube));
}
onEnter((player) => void (player.json.killCube = blockOf(player)), Moment.server);
onNewDay(send);
run.onTurn(() => everybody().forEach(send));

onSpent(MoneyType.DIADOM, (player, count) => {
  if (!run.isOn()) return;
  const [state, today] = [stateOf(player), spentToday(player)];
  const reached = (spent: number) => scores.filter((score) => score <= spent).length;
  // Shots come from the thresholds that this payment crosses. If the total goes from 100 to 250,
  // `reached` goes from 1 to 3 and the player gets two shots.
  const before = reached(state.accumulateCostGold);
  state.accumulateCostGold += count;
  state.count += reached(state.accumulateCostGold) - before;
  const { daily_cost: goal } = conf.common;
  // Holds just for the payment that crosses the goal, so a day brings at most one reward. After
  // 150, a payment of 60 passes 200, and the next one starts at 210. The sum must therefore grow
  // after this test.
  if (today.dailyCostGold < goal && today.dailyCostGold + count >= goal) state.dailyRewardCount++;
  today.dailyCostGold += count;
  send(player);
});

function mustBeOpen(): void {
  run.mustBeOn();
  notBefore(serverDay(run.begin(), opened) + (conf.common.open_time - 1) * day);
}

/** Chooses the reward of a shot among those left in the round. */
function shoot(state: ReturnType<typeof stateOf>, position: number) {
  // `round` keeps growing, so round 4 still reads the third list.
  const prizes = rounds[Math.min(state.round, rounds.length) - 1]!;
  // Slots count from 1. Ten rewards face nine cubes, so even the ninth shot has two to choose
  // from.
  const left = prizes.map((_, index) => index + 1).filter((slot) => !state.gotAwards[slot]);
  const slot = left[Math.floor(Math.random() * left.length)]!;
  state.count--;
  state.killedCubes[position] = state.gotAwards[slot] = 1;
  if (Object.keys(state.killedCubes).length === cubes)
    Object.assign(state, { killedCubes: {}, gotAwards: {}, round: state.round + 1 });
  // `prizes` was read before the round could advance, so the ninth shot still pays from its own
  // round.
  const [type, itemID, count] = prizes[slot - 1]!;
  return { slot, prize: { type, itemID, count } };
}

answer(NetConst.GW_CLIENT_KILL_CUBE_SHOOT, (player, { m_nPos: position }) => {
  mustBeOpen();
  const state = stateOf(player);
  // `shoot` doesn't check the cube or the number of shots, so both are checked before it changes
  // the state.
  if (position < 1 || position > cubes || state.killedCubes[position]) refuse(ReturnCode.alreadyTaken);
  if (!state.count) refuse(ReturnCode.notEnough);
  const { slot, prize } = shoot(state, position);
  const jsonDrop = dropOf(give(player, [prize]));
  send(player);
  return { m_nAwardID: slot, jsonDrop };
});

answer(NetConst.GW_CLIENT_KILL_CUBE_GET_DAILY_AWARD, (player) => {
  mustBeOpen();
  const state = stateOf(player);
  if (!state.dailyRewardCount) refuse(ReturnCode.nothingEarned);
  state.dailyRewardCount--;
  show(player, give(player, contentsOf(conf.common.daily_drop)));
  send(player);
});

/** Uses the remaining shots on one cube after the other. */
function sendRest(player: Player): void {
  const state = stateOf(player);
  const left = Array.from({ length: state.dailyRewardCount }, () =>
    contentsOf(conf.common.daily_drop),
  ).flat();
  state.dailyRewardCount = 0;
  // Goes round the cubes until no shot is left. A full set is cleared by `shoot`, so there is a
  // free cube on every lap. With cubes 1 and 3 gone and two shots left, it hits 2 and 4.
  for (let position = 1; state.count; position = (position % cubes) + 1)
    if (!state.killedCubes[position]) left.push(shoot(state, position).prize);
  sendLeft(player, "消灭魔方", left);
}
