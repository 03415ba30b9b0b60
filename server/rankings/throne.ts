/*
 * Runs the contest for the thrones: it answers challenges, keeps the holders and their protection,
 * and frees everything at the end of the week. A challenge passes the checks, is fought against
 * the holder or the guards, is noted for both sides, and then either crowns the winner or makes
 * the loser rest with a bonus. Who sits where is stored twice, in the seats and in each player's
 * `sealkingId`, and both must change together. The people of the town challenge through the same
 * request as the players.
 */
import { monster } from "#assets/tables/monster.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { guardOfThrone } from "#assets/tables/monsters/thrones.ts";
import { ThroneConfig } from "#assets/tables/ThroneConfig.ts";
import { ThroneRank } from "#assets/tables/ThroneRank.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { endOfWeek } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import type { RecordInfo, RecordInfo_cardInfo } from "#schema/SealKing_proto.ts";
import type { Values } from "#schema/message.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { type Bonuses, bonusesIn } from "#services/attributes/bonuses.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { lineupFor } from "#server/arena/lineups.ts";
import { battleInfo, fight } from "#server/battle/battles.ts";
import { addTraining, sideOfMonsters, sideOfPlayer, storedLineup } from "#server/battle/sides.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import { perWeek } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { act, playerOf } from "#server/core/players.ts";
import { at, dateText, now } from "#server/core/time.ts";
import { changeTogether, heroesOf } from "#server/heroes/heroes.ts";
import { often } from "#server/inhabitants/inhabitants.ts";
import { contentsOf, give } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { isOpen } from "#server/services/modules.ts";
import { bestLineup } from "#server/services/power.ts";
import { sendMail } from "#server/social/mail.ts";
import { did } from "#server/tasks/deeds.ts";

/** Ten thrones that players take from each other. Free thrones are guarded by monsters. */

const { code } = HP_proto;
const type = FightTypeEnum.SEALKING_BATTLE;
/**
 * The table is used as a single row of settings. The cast tells the type checker that this row
 * exists.
 */
const [{ FightCD, WinPrizeDrop, LosePrizeDrop }] = ThroneConfig.rows as [(typeof ThroneConfig.rows)[0]];

const mostRecords = 20;
/** All players get an announcement when someone takes one of the high thrones. */
const lastAnnounced = 2;

interface Seat {
  id: number;
  /** The id of the monster group. */
  guard: number;
  /** In seconds: how long a new holder can't be attacked. */
  peace: number;
  holder: Player | null;
  /**
   * In seconds, like `now()`. An attack is possible again from this very second on, and 0 means no
   * protection.
   */
  protectedUntil: number;
}

/**
 * `Guardtime` is in minutes: 60 becomes a peace of 3600 seconds. The seats keep the order of the
 * table, which the choice of a throne for the people of the town relies on.
 */
const seats = ThroneRank.rows.map(({ id, Guardtime }): Seat => {
  return { id, guard: guardOfThrone(id), peace: 60 * Number(Guardtime), holder: null, protectedUntil: 0 };
});
/**
 * There is at most one such seat, because `crown` empties the old one before it fills the new one.
 */
const seatOf = (player: Player) => seats.find(({ holder }) => holder === player);

/**
 * The state of a challenger, apart from the throne. `restUntil` is in seconds, `buffs` has the ids
 * of the bonuses collected by defeats, and both lists of records start with the newest.
 */
const contenderOf = perPlayer(() => ({
  restUntil: 0,
  buffs: [] as number[],
  attacks: [] as Values<RecordInfo>[],
  defences: [] as Values<RecordInfo>[],
}));

// Data for players

function holderRecord(player: Player) {
  const { PlayerId, name, combat, head, picframeID, level: lv } = player.info;
  // The first hero of the best lineup stands for the holder. Without any hero, the id is 0.
  const [best] = bestLineup(player, heroesOf(player).byId.values());
  return { PlayerId, name, combat, head, picframeID, lv, cardStarId: best?.hero.StarDefId ?? 0 };
}

/**
 * The client's times are in milliseconds, while this code counts in seconds.
 */
const inMilliseconds = (seconds: number) => Uint64.Create(1000 * seconds);

inform(code.PUSH_SEALKINGINFO, (player) => {
  const { restUntil, buffs, attacks, defences } = contenderOf(player);
  return {
    info: seats.map(({ id, guard, holder, protectedUntil }) => ({
      sealKingId: id,
      isRobot: Number(!holder),
      robotId: guard,
      player: holder ? [holderRecord(holder)] : [],
      protectTime: inMilliseconds(protectedUntil),
    })),
    failBuffId: buffs.map((failBuffId) => ({ failBuffId })),
    selfAttackInfo: attacks,
    selfDefendInfo: defences,
    failCd: inMilliseconds(restUntil),
  };
});

/**
 * Ids in the stored lineup for which the player has no hero any more are skipped.
 */
const heroesFor = (player: Player) =>
  storedLineup(player, lineupFor(player, type)).flatMap((id) => heroesOf(player).byId.get(id) ?? []);

inform(code.SEARCH_PLAYER_CARD_INFO, (_player, { playerId }) => ({
  CardInfo: heroesFor(playerOf(playerId)),
}));

// Fights

const monsters = new Map(monster.rows.map((row) => [row.id, row]));

/** The heroes of a fight, in the form in which the records store them. */
const cardsOf = (player: Player): Values<RecordInfo_cardInfo>[] =>
  heroesFor(player).map(({ DefId: cardId, StarDefId, LvDefId: cardLv }) => ({
    cardId,
    cardLv,
    cardStar: getStarConfigByStarId(StarDefId)?.star ?? 1,
  }));

/**
 * Describes the guards in the same form as a player's heroes. Ids without a row in the monster
 * table are left out, but the group itself must exist.
 */
function guardRecord({ guard }: Seat): Opponent {
  const { name, monsterId } = monsterGroup.rows.find(({ group }) => group === guard)!;
  const lineUp = monsterId.flatMap((id) => {
    const row = monsters.get(id);
    return row ? [{ cardId: row.heroID, cardStar: row.star, cardLv: row.lv }] : [];
  });
  return { name, lineUp };
}

type Opponent = Pick<Values<RecordInfo>, "name" | "lineUp">;

/**
 * Puts the newest record first and cuts off those beyond the limit, so the 21st is dropped.
 * `isWon` is meant from the view of the player who owns the list.
 */
function note(records: Values<RecordInfo>[], record: Opponent, isWon: boolean): void {
  records.unshift({ ...record, time: dateText(now()), winOrFail: Number(isWon) });
  records.splice(mostRecords);
}

/** After a defeat, the player is stronger in the next challenge. */
const buffs = new Map<number, Bonuses>([
  [9, bonusesIn("202_2_122")],
  [10, bonusesIn("201_2_122")],
  [5, bonusesIn("213_2_82,214_2_165")],
  [27, bonusesIn("212_2_122")],
]);
// The bonuses add up, so three defeats in a row give three of them. They only count in fights for
// thrones. The ids come from the keys of `buffs`, so the lookup always finds something.
addTraining((player, _hero, fightType) =>
  fightType === type ? contenderOf(player).buffs.flatMap((id) => buffs.get(id)!) : [],
);

/** The thrones for which a player has got the reward. Taking one of them again gives nothing. */
const paidTo = perWeek(() => new Set<number>());

/**
 * Also marks the throne as paid, so it must be called just once per fight. The mark is kept per
 * player and throne: taking throne 3, losing it and taking it again in the same week pays once,
 * while throne 4 still pays.
 */
function prizeFor(player: Player, { id }: Seat, isWon: boolean): readonly ShowItem[] {
  if (!isWon) return contentsOf(Number(LosePrizeDrop));
  const paid = paidTo(player);
  return paid.has(id) ? [] : (paid.add(id), contentsOf(Number(WinPrizeDrop)));
}

/** The holder of a throne gets attributes for all heroes. */
function seat(player: Player, id: number): void {
  // An id of 0 means that the player has no throne. This doesn't touch the seats, which the
  // callers must change as well.
  changeTogether(player, () => void (player.info.sealkingId = id));
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SEALKING_ID, id);
}

/** Gives a throne to a player, who leaves the last one. */
function crown(player: Player, taken: Seat): void {
  // The old seat must be looked up first. Once the player is entered as the new holder, the search
  // could find either of the two.
  const left = seatOf(player);
  if (left) Object.assign(left, { holder: null, protectedUntil: 0 });
  // The previous holder must lose the throne before the seat is overwritten, as nothing else
  // remembers who it was.
  if (taken.holder) seat(taken.holder, 0);
  Object.assign(taken, { holder: player, protectedUntil: now() + taken.peace });
  seat(player, taken.id);
  // Finds the row by its position, so the ids in the table must count up from 1 without gaps.
  const { ThroneName, Quality } = ThroneRank.rows[taken.id - 1]!;
  if (Quality > lastAnnounced) return;
  const params = [player.info.name, ThroneName];
  // The player sees the result of the fight anyway.
  for (const one of everybody())
    if (one !== player) one.push(code.PUSH_NOTIFICATION, { notificationId: 7, params });
}

/** Refuses the request if the player can't attack this throne now. */
function mayChallenge(player: Player, { holder, protectedUntil }: Seat): boolean {
  // The answer is a plain boolean, so the people of the town can be checked with it before they
  // send a request. The end of the rest and of the protection already count as free.
  const isResting = contenderOf(player).restUntil > now();
  return isOpen(player, ModuleId.ARMY_SOUL) && !isResting && holder !== player && protectedUntil <= now();
}

answer(code.SEAL_KING_CHALLENGE, (player, { sealKingId }) => {
  const target = seats.find(({ id }) => id === sealKingId) ?? refuse(ReturnCode.failed);
  // This comes before the general check, so that a player who only has to wait is told so and
  // doesn't get the plain refusal below.
  notBefore(Math.max(contenderOf(player).restUntil, target.protectedUntil));
  if (!mayChallenge(player, target)) refuse(ReturnCode.notYet);
  const { holder } = target;
  const enemies = holder ? sideOfPlayer(holder, lineupFor(holder, type)) : sideOfMonsters(target.guard);
  const own = sideOfPlayer(player, lineupFor(player, type));
  const { isWon, report } = fight(player, type, enemies, undefined, { own });
  did(player, "thrones");
  const contender = contenderOf(player);
  note(
    contender.attacks,
    holder ? { name: holder.info.name, lineUp: cardsOf(holder) } : guardRecord(target),
    isWon,
  );
  // The result is turned around for the defender. Guards have no records.
  if (holder) note(contenderOf(holder).defences, { name: player.info.name, lineUp: cardsOf(player) }, !isWon);
  if (isWon) {
    // A victory ends the series of defeats, and the next defeat starts again with the first bonus.
    contender.buffs = [];
    crown(player, target);
  } else {
    contender.restUntil = now() + Number(FightCD);
    // Takes the first bonus that the player doesn't have yet, in the order of the map: after 9
    // comes 10, then 5, then 27. After four defeats in a row there is none left, and the bonuses
    // stay as they are.
    const next = [...buffs.keys()].find((id) => !contender.buffs.includes(id));
    if (next) contender.buffs.push(next);
  }
  return { battleInfo: battleInfo(report, give(player, prizeFor(player, target, isWon))) };
});

// Seasons

/** All thrones become free every week. */
function endSeason(): void {
  // First the holders lose their attributes and get a mail, then the seats are emptied. In the
  // other order, there would be no holders left to inform. Rests and bonuses of challengers
  // continue into the new season.
  for (const { holder } of seats) {
    if (!holder) continue;
    seat(holder, 0);
    sendMail(holder, { template: 125 });
  }
  for (const one of seats) Object.assign(one, { holder: null, protectedUntil: 0 });
}

function waitForSeason(): void {
  // Each run plans only the next one, so the time is computed anew for every week.
  at(endOfWeek(now()), () => {
    endSeason();
    waitForSeason();
  });
}
waitForSeason();

// The people of the town

/**
 * The people of the town fight for the thrones that match their levels. So there is a suitable throne for every
 * player.
 */
const levelsForThrone = 13;

often(45, (inhabitant) => {
  // The lowest levels get the last throne. With ten seats, levels 1 to 13 give step 1 and throne
  // 10, and levels 14 to 26 give throne 9. From level 118 on it is throne 1, and the lower bound
  // of 0 keeps still higher levels there.
  const step = Math.ceil(inhabitant.info.level / levelsForThrone);
  const wanted = seats[Math.max(0, seats.length - step)]!;
  if (mayChallenge(inhabitant, wanted)) act(inhabitant, code.SEAL_KING_CHALLENGE, { sealKingId: wanted.id });
});
