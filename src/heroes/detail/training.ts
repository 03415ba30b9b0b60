import { ConfigType } from "#declarations/ConfigType.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { error } from "#shell/util/log.ts";

/** The progress of a training. */
export interface Training {
  holdId: number;
  /** The steps done towards the next node. */
  holdLv: number;
}

export const nodeOf = (id: number | undefined) => JsonTableMgr.getByKey(ConfigType.cardHold, id ?? 0);

/** The level of a node is the last digit of its number. */
export const levelOfNode = (id: number) => id % 10;

/**
 * How many of the wanted steps are possible, and how many of them belong to the node after the next. Steps can only
 * pass a node if the hero's level is high enough for the node after it.
 */
export function possibleSteps({ holdId, holdLv }: Training, wanted: number, heroLevel: number) {
  const next = nodeOf(nodeOf(holdId)?.nextId);
  const after = nodeOf(next?.nextId);
  const left = (next?.exp ?? 0) - holdLv;
  if (wanted <= left || wanted === 1) return { steps: wanted, beyond: 0 };
  const isOpen = after && heroLevel >= after.limitLv;
  return isOpen ? { steps: wanted, beyond: wanted - left } : { steps: left, beyond: 0 };
}

/** The price of these steps. It is an error if the table names more than one item for a step. */
export function priceOfSteps(training: Training, wanted: number, heroLevel: number): ShowItem | undefined {
  const next = nodeOf(nodeOf(training.holdId)?.nextId);
  const [item, ...more] = readDropText(next?.cost);
  if (more.length) error("消耗道具数量超过1种", next?.cost);
  if (!item || more.length) return undefined;
  const { steps, beyond } = possibleSteps(training, wanted, heroLevel);
  const later = beyond ? (readDropText(nodeOf(next!.nextId)?.cost)[0]?.count ?? 0) : 0;
  return { ...item, count: item.count * (steps - beyond) + later * beyond };
}
