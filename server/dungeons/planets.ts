/*
 * Keeps one route for each player and round, and moves the ship along it. A landing is checked
 * against the map first; healing and revival planets take effect at once, but a won fight only
 * puts skills on offer, and the ship moves on when one is chosen. Wounds, skills and gains live in
 * the route and carry over from chapter to chapter. Skills flow back into later fights through the
 * training bonus. A timer at the end of the round tells the players about their new routes.
 */
import { Frame } from "#assets/tables/picframe.ts";
import { planesSkill } from "#assets/tables/planesSkill.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import {
  canReach,
  chapterOf,
  firstPlanet,
  healingPrice,
  isBoss,
  isChapterEnd,
  isFight,
  lastPlanet,
  PlanetEvent,
  planetAt,
  rowsAhead,
} from "#declarations/planets.ts";
import type { PlanesEventInfo } from "#schema/Planes_proto.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { HP_proto, Reward_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { giveFrame } from "#server/social/userInfo.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { fight } from "#server/battle/battles.ts";
import { addTraining, sideOfIds, sideOfMonsters, storedLineup } from "#server/battle/sides.ts";
import { afterEach, answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPeriod } from "#server/core/days.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import type { Session } from "#server/core/Session.ts";
import { shuffled } from "#server/core/shuffled.ts";
import { at, now } from "#server/core/time.ts";
import { give, type Goods, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { sendMail } from "#server/social/mail.ts";
import { Place, searchTokens } from "#server/tasks/commission.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did } from "#server/tasks/deeds.ts";
import { minutesWorth } from "#server/world/world.ts";
import { makeChapter } from "./planetRoutes.ts";
import { forgetStrangers, type HurtHeroes, keepWounds, lifeOf } from "./wounds.ts";

/** The expedition from planet to planet. Heroes keep their wounds. After each won fight the player chooses a skill. */

const { PLANES_GET_INFO_C, PLANES_GET_EVENT_C, PLANES_CHOOSE_SKILL_C, PLANES_RECOVER_C } = HP_proto.code;
const type = FightTypeEnum.STAR_BATTLE;

/** All routes are reset at the same time, at midnight of every second day. */
const lasting = 2 * day;
/**
 * Gives the start of the round that contains this time. Three days after midnight(0), the
 * remainder is one day, so the round began two days after midnight(0).
 */
const roundOf = (seconds: number) => seconds - ((seconds - midnight(0)) % lasting);

/**
 * Only the first chapter is made here. The others follow when the ship enters them.
 */
const routeOf = perPeriod(roundOf)((player) => ({
  planet: firstPlanet,
  place: 0,
  events: makeChapter(player, 1),
  hurt: {} as HurtHeroes,
  /** The planet of a won fight for which the player still has to choose a skill. The ship flies there afterwards. */
  wonAt: 0,
  offered: [] as number[],
  taken: [] as number[],
  gained: [] as RewardItem[],
}));
type Route = ReturnType<typeof routeOf>;

function recordOf(player: Player) {
  const { planet, place, events, hurt, offered, taken, gained } = routeOf(player);
  return {
    planesInfo: {
      ingPlanesId: planet,
      index: place,
      PlanesEvent: events,
      planesCardInfo: Object.entries(hurt).map(([id, hp]) => ({ id, hp: Uint64.Create(hp) })),
      randSkillIds: offered,
      chooseSkillIds: taken,
      Items: { ...Reward_proto.RewardInfo(), ShowItems: gained },
      endTime: roundOf(now()) + lasting,
      value: 0,
      rate: 0,
    },
  };
}

/** Sends the route after requests without a fight report. The client would otherwise request it by itself. */
const tellRoute = (player: Player) => player.push(PLANES_GET_INFO_C, recordOf(player));

const isTraveller = (player: Player) => isOpen(player, ModuleId.COPY_ROMEBATTLE);

// The check must come first, as routeOf would otherwise be called for players who can't travel
// yet.
onChances("planets", (player) => (isTraveller(player) ? rowsAhead(routeOf(player).planet) : undefined));

function travelling(player: Player): Route {
  if (!isTraveller(player)) refuse(ReturnCode.notYet);
  const route = routeOf(player);
  forgetStrangers(player, route.hurt);
  return route;
}

/** A new route turns on a red dot, so the client must get it at once. */
const informed = new WeakSet<Session>();
// Sessions are marked only once the player can travel. If the expedition opens in the middle of a
// session, the route is therefore sent after the next request.
afterEach((player) => {
  const { session } = player;
  if (!session || informed.has(session) || !isTraveller(player)) return;
  informed.add(session);
  tellRoute(player);
});

inform(PLANES_GET_INFO_C, (player) => {
  travelling(player);
  return recordOf(player);
});

// The way

answer(PLANES_GET_EVENT_C, (player, { index, objId = "" }) => {
  const route = travelling(player);
  // While a skill is still to be chosen, another landing would overwrite wonAt and the offer.
  if (route.offered.length) refuse(ReturnCode.failed);
  // At the end of a chapter there is no choice of planets, so the index is ignored.
  if (isChapterEnd(route.planet)) {
    enterNextChapter(player, route);
    return;
  }
  const next = route.planet + 1;
  const event = eventsOn(route, next)[index] ?? refuse(ReturnCode.failed);
  if (!canReach(route.planet, route.place, next, index)) refuse(ReturnCode.failed);
  // This comes before the fight, so players whose first fight is lost also count as started.
  setOut(player);
  // The ship doesn't land here, even after a victory. The choice of a skill does that.
  if (isFight(event.eventId)) return { battleInfo: explore(player, route, event, index) };
  if (event.eventId === PlanetEvent.heal) heal(player, route);
  else revive(route, objId!);
  event.isChoose = 1;
  land(route, index);
  tellRoute(player);
});

/**
 * The planet must belong to the current chapter, since the route holds no other rows. The landing
 * ensures this by handling the end of a chapter first.
 */
const eventsOn = ({ events }: Route, planet: number): PlanesEventInfo[] =>
  events.find(({ planesId }) => planesId === planet)!.PlanesEventInfo;

function land(route: Route, place: number): void {
  route.planet++;
  route.place = place;
}

function enterNextChapter(player: Player, route: Route): void {
  if (route.planet === lastPlanet) refuse(ReturnCode.failed);
  const chapter = chapterOf(route.planet) + 1;
  // Only these three fields are replaced. Wounds, skills and gains stay as they are.
  Object.assign(route, { planet: planetAt(chapter, 1), place: 0, events: makeChapter(player, chapter) });
  tellRoute(player);
}

// Fights

function explore(player: Player, route: Route, event: PlanesEventInfo, place: number) {
  const ids = storedLineup(player, type);
  const { PlanesMonsterInfo: enemies, unitId } = event;
  // Enemies start with the life that an earlier lost attempt left them, so a player can wear them
  // down.
  const theirLife = Object.fromEntries(enemies.map(({ pos, hp }) => [pos, Number(hp)]));
  const { isWon, left, battleInfo } = fight(
    player,
    type,
    sideOfMonsters(unitId!, theirLife),
    rewardFor(player, event, route),
    { own: sideOfIds(player, ids, type, route.hurt) },
  );
  // Wounds on both sides are stored before the result is looked at, because they also count after
  // a defeat. An enemy that is missing from the survivors gets 0.
  keepWounds(player, route.hurt, ids, left[0]);
  for (const enemy of enemies) enemy.hp = Uint64.Create(left[1][enemy.pos] ?? 0);
  if (!isWon) return battleInfo;
  did(player, "starWars");
  searchTokens(player, Place.planets);
  // The ship is still one planet behind the fight, hence the + 1.
  if (route.planet + 1 === lastPlanet) giveFrame(player, Frame.planets);
  event.isChoose = 1;
  // This is the place in the next row, not a planet id. It is valid as long as skills are on
  // offer.
  route.wonAt = place;
  route.offered = offer(route);
  gain(route, battleInfo.RewardInfo!.ShowItems);
  return battleInfo;
}

/** The rewards: the player's idle income of this many minutes, and reputation. */
const fightReward = { minutes: 12, reputation: 24 };
const bossReward = { minutes: 30, reputation: 80 };
const certificates = 20_001;

/**
 * The planet is the one before the fight, which lies in the same chapter. The boss of chapter 3
 * pays 80 * 3 = 240 reputation and 20 * 3 = 60 certificates, an unknown planet 24 * 1.5 = 36
 * reputation, a plain fight 24.
 */
function rewardFor(player: Player, { eventId }: PlanesEventInfo, { planet }: Route): Goods {
  const chapter = chapterOf(planet);
  const { minutes, reputation } = isBoss(eventId) ? bossReward : fightReward;
  const factor = isBoss(eventId) ? chapter : eventId === PlanetEvent.unknown ? 1.5 : 1;
  const more = isBoss(eventId) ? [`30000_${certificates}_${20 * chapter}`] : [];
  const coins = `10000_${MoneyType.StarCoin}_${reputation * factor}`;
  return [...readDropText([coins, ...more].join()), ...minutesWorth(player, minutes)];
}

/** The total rewards of the expedition, with one entry for each item. */
function gain({ gained }: Route, items: readonly RewardItem[]): void {
  for (const item of items) {
    const known = gained.find(({ ItemId }) => ItemId === item.ItemId);
    // Known entries are changed in place, so new ones are stored as copies. Otherwise later gains
    // would also change the item in the fight report.
    if (known) known.ItemCount += item.ItemCount;
    else gained.push({ ...item });
  }
}

// Skills

const skills = new Map(planesSkill.rows.map((row) => [row.id, row]));
const passives = new Map(skillPassive.rows.map((row) => [row.id, row]));
const choices = 3;

/** Items can be offered again, but each skill only once. */
const offer = ({ taken }: Route): number[] =>
  shuffled([...skills.values()].filter(({ id, skill_id }) => !skill_id || !taken.includes(id)))
    .slice(0, choices)
    .map(({ id }) => id);

answer(PLANES_CHOOSE_SKILL_C, (player, { index: id }) => {
  const route = travelling(player);
  // This also refuses a choice without a won fight, as the list is empty then.
  if (!route.offered.includes(id)) refuse(ReturnCode.failed);
  const { skill_id, item } = skills.get(id)!;
  // An entry without a skill_id is an item, which is paid out at once and added to the gains.
  if (!skill_id) gain(route, give(player, item));
  route.taken.push(id);
  route.offered = [];
  land(route, route.wonAt);
  tellRoute(player);
});

// The skills are read from the route for each calculation, so they work from the next fight on and
// end with the round.
addTraining((player, _hero, fightType) => {
  if (fightType !== type) return [];
  return routeOf(player).taken.flatMap((id) => bonusesIn(passives.get(skills.get(id)!.skill_id)?.attr));
});

// Healing

/** The part of their life that heroes get back on a planet. */
const refreshing = 0.5;

/** Fallen heroes are not healed. */
function heal(player: Player, { hurt }: Route): void {
  for (const [id, life] of Object.entries(hurt)) {
    // A life of 0 means fallen; such heroes need a revival planet or the paid recovery.
    if (!life) continue;
    const whole = lifeOf(player, id);
    const healed = Math.floor(life + whole * refreshing);
    // Heroes with full life have no entry. Of 1000 life, 300 becomes 800 and stays listed, while
    // 600 would become 1100, so the entry goes.
    if (healed < whole) hurt[id] = healed;
    else delete hurt[id];
  }
}

/** If no hero is injured, the player doesn't have to choose one. */
function revive({ hurt }: Route, hero: string): void {
  if (!Object.keys(hurt).length) return;
  if (!Object.hasOwn(hurt, hero)) refuse(ReturnCode.failed);
  // Without an entry the hero is back at full life, whether he had fallen or was just wounded.
  delete hurt[hero];
}

answer(PLANES_RECOVER_C, (player) => {
  const route = travelling(player);
  if (!Object.keys(route.hurt).length) refuse(ReturnCode.failed);
  take(player, `10000_${MoneyType.DIADOM}_${healingPrice}`);
  route.hurt = {};
  tellRoute(player);
});

// Rounds

/** The players who have started in this round. They get a push when the next one starts. */
const underWay = new Set<Player>();
/**
 * As this is a set, a player who lands many times still gets one mail.
 */
const setOut = (player: Player) => void underWay.add(player);
const newRound = 121;

/**
 * Sets a timer for the end of the current round, which sets the next one when it fires.
 */
const beginNextRound = () =>
  at(roundOf(now()) + lasting, () => {
    for (const player of underWay) sendMail(player, { template: newRound });
    underWay.clear();
    // By now the new round has begun, so this sends fresh routes, also to players who didn't set
    // out in the last one.
    for (const player of everybody()) if (isTraveller(player)) tellRoute(player);
    beginNextRound();
  });
beginNextRound();
