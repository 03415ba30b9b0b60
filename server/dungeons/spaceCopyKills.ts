/*
 * Decides what a beaten monster yields and pays it out. A win over a boss raises the player's
 * record, while any other win draws a weighted event that may leave a question, a box or a supply.
 * Questions and boxes wait in the run under the monster's id until the player deals with them,
 * leaves the floor or reaches the end of the cycle. Each of these ways removes the entry, so it
 * pays only once.
 */
import { braidAnswer } from "#assets/tables/braidAnswer.ts";
import { braidEvent } from "#assets/tables/braidEvent.ts";
import { braidReward } from "#assets/tables/braidReward.ts";
import { Braid_proto, HP_proto } from "#schema/schema.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { drawn, give, show } from "#server/services/goods.ts";
import { questionItems, reward, tellMirage, treasureItems } from "./spaceCopyRecords.ts";
import { endOfCycle, isAtBoss, passOf, recordOf, type Run, runOf } from "./spaceCopyRuns.ts";
import { hasRoomFor, store } from "./spaceCopyStock.ts";

/** What players get for beaten monsters: a drop, the next floor, or an event. */

const { BRAID_TRIGGER_EVENT_S, BRAID_ANSWER_C, BRAID_DRAW_TREASURE_BOX_C } = HP_proto.code;

export const dropOf = (run: Run) => drawn(isAtBoss(run) ? passOf(run).dropBoss : passOf(run).drop);

/** Bosses open the next floor. Other monsters may leave something behind. */
export function beat(player: Player, run: Run): void {
  run.kills++;
  const record = recordOf(player);
  // Runs can start below the record, so a win must not lower it: with a record of 12, the boss of
  // floor 8 leaves it at 12.
  if (isAtBoss(run)) record.maxFloor = Math.max(record.maxFloor, run.copyId);
  else leaveSomething(player, run);
  tellMirage(player);
}

/** Ids of `braidEvent`. Those in between are the supplies. */
const [nothing, quiz, box] = [1, 6, 7];

function leaveSomething(player: Player, run: Run): void {
  const event = eventNow();
  const { monsterId } = run;
  if (event === quiz) {
    const questionId = newQuestion(player);
    run.quizzes.set(monsterId, questionId);
    tellEvent(player, { answerEvent: { monsterId, questionId } });
  } else if (event === box) {
    const treasureId = passOf(run).treasureDrop;
    // Stores the drop itself, so opening the box later needs no look at the floor.
    run.boxes.set(monsterId, treasureId);
    tellEvent(player, { treasureEvent: { monsterId, treasureId } });
  } else if (event !== nothing && hasRoomFor(player, event - 1, 1)) {
    // Event ids are one ahead of supply numbers, so event 4 stores supply 3. If there is no room,
    // the supply is dropped without a message.
    store(player, event - 1, 1);
    tellEvent(player, { braidObtainSupply: { supplyId: event - 1, count: 1 } });
  }
}

/** Sent after the answer about the fight, because otherwise the client would show it below the fight. */
function tellEvent(player: Player, event: Partial<Braid_proto.BraidTriggerEventRes>): void {
  const record = { ...Braid_proto.BraidTriggerEventRes(), ...event };
  // Players without a session, such as inhabitants played by the server, get no message, but the
  // event is still in their run.
  player.session?.afterReply(() => player.push(BRAID_TRIGGER_EVENT_S, record));
}

function eventNow(): number {
  const { rows } = braidEvent;
  // Subtracts the weights in turn until the rest falls below zero. With weights 50, 30 and 20 and
  // a start of 60, the rest is 10 and then -20, so the second row is chosen. The first row is the
  // fallback if the rest never gets there.
  let left = Math.random() * rows.reduce((sum, { weight }) => sum + weight, 0);
  return (rows.find(({ weight }) => (left -= weight) < 0) ?? rows[0]!).id;
}

function newQuestion(player: Player): number {
  const { asked } = recordOf(player);
  // Without this, `fresh` would be empty once all questions were asked, and the draw below would
  // fail. The set belongs to the record, so it spans several runs.
  if (asked.size === braidAnswer.rows.length) asked.clear();
  const fresh = braidAnswer.rows.filter(({ id }) => !asked.has(id));
  const { id } = fresh[Math.floor(Math.random() * fresh.length)]!;
  asked.add(id);
  return id;
}

answer(BRAID_ANSWER_C, (player, { monsterId, answerId }) => {
  const run = runOf(player);
  const question = run.quizzes.get(monsterId) ?? refuse(ReturnCode.failed);
  // A wrong answer uses up the question too. Deleting it also keeps it out of the list in the
  // answer.
  run.quizzes.delete(monsterId);
  const isRight = braidAnswer.rows.find(({ id }) => id === question)!.collection === answerId;
  // The present floor is the right one, because open questions are cleared when a floor is left.
  const { correctDrop, errorDrop } = passOf(run);
  const ShowItems = give(player, drawn(isRight ? correctDrop : errorDrop));
  return { questionItems: questionItems(run), rewardInfo: reward(ShowItems) };
});

answer(BRAID_DRAW_TREASURE_BOX_C, (player, { monsterId }) => {
  const run = runOf(player);
  const box = run.boxes.get(monsterId) ?? refuse(ReturnCode.failed);
  run.boxes.delete(monsterId);
  return { treasureItems: treasureItems(run), rewardInfo: reward(give(player, drawn(box))) };
});

/** Handles what is left on a floor when the player leaves it. Questions count as answered wrongly. */
function takeFromFloor(run: Run): ShowItem[] {
  const { errorDrop } = passOf(run);
  // The drops are collected before the maps are cleared. Two boxes and one question give three
  // drops, the last being the one for a wrong answer.
  const left = [...run.boxes.values(), ...[...run.quizzes].map(() => errorDrop)];
  run.boxes.clear();
  run.quizzes.clear();
  return left.flatMap(drawn);
}

export const clearFloor = (player: Player, run: Run) => show(player, give(player, takeFromFloor(run)));

const rewardsDue = ({ kills, claimed }: Run) =>
  braidReward.rows.filter(({ id, monsterNum }) => monsterNum <= kills && !claimed.has(id));

atEndOf(endOfCycle, (player) => {
  const run = runOf(player);
  // Rewards that were earned but not claimed are read from the table, and then joined with the
  // leftovers so that one call sends everything.
  const forKills = rewardsDue(run).flatMap(({ prize }) => readDropText(prize));
  sendLeft(player, "时空幻境", [...forKills, ...takeFromFloor(run)]);
});
