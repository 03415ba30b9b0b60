/*
 * Lets players fight the daily copies and repeat cleared difficulties for their award. Both
 * requests find the copy through copyOf and finish through spend, so attempts and deeds stay in
 * step. A won fight moves the copy's stored progress forward, and a repeat is checked against that
 * progress. The client gets the progress on entering and after each win.
 */
import { dailyFb } from "#assets/tables/dailyFb.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { dailyCopies } from "#declarations/dailyDeeds.ts";
import { HP_proto, Reward_proto } from "#schema/schema.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfMonsters } from "#server/battle/sides.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { freeAttempts, needAttempt, spendAttempt } from "#server/services/attempts.ts";
import { give } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did } from "#server/tasks/deeds.ts";

/** The next difficulty of each copy, and the highest cleared one. */
const copiesOf = perPlayer(() =>
  Object.keys(dailyCopies).map((type) => ({
    dailyFbType: Number(type),
    dailyFbId: 100 * Number(type) + 1,
    highFbId: 0,
  })),
);

const tell = (player: Player) =>
  player.push(HP_proto.code.DAILY_FB_SYNC_S, { DailyFbInfo: copiesOf(player) });
onEnter(tell);

/** The module of the first copy. Those of the others follow after it. */
const firstModule = 161;
/**
 * Type 1 belongs to module 161, type 2 to module 162.
 */
const canEnter = (player: Player, type: number) => isOpen(player, firstModule + type - 1);

/**
 * An unknown type and a closed module are refused with the same code.
 */
function copyOf(player: Player, type: number) {
  const copy = copiesOf(player).find(({ dailyFbType }) => dailyFbType === type);
  if (!copy || !canEnter(player, type)) refuse(ReturnCode.notYet);
  return copy;
}

onChances("dailyCopies", (player) =>
  Object.entries(dailyCopies)
    .filter(([type]) => canEnter(player, Number(type)))
    .reduce((sum, [, copy]) => sum + freeAttempts(player, copy), 0),
);

const difficulties = new Map(dailyFb.rows.map((row) => [row.id, row]));

/** Only a won fight uses an attempt. */
answer(HP_proto.code.DAILY_FB_FIGHT_C, (player, { fbType }) => {
  const copy = copyOf(player, fbType);
  // After the last difficulty is won, dailyFbId points past the table, so the lookup finds no row.
  const row = difficulties.get(copy.dailyFbId) ?? refuse(ReturnCode.alreadyTaken);
  if (player.info.level < row.limitLv || Number(player.info.combat) < row.power) refuse(ReturnCode.notYet);
  needAttempt(player, dailyCopies[fbType]!);
  const { DAILY_TRIAL } = FightTypeEnum;
  const { isWon, battleInfo } = fight(player, DAILY_TRIAL, sideOfMonsters(row.unitId), row.award);
  if (isWon) {
    // Winning 103 stores 103 as the highest cleared and 104 as the next.
    copy.highFbId = copy.dailyFbId++;
    tell(player);
    spend(player, fbType);
  }
  return { battleInfo };
});

answer(HP_proto.code.DAILY_FB_MOP_C, (player, { fbId }) => {
  const row = difficulties.get(fbId) ?? refuse(ReturnCode.failed);
  // highFbId is 0 until the first win, so nothing can be repeated before it.
  if (fbId > copyOf(player, row.type).highFbId) refuse(ReturnCode.notYet);
  // The attempt goes first, so no goods are given if spendAttempt throws.
  spend(player, row.type);
  return { RewardInfo: { ...Reward_proto.RewardInfo(), ShowItems: give(player, row.award) } };
});

function spend(player: Player, type: number): void {
  spendAttempt(player, dailyCopies[type]!);
  did(player, "dailyCopies");
}
