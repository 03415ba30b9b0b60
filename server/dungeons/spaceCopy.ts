/*
 * Answers the requests that carry a run forward, and reports the highest won floor to rankings and
 * tasks. The handlers share the object that `runOf` returns and change it in place. A run starts
 * with the choice of heroes, then fights repeat until no unit of the monster stands, and only then
 * does the request for the next monster move on. A win is recorded during the fight's own request,
 * whereas leftovers of a floor are handed out when its boss is left behind.
 */
import { braidAbility } from "#assets/tables/braidAbility.ts";
import { braidReward } from "#assets/tables/braidReward.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { RankType } from "#declarations/social.ts";
import { HP_proto } from "#schema/schema.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { fight } from "#server/battle/battles.ts";
import { addTraining, sideOfMonsters } from "#server/battle/sides.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { onRanking } from "#server/rankings/rankings.ts";
import { give } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { onChances } from "#server/tasks/chances.ts";
import { onProgress } from "#server/tasks/deeds.ts";
import { beat, clearFloor, dropOf } from "./spaceCopyKills.ts";
import {
  dataOf,
  Fetch,
  needOpen,
  percentOfDepth,
  reward,
  stateOf,
  tellMirage,
  tellRun,
} from "./spaceCopyRecords.ts";
import {
  comeBack,
  enlist,
  isAtBoss,
  isStanding,
  lastPass,
  moveOn,
  recordOf,
  rules,
  runOf,
  sideOfHero,
} from "./spaceCopyRuns.ts";

const { code } = HP_proto;

onRanking(RankType.RANK_TYPE_MIRAGE, (player) => recordOf(player).maxFloor);
onProgress("spaceFloors", (player) => recordOf(player).maxFloor);
onChances("spaceHeroes", (player) => {
  if (!isOpen(player, ModuleId.COPY_SPACE)) return undefined;
  const { heroes } = runOf(player);
  // Before the choice of heroes the full limit counts. Afterwards only the living do, so six
  // heroes of whom two have fallen give 4.
  return heroes.length ? heroes.filter(({ hp }) => hp > 0).length : rules.fightLimit;
});

inform(code.BRAID_DATA_C, (player) => {
  needOpen(player);
  return dataOf(player, Fetch.open);
});

/** The player can only choose the heroes once in a run. */
answer(code.BRAID_FORMATION_C, (player, { cardIds }) => {
  needOpen(player);
  const run = runOf(player);
  // Repeated ids are merged first, so that a hero can't enter twice or count twice towards the
  // limit.
  const ids = [...new Set(cardIds)];
  const { byId } = heroesOf(player);
  const isAllowed = ids.length > 0 && ids.length <= rules.fightLimit && ids.every((id) => byId.has(id));
  if (run.heroes.length || !isAllowed) refuse(ReturnCode.failed);
  run.heroes = enlist(player, ids);
  tellMirage(player);
  return { soldiers: run.heroes };
});

/** The fewer heroes are still alive, the stronger is the one that fights. */
addTraining((player, { Id }, type) => {
  if (type !== FightTypeEnum.SPACE_BATTLE) return [];
  const run = runOf(player);
  // The fighting hero is left out of the count: with three heroes alive, the row for 2 applies.
  const others = run.heroes.filter(({ id, hp }) => id !== Id && hp > 0).length;
  return [...bonusesIn(braidAbility.rows.find(({ num }) => num === others)?.attr), ...bonusesOfDepth(run)];
});

const [damage, crit] = [217, 213];
/**
 * A run that started on floor 57 has a depth of 5 percent, which gives a value of 50 for both
 * attributes.
 */
const bonusesOfDepth = (run: Parameters<typeof percentOfDepth>[0]) =>
  [damage, crit].map((attrType) => ({ attrType, attrAbs: 2, attrValue: 10 * percentOfDepth(run) }));

answer(code.BRAID_CHALLENGE_C, (player, { seqId }) => {
  const run = runOf(player);
  const hero = run.heroes.find((one) => one.seqId === seqId && one.hp > 0) ?? refuse(ReturnCode.failed);
  if (!isStanding(run)) refuse(ReturnCode.failed);
  const own = sideOfHero(player, hero);
  // If the player has consumed this hero in the meantime, the fight is refused, and the new state is sent.
  if (!own.combatants.length) tellRun(player);
  // `seqId` starts at 1 but the places in a fight start at 0, so the unit with `seqId` 2 is stored
  // under 1. Passing the life on keeps the damage of earlier fights.
  const wounds = Object.fromEntries(run.monsters.map((unit) => [unit.seqId - 1, unit.hp]));
  const { isWon, left, energy, battleInfo } = fight(
    player,
    FightTypeEnum.SPACE_BATTLE,
    sideOfMonsters(run.monsterId, wounds),
    dropOf(run),
    { own },
  );
  const [heroes, enemies] = left;
  comeBack(hero, heroes[0]!, energy[0]!);
  // A unit without an entry in the result counts as dead. Life is written back before `stateOf`
  // builds the answer from the run.
  for (const unit of run.monsters) unit.hp = enemies[unit.seqId - 1] ?? 0;
  if (isWon) beat(player, run);
  return { battleInfo, challengeRes: { ...stateOf(run), rewardInfo: battleInfo.RewardInfo } };
});

/** Only possible if the monster is beaten. A repeated request does not skip a monster. */
answer(code.BRAID_NEXT_MONSTER_C, (player) => {
  const run = runOf(player);
  if (!isStanding(run)) {
    // After the boss of the last floor there is no floor to move to, and `moveOn` would look up
    // one that does not exist.
    if (isAtBoss(run) && run.copyId === lastPass) refuse(ReturnCode.failed);
    // Must come before `moveOn`, because the drop for open questions is read from the floor the
    // run is still on.
    if (isAtBoss(run)) clearFloor(player, run);
    moveOn(run);
  }
  const { copyId, monsterId, monsters } = run;
  return { copyId, monsterId, monsters };
});

answer(code.BRAID_DRAW_ACHIEVE_REWARD_C, (player, { rewardId }) => {
  const { kills, claimed } = runOf(player);
  const row = braidReward.rows.find(({ id }) => id === rewardId) ?? refuse(ReturnCode.failed);
  if (claimed.has(rewardId)) refuse(ReturnCode.alreadyTaken);
  if (kills < row.monsterNum) refuse(ReturnCode.notYet);
  // Marked before `tellMirage`, so that the message already lists this reward as taken.
  claimed.add(rewardId);
  const ShowItems = give(player, row.prize);
  tellMirage(player);
  return { rewardId, rewardInfo: reward(ShowItems) };
});
