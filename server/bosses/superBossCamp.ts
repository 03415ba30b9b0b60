/*
 * Keeps a camp per player and day, in which heroes are hired against the super boss and dressed
 * with blood suits. Requests from the client change the camp through the table of deeds, and
 * tellCamp then puts it into the player's json and sends it. A hired hero is known by its position
 * in arrHero, counted from 1. The stored lineup holds these positions, so a dismissal has to
 * renumber it too. hiredSide turns such positions into fighters, whose level and limit of stars
 * come from the player's own best heroes through strengthOf.
 */
import { bloodBaseEquip } from "#assets/tables/bloodBaseEquip.ts";
import { card } from "#assets/tables/card.ts";
import { grownTo } from "#bosses/superBoss/hired.ts";
import type { HiredHero, HireInfo } from "#bosses/superBoss/records.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { bloodBonuses, bloodSkillBonuses } from "#services/heroes/bloodBonuses.ts";
import type { Side } from "#server/battle/Fight.ts";
import { weaponSlot } from "#server/battle/Fighter.ts";
import { sideOfHired, storedLineup } from "#server/battle/sides.ts";
import { bloodScoreOf } from "#server/bloodWeapons/bloodWeapons.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { heroesOf, onHeroes } from "#server/heroes/heroes.ts";
import { constant } from "#server/services/constants.ts";
import { take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { bestLineup } from "#server/services/power.ts";

/** The heroes that a player hires against the super boss. Each day starts again without any. */

const { SUPER_BOSS } = FightTypeEnum;
const { UPDATE_SUPERBOSS_HIRE_INFO, UPDATE_SUPERBOSS_REWARD, UPDATE_TOP_CARDID_ARR, UPDATE_SETTING_VALUE } =
  Const_proto.UpdatePlayerAttrType;
const refreshPrice = `10000_${MoneyType.DIADOM}_${constant(Enumcommon.ID_3101)}`;
const mostHired = constant(Enumcommon.ID_3105);
const lineupKey = `${ClientSettingType.FIGHT_LINEUP}_${SUPER_BOSS}`;

/**
 * Both the offers and the count of stars draw on this map. Lookups by a hired hero's ID can't
 * miss, because hired heroes come from offers made from it.
 */
const heroes = new Map(card.rows.filter(({ type, isShow }) => type && isShow).map((row) => [row.id, row]));
/** How many heroes of each number of stars are offered. */
const offered: [star: number, count: number][] = [
  [5, 2],
  [4, 3],
  [3, 3],
];

export const needSuperBoss = (player: Player): unknown =>
  isOpen(player, ModuleId.SUPER_BOSS) || refuse(ReturnCode.notYet);

// The common level, which comes from the player's best heroes

function bestHeroes(player: Player) {
  const heroesNow = bestLineup(player, heroesOf(player).byId.values()).map(({ hero }) => hero);
  // Filtered after the lineup is chosen, so a hero without a row here leaves a gap that no weaker
  // hero fills.
  return heroesNow.filter(({ DefId }) => heroes.has(DefId));
}

/** The level of hired heroes, and the other values on which maps and stages depend. */
export function strengthOf(player: Player): { level: number; stars: number; bloodScore: number } {
  const best = bestHeroes(player);
  const sum = (of: (hero: (typeof best)[number]) => number) =>
    best.reduce((total, hero) => total + of(hero), 0);
  // The sum of levels is divided by the full number of places, even if there are fewer heroes.
  // With six places, levels 100, 90 and 80 give 270 / 6 = 45.
  return {
    level: Math.floor(sum(({ LvDefId }) => LvDefId) / weaponSlot),
    stars: sum(({ DefId }) => heroes.get(DefId)!.star),
    bloodScore: sum((hero) => bloodScoreOf(player, hero)),
  };
}

/** Sends the values to an online player when the best heroes have changed. */
function tellBest(player: Player): void {
  // Compared as text, because two arrays with the same content are not equal in JavaScript. A
  // change of order alone also counts as a change.
  const ids = JSON.stringify(bestHeroes(player).map(({ Id }) => Id));
  if (ids === JSON.stringify(player.jsonExt.topCardIDArr)) return;
  player.jsonExt.topCardIDArr = JSON.parse(ids);
  tell(player, UPDATE_TOP_CARDID_ARR, ids);
}
onHeroes((player) => player.session && tellBest(player));
onEnter((player) => {
  player.jsonExt.topCardIDArr = bestHeroes(player).map(({ Id }) => Id);
}, Moment.server);

// The camp

export const campOf = perDay((): HireInfo => ({
  arrHero: [],
  refreshTimes: constant(Enumcommon.ID_3102),
  refreshHero: newOffer([]),
}));

/** Heroes that are already hired are not offered. No hero is offered twice. */
function newOffer(hired: readonly HiredHero[]): number[] {
  // Each drawn hero is cut out of the remaining ones, which prevents repeats. Every number of
  // stars needs at least as many unhired heroes as it offers, otherwise splice returns nothing and
  // reading the id throws.
  return offered.flatMap(([wanted, count]) => {
    const left = [...heroes.values()].filter(
      ({ id, star }) => star === wanted && !hired.some(({ heroID }) => heroID === id),
    );
    return Array.from(
      { length: count },
      () => left.splice(Math.floor(Math.random() * left.length), 1)[0]!.id,
    );
  });
}

function tellCamp(player: Player): void {
  player.json.superBossHireInfo = campOf(player);
  tell(player, UPDATE_SUPERBOSS_HIRE_INFO, JSON.stringify(campOf(player)));
}
onEnter((player) => void (player.json.superBossHireInfo = campOf(player)), Moment.server);
onNewDay(tellCamp);

answer(NetConst.GW_CLIENT_SUPERBOSS_HIRE_REFRESH, (player) => {
  needSuperBoss(player);
  const camp = campOf(player);
  // Free refreshes are used first. The price is taken before the offer is replaced, so a refused
  // payment leaves the old offer in place.
  if (camp.refreshTimes) camp.refreshTimes--;
  else take(player, refreshPrice);
  camp.refreshHero = newOffer(camp.arrHero);
  tellCamp(player);
});

const hiredAt = (player: Player, position: number): HiredHero =>
  campOf(player).arrHero[position - 1] ?? refuse(ReturnCode.failed);

/**
 * Each deed makes its checks before its first change, so a refused request leaves the camp as it
 * was.
 */
const deeds: Record<SuperBossOptType, (player: Player, position: number) => void> = {
  [SuperBossOptType.OPT_HIRE](player, position) {
    const { arrHero, refreshHero } = campOf(player);
    const heroID = Number(refreshHero[position - 1] ?? refuse(ReturnCode.failed));
    if (arrHero.length >= mostHired) refuse(ReturnCode.noRoom);
    // The offer shrinks until the next refresh, and later offers move forward by one. The new hero
    // goes to the end of arrHero, so positions in the stored lineup stay valid.
    refreshHero.splice(position - 1, 1);
    arrHero.push({ heroID, BlSkill: 0 });
  },
  [SuperBossOptType.OPT_FIRE](player, position) {
    // Called only for its check. Without it, position 0 would become splice(-1, 1) and dismiss the
    // last hero.
    hiredAt(player, position);
    campOf(player).arrHero.splice(position - 1, 1);
    closeRanks(player, position);
  },
  [SuperBossOptType.OPT_BLSKILL_PUTON](player, position) {
    const hero = hiredAt(player, position);
    const offer = suitFor(player);
    // A suit of 0 means that there is no offer, hence || and not ??. A suit that the hero already
    // wears is replaced.
    hero.BlSkill = offer.suit || refuse(ReturnCode.failed);
    // An offer dresses one hero only.
    offer.suit = 0;
  },
  [SuperBossOptType.OPT_BLSKILL_PUTOFF](player, position) {
    hiredAt(player, position).BlSkill = 0;
  },
};

answer(NetConst.GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT, (player, { nOpt, nHeroIndex }) => {
  needSuperBoss(player);
  const deed = deeds[nOpt as SuperBossOptType] ?? refuse(ReturnCode.failed);
  deed(player, nHeroIndex);
  tellCamp(player);
});

/**
 * The stored lineup contains the positions of hired heroes. After a dismissal, the later positions must be changed.
 */
function closeRanks(player: Player, left: number): void {
  const { json } = player;
  if (!json.clientSetting?.[lineupKey]) return;
  // If position 2 leaves, the places 1,2,3,0,4 become 1,0,2,0,3. Empty places stay 0, and the
  // entry at weaponSlot is kept because it isn't a position in the camp.
  const ids = storedLineup(player, SUPER_BOSS).map((id, slot) => {
    const position = Number(id);
    if (slot === weaponSlot || !(position >= left && position <= mostHired)) return id;
    return String(position === left ? 0 : position - 1);
  });
  json.clientSetting = { ...json.clientSetting, [lineupKey]: ids.join() };
  tell(player, UPDATE_SETTING_VALUE, JSON.stringify(json.clientSetting));
}

// Blood suits

/** The last offer. */
const suitFor = perPlayer(() => ({ suit: 0 }));

export function offerSuit(player: Player, suit: number): void {
  suitFor(player).suit = suit;
  tell(player, UPDATE_SUPERBOSS_REWARD, suit);
}

/** The total effect of all pieces of a suit. */
function suitBonuses(suit: number) {
  // Only the part of attrValue before the first comma counts: "120,5" gives 120.
  const pieces = bloodBaseEquip.rows
    .filter(({ suitId }) => suitId === suit)
    .map(({ id, attrType, attrValue }) => ({
      equipmentId: id,
      attrType,
      attrValue: Number(attrValue.split(",")[0]),
    }));
  return [...bloodBonuses(pieces), ...bloodSkillBonuses(pieces)];
}

// Fights

/**
 * Makes the side from the positions in the camp. The heroes together may not have more stars than the player's best
 * heroes.
 */
export function hiredSide(player: Player, ids: readonly string[]): { side: Side; heroes: number[] } {
  const { arrHero } = campOf(player);
  const { level, stars } = strengthOf(player);
  // The weapon's entry is cut off here and read separately below. A repeated position, a 0 or a
  // position without a hired hero becomes an empty place: with two heroes hired, 1,1,3 leaves just
  // the first place filled.
  const positions = ids.slice(0, weaponSlot).map(Number);
  // Refuses a position that is used twice.
  const chosen = positions.map((position, slot) =>
    positions.indexOf(position) === slot ? arrHero[position - 1] : undefined,
  );
  const sum = chosen.reduce((total, hired) => total + (hired ? heroes.get(hired.heroID)!.star : 0), 0);
  // Exactly as many stars as the best heroes have are still allowed.
  if (sum > stars) refuse(ReturnCode.failed);
  const fighters = chosen.map(
    (hired) =>
      hired && {
        hero: hired.heroID,
        ...grownTo(hired.heroID, level),
        trained: hired.BlSkill ? suitBonuses(hired.BlSkill) : [],
      },
  );
  // Both results keep empty places, so that each hero stays in the slot that was chosen for it.
  return {
    side: sideOfHired(player, fighters, ids[weaponSlot]),
    heroes: chosen.map((hired) => hired?.heroID ?? 0),
  };
}
