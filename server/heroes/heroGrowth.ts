/*
 * Answers the requests that raise, reset or consume heroes: levels, steps, stars, dismissal,
 * rebirth and trainings. Each handler checks the hero first, then takes the price, changes the
 * hero's data in place and sends it to the client. Star upgrades and dismissals share the rules
 * about which heroes may be consumed, and both return equipment and spent materials. Other modules
 * can listen for star upgrades through onStarUp.
 */
import { card } from "#assets/tables/card.ts";
import { cardHold } from "#assets/tables/cardHold.ts";
import { cardLv } from "#assets/tables/cardLv.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { heroResetConfig } from "#assets/tables/heroResetConfig.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { possibleSteps } from "#heroes/detail/training.ts";
import { ComposeGroupType, groupsOf, heroStarParseCompose, meets } from "#heroes/rules/materialTexts.ts";
import { freeRebirths, rebirths } from "#heroes/management/rebirths.ts";
import { dismissalReturns, rebirthReturns } from "#heroes/rules/returns.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import {
  getCardCurrentMaxLevel,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "#services/heroes/heroTables.ts";
import { firstNodeOf, getCardTrainCost } from "#services/heroes/heroTraining.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { count, countOf } from "#server/services/counters.ts";
import { amountOf, give, show, take } from "#server/services/goods.ts";
import { isLocked, leftBehind } from "./heroAdditions.ts";
import { contractOf } from "./heroContracts.ts";
import { changeTogether, heroOf, removeHeroes, sendHeroes } from "./heroes.ts";
import { newHero } from "#server/login/newHeroes.ts";
import { drawsOf } from "#server/recruitment/recruitment.ts";
import { isResting, lentLevelOf } from "./resonanceCells.ts";
import { did } from "#server/tasks/deeds.ts";

useTables(card, cardHold, cardLv, cardStar, cardSteps);

/**
 * The cost of a level pays for leaving it: from 1 to 2 it is the first row. The index relies on
 * rows that are sorted by level and have no gaps.
 */
const priceOfLevel = (level: number) => cardLv.rows[level - 1]!.cost;
const goldBars = (count: number) => `10000_${MoneyType.DIADOM}_${count}`;

/**
 * Only looks, without taking anything, so that loops can stop early and keep what was already
 * reached.
 */
function canPay(player: Player, price: string): boolean {
  return price.split(",").every((entry) => {
    const { itemID, count } = readEntry(entry);
    return amountOf(player, itemID) >= count;
  });
}

/** Refuses heroes in resonance cells, because they have the level of the cell. */
function awakeHero(player: Player, id: string): CardInfo {
  return isResting(player, id) ? refuse(ReturnCode.failed) : heroOf(player, id);
}

// Levels and steps

answer(HP_proto.code.CARD_LV_UP_C, (player, { OprCardId, num }) => {
  const hero = awakeHero(player, OprCardId);
  // One request raises at most five levels and never beyond the limit of the step: at level 18
  // with a limit of 20, asking for 5 gives 20.
  const goal = Math.min(hero.LvDefId + Math.min(num, 5), getCardCurrentMaxLevel(hero));
  // Also refuses when num is 0 or negative, as the goal is then not above the present level.
  if (goal <= hero.LvDefId) refuse(ReturnCode.failed);
  const first = hero.LvDefId;
  take(player, priceOfLevel(hero.LvDefId++));
  // Raises the level further as long as the player can pay.
  while (hero.LvDefId < goal && canPay(player, priceOfLevel(hero.LvDefId))) {
    take(player, priceOfLevel(hero.LvDefId++));
  }
  did(player, "levelUps", hero.LvDefId - first);
  sendHeroes(player, [hero]);
});

answer(HP_proto.code.CARD_STEPS_UP_C, (player, { OprCardId }) => {
  const hero = awakeHero(player, OprCardId);
  const step = getStepsConfigByStepId(hero.StepsDefId)!;
  const next = getStepsConfigByStepId(step.nextId);
  const star = getStarConfigByStarId(hero.StarDefId)!.star;
  // The hero must have reached the level limit of the present step and have the stars for the next
  // one. The last step has no next one.
  if (!next || hero.LvDefId < step.maxLv || star < next.needStarNum) refuse(ReturnCode.failed);
  take(player, step.cost);
  hero.StepsDefId = next.id;
  sendHeroes(player, [hero]);
});

// Consuming heroes

const weaponPlace = 6;

/** Whether a hero is in a stored lineup. */
function fights({ json }: Player, id: string): boolean {
  const settings: Record<string, string> = json.clientSetting ?? {};
  return Object.entries(settings).some(
    ([key, lineup]) =>
      key.startsWith(`${ClientSettingType.FIGHT_LINEUP}_`) &&
      lineup.split(",").some((entry, place) => entry === id && place !== weaponPlace),
  );
}

const awaitsExchange = (player: Player, { Id }: CardInfo) => drawsOf(player).convertBaseId === Id;

/** Why a hero can't be consumed. Undefined if it can. */
function reasonToStay(player: Player, hero: CardInfo): ReturnCode | undefined {
  const { Id, isVoyage } = hero;
  // The reasons with a code of their own come first, so the client gets the more exact one when
  // several apply.
  if (contractOf(player, Id)) return ReturnCode.hasContract;
  if (awaitsExchange(player, hero)) return ReturnCode.awaitsExchange;
  const isBusy = isVoyage || fights(player, Id) || isResting(player, Id) || isLocked(player, Id);
  return isBusy ? ReturnCode.failed : undefined;
}

/** Returns the heroes with these ids. Refuses the request if one is given twice or can't be consumed. */
function spareHeroes(player: Player, ids: readonly string[]): CardInfo[] {
  // A hero that is given twice would otherwise count as two pieces of material.
  if (new Set(ids).size < ids.length) refuse(ReturnCode.failed);
  return ids.map((id) => {
    const hero = heroOf(player, id);
    const reason = reasonToStay(player, hero);
    return reason ? refuse(reason) : hero;
  });
}

/** Returns everything that a hero wears to the bag. */
const unequip = (player: Player, heroes: readonly CardInfo[]) =>
  give(
    player,
    heroes.flatMap(({ Id, EquipInfo }) => [
      ...EquipInfo.map(({ equipId }) => ({ type: 30_000, itemID: equipId, count: 1 })),
      ...leftBehind(player, Id),
    ]),
  );

type Hearer = (player: Player, star: number) => void;
const hearers: Hearer[] = [];

/** Calls a function when a player has raised a hero to another star. */
export function onStarUp(hear: Hearer): void {
  hearers.push(hear);
}

answer(HP_proto.code.CARD_STAR_UP_C, (player, values) => {
  const hero = heroOf(player, values.OprCardId);
  // The price of the exchange depends on the hero's present stars, and the offered hero may not be able to have more.
  if (awaitsExchange(player, hero)) refuse(ReturnCode.awaitsExchange);
  // Stars form a chain through nextId, and the chain ends where no row is found.
  const next = getStarConfigByStarId(getStarConfigByStarId(hero.StarDefId)!.nextId);
  if (!next) refuse(ReturnCode.failed);
  if (next.needPlayerLv > player.info.level) refuse(ReturnCode.levelTooLow);
  // Copies the lists, because the loop below cuts off the ids that it has used.
  const given = {
    [ComposeGroupType.cardCost]: [...values.CardCostIds],
    [ComposeGroupType.otherCostSame]: [...values.OtherCardCostSameIds],
    [ComposeGroupType.otherCostUnSame]: [...values.OtherCardCostUnSameIds],
  };
  const material = spareHeroes(player, Object.values(given).flat());
  // The raised hero can pass the checks for material, so it has to be excluded separately.
  if (material.includes(hero)) refuse(ReturnCode.failed);
  // Each group takes its ids from the front of the list of its type. If two groups of one type
  // need 5 and 4 heroes, the first five ids must fit the first group and the next four the second.
  for (const { type, needCount, composeData } of groupsOf(next)) {
    const asked = heroStarParseCompose(composeData);
    const chosen = given[type].splice(0, needCount).map((id) => heroOf(player, id));
    const fit = ({ DefId, StarDefId }: CardInfo) =>
      meets({ defId: DefId, star: getStarConfigByStarId(StarDefId)!.star }, asked);
    if (chosen.length < needCount || !chosen.every(fit)) refuse(ReturnCode.failed);
  }
  // Ids that no group has used mean that too many heroes were offered. Without this check they
  // would be consumed for nothing.
  if (Object.values(given).some((ids) => ids.length)) refuse(ReturnCode.failed);
  // The text "0" stands for a star without an item price.
  if (next.itemCost !== "0") take(player, next.itemCost);
  hero.StarDefId = next.id;
  did(player, "starUps");
  did(player, `star${next.star}`);
  // The hero already has the new star when the listeners run.
  for (const hear of hearers) hear(player, next.star);
  changeTogether(player, () => {
    sendHeroes(player, [hero]);
    removeHeroes(player, material);
  });
  // The player gets back what was spent on their levels.
  unequip(player, material);
  show(player, give(player, material.flatMap(rebirthReturns)));
});

answer(HP_proto.code.CARD_RESOLVE_C, (player, { cardIds }) => {
  const heroes = spareHeroes(player, cardIds);
  // An empty list passes the checks in spareHeroes, so it is refused here.
  if (!heroes.length) refuse(ReturnCode.failed);
  did(player, "dismissals", heroes.length);
  removeHeroes(player, heroes);
  unequip(player, heroes);
  show(player, give(player, dismissalReturns(heroes)));
});

answer(HP_proto.code.CARD_REBIRTH_C, (player, { OprCardId }) => {
  const hero = awakeHero(player, OprCardId);
  // A hero at level 1 has no levels to reset.
  if (hero.LvDefId < 2) refuse(ReturnCode.failed);
  const { heroResetCost } = heroResetConfig.rows[0]!;
  // Compares the count before this rebirth is added: with two free ones, the third is the first to
  // cost something.
  if (countOf(player, rebirths) >= freeRebirths) take(player, goldBars(heroResetCost));
  count(player, rebirths);
  // Has to be worked out before the reset, because it depends on the levels and steps that are
  // about to be lost.
  const returns = rebirthReturns(hero);
  // A new hero of the same kind supplies the starting values. Only these three fields are copied,
  // so stars and equipment stay.
  const { LvDefId, StepsDefId, cardHold } = newHero(hero.Id, hero.DefId);
  Object.assign(hero, { LvDefId, StepsDefId, cardHold });
  sendHeroes(player, [hero]);
  show(player, give(player, returns));
});

// Trainings

const resetPrice = 20;
const nodes = new Map(cardHold.rows.map((row) => [row.id, row]));

/** The total bonus of a hero's trainings. */
function bonusAt(holdType: number, holdId: number, progress: number) {
  // The gain of one training is the third part of the attr text, so "1_1_8" would give 8. Unknown
  // nodes give 0.
  const gain = (id: number) => Number(nodes.get(id)?.attr.split("_")[2] ?? 0);
  // Relies on ids that rise along the chain of a type, so that every node up to the present one is
  // complete.
  const done = cardHold.rows.filter(({ id, type }) => type === holdType && id <= holdId);
  const value = done.reduce((sum, { id, exp }) => sum + exp * gain(id), 0);
  // Progress counts towards the next node and uses its gain. A completed node with 32 trainings of
  // 8 gives 256, and three trainings in a next node with a gain of 10 would make it 286.
  return { id: holdType, type: 1, value: value + progress * gain(nodes.get(holdId)!.nextId) };
}

answer(HP_proto.code.CHIP_INTENSIFY, (player, { cardId, holdType, nums }) => {
  const hero = heroOf(player, cardId);
  const hold = hero.cardHold.find((entry) => entry.holdType === holdType) ?? refuse(ReturnCode.failed);
  let [holdId, holdLv] = [hold.holdId!, hold.holdLv ?? 0];
  // A level lent by a resonance cell counts if it is higher than the hero's own.
  const level = Math.max(hero.LvDefId, lentLevelOf(player, cardId));
  const { steps } = possibleSteps({ holdId, holdLv }, nums ? 10 : 1, level);
  for (let trained = 0; trained < steps; trained++) {
    const next = nodes.get(nodes.get(holdId)!.nextId);
    const isOpen = next && level >= nodes.get(holdId)!.limitLv;
    // Only a failure at the very first training refuses the request. Later ones end the loop, so
    // the trainings already paid for are kept.
    if (!isOpen || !canPay(player, next.cost)) {
      if (trained) break;
      refuse(isOpen ? ReturnCode.notEnough : ReturnCode.failed);
    }
    take(player, next.cost);
    // The last training of a node makes it the present one, and progress starts again at 0.
    if (++holdLv === next.exp) [holdId, holdLv] = [next.id, 0];
    did(player, "trainings");
  }
  Object.assign(hold, { holdId, holdLv, attr: bonusAt(holdType, holdId, holdLv) });
  sendHeroes(player, [hero]);
  return { cardId, holdType, holdId, holdLv, attr: hold.attr };
});

answer(HP_proto.code.CHIP_RESET, (player, { cardId, holdType }) => {
  const hero = heroOf(player, cardId);
  const hold = hero.cardHold.find((entry) => entry.holdType === holdType);
  // At the first node without progress, nothing has been trained, so the player is not charged for
  // an empty reset.
  const isFresh = hold?.holdId === firstNodeOf(holdType) && !hold.holdLv;
  if (!hold || isFresh) refuse(ReturnCode.failed);
  take(player, goldBars(resetPrice));
  // Reads the old node and progress, so it must come before they are overwritten.
  const returns = getCardTrainCost(hold.holdId!, hold.holdLv ?? 0);
  const holdId = firstNodeOf(holdType);
  Object.assign(hold, { holdId, holdLv: 0, attr: bonusAt(holdType, holdId, 0) });
  sendHeroes(player, [hero]);
  show(player, give(player, returns));
  return { cardId, holdType, attr: hold.attr };
});
