import type { CardInfo } from "#schema/Card_proto.ts";
import {
  getLevelConfigByLvId,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "#services/heroes/heroTables.ts";
import { getCardTrainCost } from "#services/heroes/heroTraining.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";

type Growth = Pick<CardInfo, "StarDefId" | "StepsDefId" | "LvDefId" | "cardHold">;

/** What a hero's steps, levels and trainings have cost. */
const spentOn = ({ StepsDefId, LvDefId, cardHold }: Growth): ShowItem[] => [
  ...readDropText(getStepsConfigByStepId(StepsDefId)?.rebirthItem),
  ...readDropText(getLevelConfigByLvId(LvDefId)?.rebirthItem),
  ...cardHold.flatMap(({ holdId, holdLv }) => getCardTrainCost(holdId ?? 0, holdLv ?? 0)),
];

/** One entry for each item, in the order of their ids. */
function summed(items: readonly ShowItem[]): ShowItem[] {
  const sums = new Map<number, ShowItem>();
  for (const item of items) {
    const sum = sums.get(item.itemID);
    if (sum) sum.count += item.count;
    else sums.set(item.itemID, { ...item });
  }
  return [...sums.values()].toSorted((one, other) => one.itemID - other.itemID);
}

/** What comes back when a hero begins anew. */
export const rebirthReturns = (hero: Growth): ShowItem[] => summed(spentOn(hero));

/** What comes back when heroes are dismissed. */
export const dismissalReturns = (heroes: readonly Growth[]): ShowItem[] =>
  summed(
    heroes.flatMap((hero) => [
      ...readDropText(getStarConfigByStarId(hero.StarDefId)?.resolveAward),
      ...spentOn(hero),
    ]),
  );
