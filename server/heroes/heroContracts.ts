/*
 * Offers a few heroes each week whose form a player's own hero can take for diamonds. Contracts
 * are stored in the player's saved data under their place in the offer, and the form hook at the
 * end looks them up for fights. No timer ends them: settle runs on entering and after requests,
 * drops what is over and resets the weekly count.
 */
import { day, midnight } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { MonthlyCardType } from "#declarations/shops.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { addForm } from "#server/battle/sides.ts";
import { afterEach, answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { take } from "#server/services/goods.ts";
import { hasCard } from "#server/shop/monthCards.ts";
import { heroesOf, heroOf } from "./heroes.ts";
import { tell } from "#server/services/money.ts";
import { constant } from "#server/services/constants.ts";

/** With a contract, a hero of the player has the form of another one for some days, also in fights. */
interface Contract {
  sourceCardID: string;
  targetHeroID: number;
  /** In seconds. */
  endTime: number;
}

interface Contracts {
  /** By the places in the offer of the week. */
  contractMap: Record<number, Contract | undefined>;
  /** How many contracts were signed this week without the super monthly card. */
  freeTimes: number;
}

/**
 * The price for one day by hero id. The keys are also the pool from which the weekly offers are
 * drawn.
 */
const prices = constant<Record<number, number>>(22_101);
const asThemselves = constant<readonly number[]>(22_102);
const offered = Math.min(3, constant(22_104));
const fewestStars = 5;

/** The days since 1 January 1970. That was a Thursday, so 3 days are added below. */
const today = () => Math.ceil(midnight(now()) / day);
/**
 * Weeks change on Mondays. Midnight on 7 January 2030 at +08:00 is 21920.67 days, rounded up to
 * 21921; adding 3 gives 21924, which is exactly 3132 weeks.
 */
const weekNow = () => Math.floor((today() + 3) / 7);
/**
 * Counts today as well: 7 on a Monday, 1 on a Sunday.
 */
const daysLeft = () => 7 - ((today() + 3) % 7);

/** The heroes that are offered this week. All possible heroes take turns. */
function offerOfWeek(): number[] {
  // Number-like keys are listed in ascending order, so the turns do not depend on how the table
  // was written.
  const heroes = Object.keys(prices).map(Number);
  return Array.from(
    { length: offered },
    (_, place) => heroes[(weekNow() * offered + place) % heroes.length]!,
  );
}

const weekOf = perPlayer(() => ({ number: weekNow() }));
const contractsOf = ({ json }: Player): Contracts =>
  (json.heroContract ??= { contractMap: {}, freeTimes: 0 });

/** The contract of a hero. */
export const contractOf = (player: Player, hero: string): Contract | undefined =>
  Object.values(contractsOf(player).contractMap).find((contract) => contract!.sourceCardID === hero);

const tellContracts = (player: Player) =>
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_HERO_CONSTRACT, JSON.stringify(contractsOf(player)));

/** Ends expired contracts, and starts a new week if necessary. */
function settle(player: Player): boolean {
  const contracts = contractsOf(player);
  // A contract also ends when its hero is no longer owned.
  const over = Object.entries(contracts.contractMap).filter(
    ([, contract]) => contract!.endTime <= now() || !heroesOf(player).byId.has(contract!.sourceCardID),
  );
  for (const [place] of over) delete contracts.contractMap[Number(place)];
  const week = weekOf(player);
  const isNewWeek = week.number !== weekNow();
  if (isNewWeek) [week.number, contracts.freeTimes] = [weekNow(), 0];
  return over.length > 0 || isNewWeek;
}

onEnter((player) => void settle(player), Moment.server);
// The client hears of it only if settling changed something, so ordinary requests cause no extra
// push.
afterEach((player) => {
  if (settle(player)) tellContracts(player);
});

inform(NetConst.GW_LIST_WEEK_HERO_CONSTRACT, () => ({ vecHeroID: offerOfWeek() }));

const hasSuperCard = (player: Player) => hasCard(player, MonthlyCardType.super);

answer(NetConst.GW_HERO_CONSTRACT, (player, { nCardID, nTargeHeroID, nDays }) => {
  const contracts = contractsOf(player);
  const place = offerOfWeek().indexOf(nTargeHeroID);
  const { Id, DefId } = heroOf(player, nCardID);
  // The super monthly card allows a term up to the end of the week, and also lifts the limit of
  // one signing per week.
  const mostDays = hasSuperCard(player) ? daysLeft() : 1;
  const isInTerms = nDays >= 1 && nDays <= mostDays && (hasSuperCard(player) || contracts.freeTimes < 1);
  const isGood = (getConfigByDefId(DefId)?.maxStar ?? 0) >= fewestStars;
  // An offered hero can be under one contract at a time, and a hero of the player can have only
  // one. The check of the place also ensures that a price exists below.
  if (place < 0 || contracts.contractMap[place] || contractOf(player, Id) || !isInTerms || !isGood)
    refuse(ReturnCode.failed);
  // The price grows with the days: three days cost three times the daily price.
  take(player, `10000_${MoneyType.DIADOM}_${prices[nTargeHeroID]! * nDays}`);
  contracts.contractMap[place] = {
    sourceCardID: Id,
    targetHeroID: nTargeHeroID,
    endTime: now() + nDays * day,
  };
  if (!hasSuperCard(player)) contracts.freeTimes++;
  tellContracts(player);
});

answer(NetConst.GW_HERO_CONSTRACT_RETUEN, (player, { nIndex }) => {
  const { contractMap } = contractsOf(player);
  if (!contractMap[nIndex]) refuse(ReturnCode.failed);
  delete contractMap[nIndex];
  tellContracts(player);
});

// In the listed fight types no form is given, so heroes fight there as themselves.
addForm((player, { Id }, type) =>
  asThemselves.includes(type) ? undefined : contractOf(player, Id)?.targetHeroID,
);
