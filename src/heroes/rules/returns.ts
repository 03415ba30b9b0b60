import type { CardInfo } from "#schema/Card_proto.ts";
import {
  getLevelConfigByLvId,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "#services/heroes/heroTables.ts";
import { getCardTrainCost } from "#services/heroes/heroTraining.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";

type Growth = Pick<CardInfo, "StarDefId" | "StepsDefId" | "LvDefId" | "cardHold">;

/** What the player has spent on a hero's steps, levels and trainings. */
const spentOn = ({ StepsDefId, LvDefId, cardHold }: Growth): ShowItem[] => [
  ...readDropText(getStepsConfigByStepId(StepsDefId)?.rebirthItem),
  ...readDropText(getLevelConfigByLvId(LvDefId)?.rebirthItem),
  ...cardHold.flatMap(({ holdId, holdLv }) => getCardTrainCost(holdId ?? 0, holdLv ?? 0)),
];

/** Adds up the entries of each item. The result is sorted by the item's id. */
function summed(items: readonly ShowItem[]): ShowItem[] {
  const sums = new Map<number, ShowItem>();
  for (const item of items) {
    const sum = sums.get(item.itemID);
    if (sum) sum.count += item.count;
    else sums.set(item.itemID, { ...item });
  }
  return [...sums.values()].toSorted((one, other) => one.itemID - other.itemID);
}

/** What the player gets back when a hero is reborn. */
export const rebirthReturns = (hero: Growth): ShowItem[] => summed(spentOn(hero));

/** What the player gets back for dismissed heroes. */
export const dismissalReturns = (heroes: readonly Growth[]): ShowItem[] =>
  summed(
    heroes.flatMap((hero) => [
      ...readDropText(getStarConfigByStarId(hero.StarDefId)?.resolveAward),
      ...spentOn(hero),
    ]),
  );
