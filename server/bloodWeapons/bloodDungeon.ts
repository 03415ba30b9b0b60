/*
 * Lets players fight monster stages in table order and collects the stars they earn. A challenge
 * is checked against the won stages and today's attempts, fought, rated by starsOf and then stored
 * in the player's dungeon record. The stored stars are never used up: their sum within a chapter
 * opens its boxes, and their sum over all chapters is the score for the ranking.
 */
import { midnight } from "#declarations/days.ts";
import { bloodContidtion } from "#assets/tables/bloodContidtion.ts";
import { bloodDungeon } from "#assets/tables/bloodDungeon.ts";
import { bloodDungeonGroup } from "#assets/tables/bloodDungeonGroup.ts";
import { card } from "#assets/tables/card.ts";
import { open } from "#assets/tables/open.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { BloodDungeon_proto, HP_proto } from "#schema/schema.ts";
import { fight } from "#server/battle/battles.ts";
import { sideOfMonsters } from "#server/battle/sides.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give } from "#server/services/goods.ts";
import { onRanking } from "#server/rankings/rankings.ts";

const { BLOOD_DUNGEON_DATA_C, BLOOD_DUNGEON_CHALLENGE_C, BLOOD_DUNGEON_DRAW_GROUP_C } = HP_proto.code;
const { BloodDungeonStatus } = BloodDungeon_proto;

/** How many attempts at new stages the player has per day. Won stages can be repeated any number of times. */
const maxTimes = 10;
const firstLevel = open.rows.find(({ id }) => id === ModuleId.SUPER_BOSS)!.level;
const starBoard = 21;

const stages = new Map(bloodDungeon.rows.map((row) => [row.id, row]));
const heroes = new Map(card.rows.map((row) => [row.id, row]));

/** The won stages with their stars, the claimed boxes of each chapter, and today's attempts. */
const dungeonOf = perPlayer(() => ({
  nodes: new Map<number, number[]>(),
  boxes: new Map<number, number[]>(),
  day: 0,
  used: 0,
}));

/**
 * Starts a new day when it is first called after midnight, so no timer is needed. The value of
 * used is only valid after this call. With 4 attempts used today, 6 remain.
 */
function timesOf(player: Player) {
  const dungeon = dungeonOf(player);
  const today = midnight(now());
  if (dungeon.day !== today) Object.assign(dungeon, { day: today, used: 0 });
  return { remainTimes: maxTimes - dungeon.used, maxTimes };
}

/**
 * Works as a guard because refuse throws and so ends the request.
 */
const needOpen = (player: Player) => player.info.level >= firstLevel || refuse(ReturnCode.failed);

inform(BLOOD_DUNGEON_DATA_C, (player) => {
  const { nodes, boxes } = dungeonOf(player);
  return {
    status: player.info.level >= firstLevel ? BloodDungeonStatus.OPEN : BloodDungeonStatus.LOCK,
    playerInfo: {
      ...timesOf(player),
      nodes: [...nodes].map(([dupCid, stars]) => ({ dupCid, stars })),
      groups: [...boxes].map(([dupGroupCid, claimed]) => ({ dupGroupCid, boxes: claimed })),
    },
  };
});

// Fights

answer(BLOOD_DUNGEON_CHALLENGE_C, (player, { dupCid }) => {
  needOpen(player);
  const stage = stages.get(dupCid) ?? refuse(ReturnCode.failed);
  const dungeon = dungeonOf(player);
  const won = dungeon.nodes.get(dupCid);
  // Stages are won strictly in order, so the number of won stages is also the index of the next
  // row: after 3 wins it is rows[3]. After the last stage there is no such row, and no id matches.
  const isNext = dupCid === bloodDungeon.rows[dungeon.nodes.size]?.id;
  // A won stage skips both checks. For a new one, timesOf also renews the day before the attempt
  // is counted below.
  if (!won && (!isNext || !timesOf(player).remainTimes)) refuse(ReturnCode.failed);
  // A repeat passes no award, so passAward is tied to stages not yet won.
  const { isWon, report, battleInfo } = fight(
    player,
    FightTypeEnum.SUPER_BOSS,
    sideOfMonsters(stage.unitId),
    won ? undefined : stage.passAward,
  );
  // Lost fights count too. A fight that is refused throws before this line and costs nothing.
  if (!won) dungeon.used++;
  const stars = isWon ? starsOf(stage.condition, report) : [];
  // Merges the stars with earlier ones, so a worse repeat loses none: [1, 3] and then [1, 2] give
  // [1, 3, 2]. The stage is stored even without stars, since its entry marks it as won.
  if (isWon) dungeon.nodes.set(dupCid, [...new Set([...(won ?? []), ...stars])]);
  return {
    battleInfo,
    rewardInfo: battleInfo.RewardInfo,
    ...timesOf(player),
    nodeItem: isWon ? { dupCid, stars } : null,
  };
});

const conditions = new Map(bloodContidtion.rows.map(({ id, type }) => [id, type]));

/** Returns the numbers of the stars for which a won fight has met the conditions. */
export function starsOf(condition: string, report: BattleReport): number[] {
  const facts = factsOf(report);
  // Each entry is a star and a condition id: "2_2011" gives star 2 if condition 2011 is met.
  return condition.split(",").flatMap((entry) => {
    const [star, id] = entry.split("_").map(Number);
    // Splits a text such as "rounds<=8" into the fact, the sign and the limit. A condition in
    // another form, or an unknown id, throws here.
    const [, fact, sign, limit] = /^(\w+)([<>]=)(\d+)$/.exec(conditions.get(id!)!)!;
    // A camp or job that nobody in the lineup has is missing from the facts and counts as 0.
    const value = facts[fact!] ?? 0;
    return (sign === "<=" ? value <= Number(limit) : value >= Number(limit)) ? [star!] : [];
  });
}

/** The values that the conditions use. */
function factsOf({ roleArr1, endHp = [], rounds = 0 }: BattleReport): Record<string, number> {
  const fighters = roleArr1.filter(({ heroID }) => heroes.has(heroID));
  // The remaining life in percent: 102 of 200 is 51. A fighter without an entry in endHp counts as
  // dead.
  const shares = fighters.map(({ pos, hpMax }) => {
    return (100 * (endHp.find((end) => end.pos === pos)?.hp ?? 0)) / hpMax;
  });
  // The dead are left out, so life is the lowest share among the survivors and not 0 as soon as
  // one hero falls.
  const alive = shares.filter((share) => share > 0);
  const facts: Record<string, number> = {
    win: 1,
    rounds,
    dead: shares.length - alive.length,
    life: Math.min(...alive),
  };
  // Two heroes of camp 1 and one of camp 3, all of type 2, give camp1 = 2, camp3 = 1 and job2 = 3.
  for (const { heroID } of fighters) {
    const { camp, type } = heroes.get(heroID)!;
    for (const fact of [`camp${camp}`, `job${type}`]) facts[fact] = (facts[fact] ?? 0) + 1;
  }
  return facts;
}

// Stars

const starCount = (player: Player, inChapter: (chapter: number) => boolean) =>
  [...dungeonOf(player).nodes]
    .filter(([id]) => inChapter(stages.get(id)!.group))
    .reduce((sum, [, stars]) => sum + stars.length, 0);

onRanking(starBoard, (player) => starCount(player, () => true));

answer(BLOOD_DUNGEON_DRAW_GROUP_C, (player, { dupGroupCid, star }) => {
  const chapter = bloodDungeonGroup.rows.find(({ id }) => id === dupGroupCid) ?? refuse(ReturnCode.failed);
  const { boxes } = dungeonOf(player);
  const claimed = boxes.get(dupGroupCid) ?? [];
  // The position of the star number in the list also selects the reward in drop, so both lists
  // must keep the same order. A number that is not in the list gives -1 and is refused.
  const box = chapter.star.split(",").indexOf(String(star));
  const reached = starCount(player, (group) => group === dupGroupCid);
  if (box < 0 || claimed.includes(star) || reached < star) refuse(ReturnCode.failed);
  boxes.set(dupGroupCid, [...claimed, star]);
  return {
    dupGroupItem: { dupGroupCid, boxes: [...claimed, star] },
    rewardInfo: { ShowItems: give(player, chapter.drop.split(";")[box]!) },
  };
});
