/*
 * Leads a player from choosing a difficulty through scouting and fighting to opening boxes. The
 * handlers work on the journey that journeyOf returns and send it to the client with tellJourney.
 * That journey is one object in two places: journeysOf holds this week's by difficulty, and
 * player.json.remoteBattle holds the chosen one. Wounds last a day and progress a week, and boxes
 * that were earned but not opened are sent on when the week ends.
 */
import { expeditionConfig } from "#assets/tables/expeditionConfig.ts";
import { boxPasses, expeditionStage, passCount } from "#assets/tables/expeditionStage.ts";
import { monster } from "#assets/tables/monster.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { endOfWeek, midnight } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { dropOf } from "#net/requests/rewards.ts";
import { Const_proto } from "#schema/schema.ts";
import { sendLeft } from "#server/activities/leftRewards.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfIds, sideOfMonsters } from "#server/battle/sides.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { atEndOf, onNewDay, perWeek } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { contentsOf, give, goodsIn, show } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { did } from "#server/tasks/deeds.ts";
import { groupFor } from "./enemies.ts";
import { type HurtHeroes, keepWounds } from "./wounds.ts";

/** The expedition along the old road. It has fifteen passes in a row. Each difficulty is reset every week. */

const type = FightTypeEnum.YUANZHENG;
/** Heroes below this level can't take part. */
const grown = 40;

const monsters = new Map(monster.rows.map((row) => [row.id, row]));
const groups = new Map(monsterGroup.rows.map((row) => [row.group, row]));

interface Scouted {
  group: number;
  monsterInfo: Record<number, object>[];
}

/**
 * battleIndex counts the won passes, so it is also the index of the next pass's enemies in
 * enemyArr.
 */
const begin = (difficulty: number) => ({
  difficulty,
  battleIndex: 0,
  enemyArr: [] as Scouted[],
  passRewardMap: {} as Record<number, number>,
  battleCardMap: {} as HurtHeroes,
  /** The day of the wounds. All heroes recover over night. */
  day: midnight(now()),
});
type Journey = ReturnType<typeof begin>;

const journeysOf = perWeek(() => new Map<number, Journey>());

/** The expedition that the player has chosen last. */
function journeyOf(player: Player): Journey {
  const difficulty = player.json.remoteBattle?.difficulty ?? refuse(ReturnCode.failed);
  const journeys = journeysOf(player);
  // In a new week the map is empty, and a fresh journey starts at the difficulty chosen before.
  const journey = journeys.get(difficulty) ?? begin(difficulty);
  journeys.set(difficulty, journey);
  const today = midnight(now());
  // Wounds go at the first use on a new day. Object.assign changes the journey in place, so the
  // map and player.json keep sharing it.
  if (journey.day !== today) Object.assign(journey, { battleCardMap: {}, day: today });
  return (player.json.remoteBattle = journey);
}

const tellJourney = (player: Player) =>
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_REMOTE_BATTLE_DATA, JSON.stringify(journeyOf(player)));

// journeyOf refuses players who have not chosen a difficulty yet, hence the check.
onEnter((player) => {
  if (player.json.remoteBattle) journeyOf(player);
}, Moment.server);
onNewDay((player) => {
  if (player.json.remoteBattle) tellJourney(player);
});

answer(NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY, (player, { m_nDifficulty: difficulty }) => {
  // Difficulty 1 reads the first level. A number outside the list finds none and is refused.
  const level = expeditionConfig.rows[0]!.openLv[difficulty - 1] ?? refuse(ReturnCode.failed);
  if (player.info.level < level) refuse(ReturnCode.notYet);
  // The number is enough, as tellJourney replaces this object with the stored journey, including
  // its won passes.
  player.json.remoteBattle = { difficulty };
  tellJourney(player);
});

// Passes

const rowOf = ({ difficulty }: Journey, pass: number) =>
  expeditionStage.rows[passCount * (difficulty - 1) + pass - 1]!;

/**
 * With 3 wins at difficulty 2, this is pass 4, at index 15 * 1 + 4 - 1 = 18 of the rows.
 */
function nextPass(journey: Journey) {
  if (journey.battleIndex >= passCount) refuse(ReturnCode.failed);
  return rowOf(journey, journey.battleIndex + 1);
}

answer(NetConst.GW_CLIENT_REMOTE_FIND_ENEMY, (player) => {
  const journey = journeyOf(player);
  const { cof, drop1 } = nextPass(journey);
  // Scouting again keeps the enemies found first, even if the player has progressed since. cof is
  // a percentage, and a pass with a box gets a boss.
  journey.enemyArr[journey.battleIndex] ??= scout(groupFor(player, cof / 100, { withBoss: drop1 > 0 }));
  tellJourney(player);
});

/**
 * The keys are the places in the group. An id without a monster leaves its place out and doesn't
 * move the others.
 */
function scout(group: number): Scouted {
  const places = groups.get(group)!.monsterId.flatMap((id, slot) => {
    const found = monsters.get(id);
    return found ? [[slot, { defId: found.heroID, level: found.lv, star: found.star }] as const] : [];
  });
  return { group, monsterInfo: [Object.fromEntries(places)] };
}

answer(NetConst.GW_CLIENT_REMOTE_BATTLE, (player, { upCardIndexArr: ids }) => {
  const journey = journeyOf(player);
  const { drop } = nextPass(journey);
  const enemy = journey.enemyArr[journey.battleIndex] ?? refuse(ReturnCode.failed);
  const { byId } = heroesOf(player);
  // An id without a hero counts as grown, so empty places are accepted. Level 39 is refused, 40 is
  // not.
  if (ids.some((id) => (byId.get(id)?.LvDefId ?? grown) < grown)) refuse(ReturnCode.failed);
  const own = sideOfIds(player, ids, type, journey.battleCardMap);
  const { isWon, report, left } = fight(player, type, sideOfMonsters(enemy.group), undefined, { own });
  // Wounds are kept after lost fights too, while only a win leads on to the next pass.
  keepWounds(player, journey.battleCardMap, ids, left[0]);
  const earned = isWon ? give(player, contentsOf(drop)) : [];
  if (isWon) {
    journey.battleIndex++;
    did(player, "expeditionWins");
  }
  tellJourney(player);
  return { jsonReport: report, jsonDrop: dropOf(earned) };
});

answer(NetConst.GW_CLIENT_REMOTE_GET_PASS_REWARD, (player, { battleIndex: pass }) => {
  const journey = journeyOf(player);
  if (!boxPasses.includes(pass) || journey.battleIndex < pass) refuse(ReturnCode.notYet);
  if (journey.passRewardMap[pass]) refuse(ReturnCode.alreadyTaken);
  journey.passRewardMap[pass] = 1;
  show(player, give(player, contentsOf(rowOf(journey, pass).drop1)));
  tellJourney(player);
});

// This covers all difficulties of the week that ends, so journeysOf must still return that week's
// journeys here.
atEndOf(endOfWeek, (player) => {
  const left = [...journeysOf(player).values()].flatMap((journey) =>
    boxPasses
      .filter((pass) => journey.battleIndex >= pass && !journey.passRewardMap[pass])
      .map((pass) => goodsIn(rowOf(journey, pass).drop1)),
  );
  sendLeft(player, "古道远征", left.join());
});
